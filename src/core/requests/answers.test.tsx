import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from '@/components/Text';
import { dropPendingAnswers } from '@/core/store';
import { appState, type AppStateName } from '@/platform/appState';
import { network } from '@/platform/network';
import { see } from '@/testing/person';
import { changes, outdated } from './answers';
import { RequestFailure, type Outcome } from './failures';
import { usePagedList } from './usePagedList';
import { useRequest } from './useRequest';

type Guest = { id: number; name: string };

let server: Guest[];
const load = jest.fn(async () => server.map((guest) => ({ ...guest })));
const namesIn = (guests: Guest[] = []) => guests.map(({ name }) => name).join();

const List = () => <Text>List: {namesIn(useRequest(load, ['guests']).data)}</Text>;
const Details = () => <Text>Details: {namesIn(useRequest(load, ['guests', 1]).data)}</Text>;

const Stack = createNativeStackNavigator();
const container = createRef<NavigationContainerRef<Record<string, undefined>>>();

beforeEach(async () => {
  server = [
    { id: 1, name: 'Maya' },
    { id: 2, name: 'Noah' },
  ];
  load.mockClear();
  await render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="List" component={List} />
        <Stack.Screen name="Details" component={Details} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await see('List: Maya,Noah');
});
afterEach(() => act(dropPendingAnswers));

const open = async () => {
  await act(() => container.current?.navigate('Details'));
  await see('Details: Maya,Noah');
};
const answer = <Data,>(data: Data) => Promise.resolve({ status: 200, data });

test('takes a changed record over wherever it is shown, and a hidden list loads on return', async () => {
  await open();
  load.mockClear();
  server[1].name = 'Changed by a colleague';
  await act(() => changes('guests', answer({ id: 1, name: 'Ines' })));
  await see('Details: Maya,Changed by a colleague');
  expect(load).toHaveBeenCalledTimes(1);

  await act(() => container.current?.goBack());
  await see('List: Maya,Changed by a colleague');
  expect(load).toHaveBeenCalledTimes(2);
});

test('loads anew after a failure, when nobody knows whether it was done', async () => {
  server = [server[1]];
  await act(() => changes('guests', Promise.reject(new Error('Lost'))).catch(() => {}));
  await see('List: Noah');
});

test.each([
  ['the server', new RequestFailure('unanswered')],
  ['another service', new Error('The connection was lost.')],
])(
  'without an answer of %s it keeps what it shows, and asks again by itself',
  async (_, failure) => {
    let comeOnline = () => {};
    const onReturn = jest.spyOn(network, 'onReturn');
    onReturn.mockImplementation((listener) => ((comeOnline = listener), () => {}));
    load.mockRejectedValueOnce(failure);
    await act(() => outdated('guests'));
    await see('List: Maya,Noah');
    server = [];
    await act(() => comeOnline());
    await see('List: ');
    onReturn.mockRestore();
  },
);

test('what stands beside the pages asks again until it is there, and not on and on after that', async () => {
  const online = new Set<() => void>();
  const states = new Set<(state: AppStateName) => void>();
  const spies = [
    jest.spyOn(network, 'onReturn').mockImplementation((one) => {
      online.add(one);
      return () => online.delete(one);
    }),
    jest.spyOn(appState, 'onChange').mockImplementation((one) => {
      states.add(one);
      return () => states.delete(one);
    }),
  ];
  const comeOnline = () => act(async () => online.forEach((tell) => tell()));
  const count = jest.fn(async () => 'three').mockRejectedValueOnce(new RequestFailure('failed'));
  const Badge = () => <Text>Unread: {useRequest(count, ['announcements', 'unread']).data}</Text>;
  await render(<Badge />);
  await comeOnline();
  await see('Unread: three');

  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  count.mockRejectedValueOnce(new RequestFailure('failed'));
  await act(async () => states.forEach((tell) => (tell('background'), tell('active'))));
  expect(count).toHaveBeenCalledTimes(3);
  await comeOnline();
  expect(count).toHaveBeenCalledTimes(3);
  [clock, ...spies].forEach((spy) => spy.mockRestore());
});

test('asks anew on a return when the last request hangs', async () => {
  load.mockReturnValueOnce(new Promise(() => {}));
  await act(() => outdated('guests'));
  await open();
  server = [];
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 30_000);
  await act(() => container.current?.goBack());
  await see('List: ');
  clock.mockRestore();
});

test('drops what was known, and answers on their way, when the session ends', async () => {
  load.mockReturnValueOnce(new Promise((resolve) => setTimeout(resolve, 20, server)));
  await act(async () => {
    outdated('guests');
    server = [{ id: 3, name: 'The next person’s' }];
    dropPendingAnswers();
    await new Promise((resolve) => setTimeout(resolve, 40));
  });
  await see('List: The next person’s');
});

test('asks the question of the list, not that of the search that has moved on from it', async () => {
  const find = (search: string) => async () => server.filter(({ name }) => name.startsWith(search));
  const Search = ({ search }: { search: string }) => (
    <Text>Found: {namesIn(useRequest(find(search), ['guests', 'search', search]).data)}</Text>
  );
  const page = (search: string) => (
    <>
      <Search search="" />
      <Search search={search} />
    </>
  );
  await render(page(''));
  await screen.rerender(page('M'));
  await act(() => outdated('guests'));
  await waitFor(() => expect(screen.getAllByText(/^Found/)).toHaveLength(2));
  await see('Found: Maya,Noah');
});

test('says after a lost answer that it may have been done, and keeps a refusal’s own words', async () => {
  const fail = (outcome: Outcome) =>
    changes('guests', Promise.reject(new RequestFailure(outcome, { message: 'Taken' })));
  await act(async () => {
    await expect(fail('unanswered')).rejects.toThrow(/^We don't know whether this was done/);
    await expect(fail('refused')).rejects.toThrow('Taken');
  });
});

test('loads one page on the return to a long list, and all of it once something has changed', async () => {
  const loadPage = jest.fn(async (page: number) => ({ items: [{ id: page }], isLast: page === 9 }));
  const Pages = () => {
    const list = usePagedList(loadPage, ['guests', 'pages'], { atLeast: 4 });
    return <Text>Pages: {list.items.length}</Text>;
  };
  await render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="Pages" component={Pages} />
        <Stack.Screen name="Other">{() => <Text>Other</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await see('Pages: 4');
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + 60_000);
  const comeBack = async (meanwhile = () => {}) => {
    await act(() => container.current?.navigate('Other'));
    await act(meanwhile);
    loadPage.mockClear();
    await act(() => container.current?.goBack());
    return loadPage.mock.calls.length;
  };
  expect(await comeBack()).toBe(1);
  expect(await comeBack(() => outdated('guests'))).toBe(4);
  await see('Pages: 4');
  clock.mockRestore();
});

test('says that a record is gone, and asks for it no more', async () => {
  load.mockRejectedValue(new RequestFailure('refused', { status: 404, message: 'Not found' }));
  const Page = () => <Text>Page: {useRequest(load, ['guests', 3]).error}</Text>;
  load.mockResolvedValueOnce(server);
  await render(<Page />);
  await see('Page: ');
  await act(() => outdated('guests'));
  await see('Page: Not found');
  load.mockImplementation(async () => server);
});
