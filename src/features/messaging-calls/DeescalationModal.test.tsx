import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { LayerHost } from '@/components/overlay/LayerHost';
import { Text } from '@/components/Text';
import type { ParamList } from '@/core/navigation';
import { press, see } from '@/testing/person';
import { DeescalationModal } from './DeescalationModal';

const Stack = createNativeStackNavigator<ParamList>();
const Page = () => <Text>A page</Text>;

test('a de-escalation that is refused can be tried again, and ends with its screen', async () => {
  const answers = [() => Promise.reject('The line is busy.'), () => Promise.resolve()];
  const deescalationCallBack = jest.fn(() => answers.shift()?.() ?? Promise.resolve());
  const navigation = createRef<NavigationContainerRef<ParamList>>();
  await render(
    <LayerHost>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="ChatRooms" component={Page} />
          <Stack.Screen name="ChatRoom" component={Page} />
          <Stack.Screen name="APP_DEESCALATION_MODAL" component={DeescalationModal} />
        </Stack.Navigator>
      </NavigationContainer>
    </LayerHost>,
  );
  await act(() => {
    navigation.current?.navigate('ChatRoom', { conversationUniqueName: '1_MT' });
    navigation.current?.navigate('APP_DEESCALATION_MODAL', { deescalationCallBack });
  });

  await press(/^Yes/);
  await see('The line is busy.');
  expect(screen.getByRole('button', { name: /^Yes/ })).toBeOnTheScreen();
  await press(/^Yes/);
  expect(navigation.current?.getRootState()?.routes.map(({ name }) => name)).toEqual(['ChatRooms']);
});
