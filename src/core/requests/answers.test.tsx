import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from '@/components/Text';
import { dropPendingAnswers } from '@/core/store';
import { see } from '@/testing/person';
import { changes, outdated } from './answers';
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

it('takes a changed record over wherever it is shown, and a hidden list loads on return', async () => {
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

it('loads anew after a failure, when nobody knows whether it was done', async () => {
  server = [server[1]];
  await act(() => changes('guests', Promise.reject(new Error('Lost'))).catch(() => {}));
  await see('List: Noah');
});

it('keeps what it shows when a quiet reload fails, and takes the next good answer', async () => {
  load.mockRejectedValueOnce(new Error('Down'));
  await act(() => outdated('guests'));
  await see('List: Maya,Noah');
  server = [];
  await act(() => outdated('guests'));
  await see('List: ');
});

it('drops what was known, and answers on their way, when the session ends', async () => {
  load.mockReturnValueOnce(new Promise((resolve) => setTimeout(resolve, 20, server)));
  await act(async () => {
    outdated('guests');
    server = [{ id: 3, name: 'The next person’s' }];
    dropPendingAnswers();
    await new Promise((resolve) => setTimeout(resolve, 40));
  });
  await see('List: The next person’s');
});
