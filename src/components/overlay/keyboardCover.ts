import { useEffect, useState } from 'react';
import { Keyboard, Platform, type KeyboardEvent } from 'react-native';

const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** How much of the bottom of a full-screen view the keyboard covers. */
export function useKeyboardCover(viewHeight: number) {
  const [keyboardTop, setKeyboardTop] = useState(() => Keyboard.metrics()?.screenY ?? 0);

  useEffect(() => {
    const move = (event: KeyboardEvent, top: number) => {
      Keyboard.scheduleLayoutAnimation(event);
      setKeyboardTop(top);
    };
    const subscriptions = [
      Keyboard.addListener(SHOW, (event) => move(event, event.endCoordinates.screenY)),
      Keyboard.addListener(HIDE, (event) => move(event, 0)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);

  return keyboardTop ? Math.max(viewHeight - keyboardTop, 0) : 0;
}
