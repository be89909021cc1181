import { NavigationContainer, useNavigation, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { BackHandler, TextInput } from 'react-native';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { LayerHost } from '../overlay/LayerHost';
import { Text } from '../Text';
import { Modal } from './Modal';

// A dialog leaves within milliseconds, and a test that is slower than that would miss it.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const backdrop = () => screen.getByTestId('backdrop', { includeHiddenElements: true });

test('leaves the flag to its caller, and tells once when it has gone', async () => {
  const onBackdropPress = jest.fn();
  const onClosed = jest.fn();
  const page = (question: string) => (
    <LayerHost>
      <Modal isVisible={question !== ''} onBackdropPress={onBackdropPress} onClosed={onClosed}>
        <Text>Delete {question}?</Text>
      </Modal>
    </LayerHost>
  );
  await render(page('the post'));
  await fireEvent.press(backdrop());
  expect(onBackdropPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Delete the post?')).toBeOnTheScreen();

  // The caller's data is gone already; the leaving card still shows it.
  await screen.rerender(page(''));
  expect(screen.getByText('Delete the post?', { includeHiddenElements: true })).toBeOnTheScreen();
  expect(onClosed).not.toHaveBeenCalled();

  await waitFor(() => expect(onClosed).toHaveBeenCalledTimes(1));
  expect(screen.queryByText(/Delete/, { includeHiddenElements: true })).toBeNull();
});

test('lets no second tap through, neither when it has just come nor when it has just gone', async () => {
  const page = (isOpen: boolean) => (
    <LayerHost>
      <Modal isVisible={isOpen} />
    </LayerHost>
  );
  const isShielded = () => screen.queryByTestId('pressShield') !== null;
  await render(page(false));
  for (const isOpen of [true, false]) {
    await screen.rerender(page(isOpen));
    await act(() => jest.advanceTimersByTime(300));
    expect(isShielded()).toBe(true);
    await act(() => jest.advanceTimersByTime(100));
    expect(isShielded()).toBe(false);
  }

  // Whoever goes on pressing hits nothing there; the rest is free.
  await screen.rerender(page(true));
  const nativeEvent = { locationX: 100, locationY: 200 };
  await fireEvent(screen.getByTestId('pressShield'), 'responderGrant', { nativeEvent });
  expect(screen.getByTestId('pressShield')).toHaveStyle({ left: 78, top: 178, width: 44 });
});

test('takes the back action, one dialog at a time, and never lets it leave the screen', async () => {
  type Taker = Parameters<typeof BackHandler.addEventListener>[1];
  const takers: Taker[] = [];
  const pressBack = () => takers.at(-1)?.({ timeStamp: 0 } as Parameters<Taker>[0]);
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, taker) => {
    takers.push(taker);
    return { remove: () => void takers.splice(takers.indexOf(taker), 1) };
  });
  const closeUpper = jest.fn();
  const page = (isUpperOpen: boolean) => (
    <LayerHost>
      <Modal isVisible>
        <Text>Update required</Text>
        <Modal isVisible={isUpperOpen} onBackdropPress={closeUpper}>
          <Text>Are you sure?</Text>
        </Modal>
      </Modal>
    </LayerHost>
  );
  await render(page(true));
  expect(screen.queryByText('Update required')).toBeNull(); // covered for screen readers
  expect(pressBack()).toBe(true);
  expect(closeUpper).toHaveBeenCalledTimes(1);

  await screen.rerender(page(false));
  expect(await screen.findByText('Update required')).toBeOnTheScreen();
  expect(pressBack()).toBe(true);
  expect(closeUpper).toHaveBeenCalledTimes(1);
});

test('takes the dialogs along that were opened from it, so that none acts twice', async () => {
  const confirm = jest.fn();
  const page = (isOpen: boolean) => (
    <LayerHost>
      <Modal isVisible={isOpen}>
        <Modal isVisible={isOpen}>
          <Text onPress={confirm}>Delete</Text>
        </Modal>
      </Modal>
    </LayerHost>
  );
  await render(page(true));
  await fireEvent.press(screen.getByText('Delete'));
  await screen.rerender(page(false));
  const leaving = () => screen.queryByText('Delete', { includeHiddenElements: true });
  await fireEvent.press(leaving()!);
  expect(confirm).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(leaving()).toBeNull());
});

test('belongs to the screen that opened it, and waits below whatever opens above that', async () => {
  const Inside = () => {
    const isHere = useNavigation().isFocused();
    const [email, setEmail] = useState('');
    return (
      <>
        <Text>{`${useRoute().name} ${isHere}`}</Text>
        <TextInput aria-label="Email" value={email} onChangeText={setEmail} />
      </>
    );
  };
  const Page = () => {
    const [name, setName] = useState('');
    return (
      <Modal isVisible>
        <Inside />
        <TextInput
          aria-label="Name"
          value={name}
          onChangeText={(text) => setName(text.toUpperCase())}
        />
      </Modal>
    );
  };
  const Stack = createNativeStackNavigator<{ Guests: undefined; APP_CALL_SCREEN: undefined }>();
  await render(
    <LayerHost>
      <NavigationContainer ref={NavigationService.setTopLevelNavigator}>
        <Stack.Navigator>
          <Stack.Screen name="Guests" component={Page} />
          <Stack.Screen name="APP_CALL_SCREEN">{() => <Text>Calling...</Text>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </LayerHost>,
  );
  expect(screen.getByText('Guests true')).toBeOnTheScreen();
  await fireEvent.changeText(screen.getByLabelText('Name'), 'ada');
  await fireEvent.changeText(screen.getByLabelText('Email'), 'ada@example.com');
  expect(screen.getByDisplayValue('ADA')).toBeOnTheScreen();

  await act(() => NavigationService.push(SCREEN_NAMES.APP_CALL_SCREEN, {}));
  expect(screen.getByText('Calling...')).toBeOnTheScreen();
  expect(screen.queryByDisplayValue('ADA')).toBeNull();
  await act(NavigationService.goBack);
  expect(screen.getByDisplayValue('ADA')).toBeOnTheScreen();
  expect(screen.getByDisplayValue('ada@example.com')).toBeOnTheScreen();
});
