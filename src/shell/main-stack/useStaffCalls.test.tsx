import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { Provider } from 'react-redux';
import { Text } from '@/components/Text';
import { setBuilding } from '@/core/building/state';
import { NavigationService, type ParamList } from '@/core/navigation';
import { messagingScreens } from '@/features/messaging-calls/screens';
import { setIsMtPhoneAvailable } from '@/features/messaging-calls/state';
import { endMessaging, startMessaging } from '@/testing/messaging';
import { press, see } from '@/testing/person';
import { store } from '../store';
import { useStaffCalls } from './useStaffCalls';

afterEach(endMessaging);

const Stack = createNativeStackNavigator<ParamList>();
const navigation = createRef<NavigationContainerRef<ParamList>>();
const open = () => navigation.current?.getRootState()?.routes.map(({ name }) => name);

function Home() {
  useStaffCalls(true);
  return <Text>Home</Text>;
}

async function start() {
  const { world, next } = await startMessaging('staff');
  store.dispatch(setBuilding({ id: 1, name: 'Larkspur House', maintenanceCallAvailable: true }));
  store.dispatch(setIsMtPhoneAvailable(true));
  const { calls } = world.messaging;
  const residents = { maya: world.messaging.person(1), amara: world.messaging.person(16) };
  const show = () =>
    render(
      <Provider store={store}>
        <NavigationContainer
          ref={navigation}
          onReady={() => NavigationService.setTopLevelNavigator(navigation.current)}
        >
          <Stack.Navigator>
            <Stack.Screen name="APP_STAFF_HOME_PAGE" component={Home} />
            <Stack.Screen
              name="APP_INCOMING_CALL_SCREEN"
              component={messagingScreens.IncomingCallScreen}
            />
            <Stack.Screen name="APP_CALL_SCREEN" component={messagingScreens.CallScreen} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>,
    );
  return { next, calls, lines: calls.lines, ...residents, show };
}

test('calls of residents open their screens, and each end closes its own', async () => {
  const { lines, maya, amara, show } = await start();
  const { unmount } = await show();
  // The phone is registered by now, or hears of it as soon as it is.
  const first = lines.start(maya);
  await see('+13125550101');
  await press('Accept');
  await waitFor(() => expect(first.state).toBe('connected'));

  const second = lines.start(amara);
  await see('+17735550116');
  await press('Accept');
  await waitFor(() => expect(second.state).toBe('connected'));
  expect(open()).toEqual(['APP_STAFF_HOME_PAGE', 'APP_CALL_SCREEN', 'APP_CALL_SCREEN']);

  // The one below ends first.
  await act(() => lines.end(first.id));
  await waitFor(() => expect(open()).toEqual(['APP_STAFF_HOME_PAGE', 'APP_CALL_SCREEN']));
  expect(second.state).toBe('connected');
  await press('Hang up');
  await waitFor(() => expect(second.state).toBe('disconnected'));
  expect(open()).toEqual(['APP_STAFF_HOME_PAGE']);
  await unmount();
});

test('whoever signs out while it rings has declined, and hears no further call', async () => {
  const { calls, lines, maya, show } = await start();
  const { unmount } = await show();
  const call = lines.start(maya);
  await see('+13125550101');
  await unmount();
  await endMessaging();
  await waitFor(() => expect(call.state).toBe('disconnected'));
  expect(calls.canSpeak(maya)).toBe(true);
});
