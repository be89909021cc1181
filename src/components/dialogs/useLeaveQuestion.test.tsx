import {
  NavigationContainer,
  useNavigation,
  type NavigationContainerRef,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { getDraft, keepDraft } from '@/core/forms/drafts';
import { askAboutUnsaved } from '@/core/navigation/unsaved';
import { press, see } from '@/testing/person';
import { Button } from '../Button';
import { LayerHost } from '../overlay/LayerHost';
import { LeaveQuestion } from './LeaveQuestion';
import { useLeaveQuestion } from './useLeaveQuestion';

const QUESTION = "This isn't saved yet. Leave without it?";
const Stack = createNativeStackNavigator();
const container = createRef<NavigationContainerRef<Record<string, undefined>>>();
const top = () => container.current?.getCurrentRoute()?.name;

const Empty = () => null;
const Room = () => useLeaveQuestion(true).question;

/** Saves, and leads on at once. */
function Form() {
  const navigation = useNavigation();
  const [isUnsaved, setIsUnsaved] = useState(true);
  const { question } = useLeaveQuestion(isUnsaved);
  const save = () => {
    setIsUnsaved(false);
    navigation.goBack();
  };
  return (
    <>
      <Button onPress={save}>Save</Button>
      {question}
    </>
  );
}

/** With two dialogs that something is written in. */
const Order = () =>
  ['order 1: summary', 'order 1: note'].map((draft) => (
    <LeaveQuestion key={draft} isUnsaved draft={draft} />
  ));

const open = (name: string) =>
  render(
    <LayerHost>
      <NavigationContainer ref={container} initialState={{ routes: [{ name: 'Home' }, { name }] }}>
        <Stack.Navigator>
          <Stack.Screen name="Home" component={Empty} />
          <Stack.Screen name="Room" component={Room} />
          <Stack.Screen name="Form" component={Form} />
          <Stack.Screen name="Order" component={Order} />
          <Stack.Screen name="Chat" component={Empty} />
        </Stack.Navigator>
      </NavigationContainer>
    </LayerHost>,
  );

test('asks on the way back and on that by the menu, and asks no more once it is answered', async () => {
  await open('Room');
  await act(() => container.current?.goBack());
  await see(QUESTION);
  await press('Stay');
  expect(top()).toBe('Room');

  await act(() => askAboutUnsaved(() => container.current?.navigate('Chat')));
  await see(QUESTION);
  expect(top()).toBe('Room');
  await press('Leave');
  await act(async () => {});
  expect(top()).toBe('Chat');
  await act(() => container.current?.dispatch({ type: 'POP_TO_TOP' }));
  expect(top()).toBe('Home');
  expect(screen.queryByText(QUESTION)).toBeNull();
});

test('a step right after a save asks nothing', async () => {
  await open('Form');
  await press('Save');
  expect(top()).toBe('Home');
  expect(screen.queryByText(QUESTION)).toBeNull();
});

test('one answer is for all that is written on a screen', async () => {
  keepDraft('order 1: summary', 'The pipe is tight.');
  keepDraft('order 1: note', 'The valve is behind the panel.');
  await open('Order');
  const answer = async (name: string) => {
    await act(() => container.current?.goBack());
    await fireEvent.press((await screen.findAllByRole('button', { name }))[0]);
    await waitFor(() => expect(screen.queryByText(QUESTION)).toBeNull());
  };
  await answer('Stay');
  expect(top()).toBe('Order');
  await answer('Leave');
  expect(top()).toBe('Home');
  expect([getDraft('order 1: summary'), getDraft('order 1: note')]).toEqual([undefined, undefined]);
});
