import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { leaveBy } from '@/core/navigation/leaving';
import { press, see } from '@/testing/person';
import { LayerHost } from '../overlay/LayerHost';
import { useLeaveQuestion } from './useLeaveQuestion';

const QUESTION = "This isn't saved yet. Leave without it?";
const Stack = createNativeStackNavigator();
const container = createRef<NavigationContainerRef<Record<string, undefined>>>();
const top = () => container.current?.getCurrentRoute()?.name;

const Empty = () => null;
const Room = () => useLeaveQuestion(true).question;

test('asks on the way back and on that by the menu, and asks no more once it is answered', async () => {
  await render(
    <LayerHost>
      <NavigationContainer
        ref={container}
        initialState={{ routes: [{ name: 'Home' }, { name: 'Room' }] }}
      >
        <Stack.Navigator>
          <Stack.Screen name="Home" component={Empty} />
          <Stack.Screen name="Room" component={Room} />
          <Stack.Screen name="Chat" component={Empty} />
        </Stack.Navigator>
      </NavigationContainer>
    </LayerHost>,
  );
  await act(() => container.current?.goBack());
  await see(QUESTION);
  await press('Stay');
  expect(top()).toBe('Room');

  await act(() => leaveBy(() => container.current?.navigate('Chat')));
  await see(QUESTION);
  expect(top()).toBe('Room');
  await press('Leave');
  await act(async () => {});
  expect(top()).toBe('Chat');
  await act(() => container.current?.dispatch({ type: 'POP_TO_TOP' }));
  expect(top()).toBe('Home');
  expect(screen.queryByText(QUESTION)).toBeNull();
});
