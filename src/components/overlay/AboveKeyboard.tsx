import { useEffect, useState, type ReactNode } from 'react';
import { Keyboard, Platform, StyleSheet, View, type KeyboardEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

type Props = {
  children: ReactNode;
  /** The content fills the bottom edge of the screen, below the safe area. */
  reachesEdge?: boolean;
};

const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** The part of the screen between the safe area's top and the keyboard. */
export function AboveKeyboard({ children, reachesEdge = false }: Props) {
  const insets = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const [keyboardTop, setKeyboardTop] = useState(() => Keyboard.metrics()?.screenY);

  useEffect(() => {
    const move = (top: number | undefined) => (event: KeyboardEvent) => {
      Keyboard.scheduleLayoutAnimation(event);
      setKeyboardTop(top ?? event.endCoordinates.screenY);
    };
    const subscriptions = [
      Keyboard.addListener(SHOW, move(undefined)),
      Keyboard.addListener(HIDE, move(0)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);

  const covered = keyboardTop ? Math.max(height - keyboardTop, 0) : 0;
  const paddingBottom = Math.max(covered, reachesEdge ? 0 : insets.bottom);

  return (
    <View
      pointerEvents="box-none"
      style={[styles.fill, { paddingTop: insets.top, paddingBottom }]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
