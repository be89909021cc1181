import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, render, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { createStack } from '@/core/navigation/stack';
import { OnlyOnce } from './OnlyOnce';

const Stack = createStack();
const Home = () => null;

test('a browser that steps forward to a call that is over places no second one', async () => {
  const placeCall = jest.fn();
  const Line = () => {
    useEffect(placeCall, []);
    return null;
  };
  const Call = () => (
    <OnlyOnce>
      <Line />
    </OnlyOnce>
  );
  const navigation = createNavigationContainerRef<{ Home: undefined; Call: undefined }>();
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Home} />
        <Stack.Screen name="Call" component={Call} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(() => navigation.navigate('Call'));
  const calling = navigation.getRootState();
  await act(() => navigation.goBack());
  await act(() => navigation.resetRoot(calling));
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('Home'));
  expect(placeCall).toHaveBeenCalledTimes(1);
});
