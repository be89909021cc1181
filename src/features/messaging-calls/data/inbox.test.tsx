import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { store } from '@/shell/store';
import { endMessaging, startMessaging } from '@/testing/messaging';
import { selectUnreadConversationIds } from '../state';
import type { StatusFilter } from './filters';
import { useChatListener } from './useChatListener';
import { useConversationActions } from './useConversationActions';
import { useFilteredConversations } from './useFilteredConversations';

afterEach(endMessaging);

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
);
type Given = { search?: string; selectedFilterValue?: StatusFilter };

const openInbox = (initialProps: Given) =>
  renderHook(
    (filters: Given) => {
      const buildingId = selectBuildingIdFromSession(store.getState());
      useChatListener({ userId: 2, currentBuildingId: buildingId, userRole: 'Staff' });
      return { ...useFilteredConversations(filters), ...useConversationActions() };
    },
    { wrapper, initialProps },
  );

test('the inbox reads on until a filter fills the screen, and follows what happens elsewhere', async () => {
  const { world } = await startMessaging('staff');
  const { result, rerender, unmount } = await openInbox({});
  const ids = () => result.current.filteredConversations.map(({ id }) => id);
  await waitFor(() => expect(ids()).toHaveLength(10));

  // One that the staff has yet to join stays, with what the mirror knows.
  const rows = result.current.filteredConversations;
  expect(rows.find(({ id }) => id === '16_MT')).toMatchObject({
    resident: { firstName: 'Amara', apartment: '201' },
    lastMessage: { text: 'Hello, is anybody there?' },
  });
  const enter = (name: string, text: string, attributes = {}) =>
    act(() => {
      const [author] = name.split('_');
      world.messaging.enter({ name, author, text, attributes: { ...attributes } });
    });
  await enter('16_MT', 'Please answer');
  await waitFor(() => expect(ids()[0]).toBe('16_MT'));
  expect(result.current.filteredConversations[0].lastMessage.text).toBe('Please answer');

  await rerender({ search: 'OKÁFOR #1204' });
  await waitFor(() => expect(result.current.isAtEnd).toBe(true));
  expect(ids()).toEqual(['1_MTRQ_901', '1_MTRQ_902', '1_MTRQ_903']);

  await rerender({ selectedFilterValue: 'closed' });
  await waitFor(() => expect(result.current.isAtEnd).toBe(true));
  expect(ids()).toContain('1_MTRQ_903');
  expect(ids()).not.toContain('17_MT');
  await act(() => result.current.onHandleCloseOrReopenConversation('17_MT', null));
  await waitFor(() => expect(ids()).toContain('17_MT'));

  // A new message shows whatever the filter, until somebody has read it.
  await enter('30_MT', 'Hi');
  await waitFor(() => expect(ids()[0]).toBe('30_MT'));
  await act(() => world.messaging.mirror.set(world.messaging.pathOf('30_MT'), { isRead: true }));
  await waitFor(() => expect(ids()).not.toContain('30_MT'));

  // An emergency is seen until it has ended, whatever is written after it.
  const isEmergency = () =>
    result.current.filteredConversations.find(({ id }) => id === '30_MT')?.isEmergency;
  await enter('30_MT', 'Fire!', { status: 'Voicemail', emergency: true });
  const { sid } = world.messaging.conversations.byName('30_MT')!.messages.at(-1)!;
  await waitFor(() => expect(isEmergency()).toBe(true));
  await enter('30_MT', 'Fire!');
  await waitFor(() =>
    expect(result.current.filteredConversations[0].lastMessage.emergency).toBeUndefined(),
  );
  expect(isEmergency()).toBe(true);
  await act(() =>
    world.messaging.deescalate(
      world.accounts.find(({ role }) => role === 'Staff')!,
      sid,
    ),
  );
  await waitFor(() => expect(isEmergency()).toBe(false));
  await unmount();
});

test('a search in 300 conversations asks for little, and the oldest are followed as well', async () => {
  const { world, requests } = await startMessaging('staff');
  const neighbour = world.accounts.find(({ id }) => id === 30)!;
  for (let id = 1000; id < 1300; id += 1) {
    const firstName = ['Alba', 'Andre', 'Annika', 'Anna', 'Bert', 'Emil'][id % 6];
    world.accounts.push({
      ...neighbour,
      id,
      firstName,
      lastName: 'Lund',
      record: { ...neighbour.record, id },
    });
    world.messaging.enter({ name: `${id}_MT`, author: String(id), text: 'Hello', attributes: {} });
  }
  const { result, rerender, unmount } = await openInbox({});
  await waitFor(() => expect(result.current.filteredConversations).toHaveLength(10));

  const before = requests.length;
  const names = () =>
    result.current.filteredConversations.map(({ resident }) => resident?.firstName);
  for (const search of ['A', 'An', 'Ann', 'Anna']) {
    await rerender({ search });
    await waitFor(() => expect(names()).toEqual(Array(10).fill(expect.stringContaining(search))));
  }
  expect(requests.length - before).toBeLessThan(60);

  const change = (fields: object) =>
    act(() => world.messaging.mirror.set(world.messaging.pathOf('1000_MT'), { ...fields }));
  const isUnread = () => selectUnreadConversationIds(store.getState()).includes('1000_MT');
  await waitFor(() => expect(isUnread()).toBe(true));
  await change({ isRead: true });
  await waitFor(() => expect(isUnread()).toBe(false));

  await rerender({ search: 'Bert', selectedFilterValue: 'assigned' });
  await waitFor(() => expect(result.current.isAtEnd).toBe(true));
  expect(names()).toEqual([]);
  await change({ assignee: '2', updatedAt: new Date().toISOString() });
  await waitFor(() => expect(names()).toEqual(['Bert']));

  // Somebody comes back after a night: none is missing below the newest ones.
  await rerender({});
  await waitFor(() => expect(names()).toHaveLength(10));
  await act(() => {
    const updatedAt = new Date().toISOString();
    for (let id = 1001; id <= 1015; id += 1) {
      world.messaging.mirror.set(world.messaging.pathOf(`${id}_MT`), { updatedAt });
    }
    result.current.loadTop();
  });
  const changed = () =>
    result.current.filteredConversations.filter(({ id }) => /^10(0[1-9]|1[0-5])_/.test(id));
  await waitFor(() => expect(changed()).toHaveLength(10));
  // The news may make the list shorter once more: its end is then reached again.
  await waitFor(async () => {
    await act(() => result.current.onEndReached());
    expect(changed()).toHaveLength(15);
  });
  await unmount();
});
