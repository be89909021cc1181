import { act, render, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ApiService } from '@/core/api/ApiService';
import { SCREEN_NAMES } from '@/core/navigation';
import { endSession } from '@/core/session/signOut';
import { appState, type AppStateName } from '@/platform/appState';
import { push } from '@/platform/push';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { serveAccount } from '../push/chatTopic';
import { changeTopics } from '../push/topics';
import { store } from '../store';
import { useAppStateHandling } from './useAppStateHandling';

function ChatRoom() {
  useAppStateHandling(SCREEN_NAMES.APP_CHAT_ROOM, () => {});
  return null;
}

/** Gives what tells it that the app goes or comes back. */
async function openChatRoom() {
  let change: (next: AppStateName) => void = () => {};
  jest.spyOn(appState, 'onChange').mockImplementation((handler) => ((change = handler), () => {}));
  await render(
    <Provider store={store}>
      <ChatRoom />
    </Provider>,
  );
  return (next: AppStateName) => change(next);
}

test('a quick trip to the background takes the chat messages again', async () => {
  const topics = new Set<string>();
  jest.spyOn(push, 'subscribe').mockImplementation(async (topic) => void topics.add(topic));
  jest.spyOn(push, 'unsubscribe').mockImplementation(async (topic) => void topics.delete(topic));
  const sandbox = startSandbox();
  await signInAs('resident');
  serveAccount({ accountId: 1, key: 'subscribedChatClientTopic' });

  const change = await openChatRoom();
  const go = async (next: AppStateName) => {
    await act(async () => {
      change(next);
      await changeTopics(async () => {});
    });
    return [...topics];
  };

  expect(await go('background')).toEqual(['chat1']);
  // The loads of the return are still running when the app leaves again.
  sandbox.next({ path: '/api/client', delay: 500 });
  expect(await go('active')).toEqual([]);
  expect(await go('background')).toEqual(['chat1']);
  await act(() => store.dispatch(endSession()));
});

test('a page that stays open leads to the login once the server has ended the session', async () => {
  const sandbox = startSandbox();
  await signInAs('resident');
  await openChatRoom();
  sandbox.next({ path: '/api/packages', status: 401 });
  sandbox.next({ path: '/api/client', status: 401 });
  await act(async () => {
    await ApiService.get('/packages').catch(() => {});
  });
  await waitFor(() => expect(store.getState().session.isLoggedIn).toBe(false));
});

test('whoever leaves the team while the app lies behind is logged out on the return', async () => {
  const sandbox = startSandbox();
  await signInAs('staff');
  const change = await openChatRoom();
  sandbox.next({ path: '/api/staff', status: 403, message: 'User deactivated' });
  await act(() => change('background'));
  await act(() => change('active'));
  await waitFor(() => expect(store.getState().session.isLoggedIn).toBe(false));
});
