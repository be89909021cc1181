import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardCover } from './keyboardCover';

type Props = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** What stays free above and below. */
  space?: number;
  /** The content fills the bottom edge of the screen. */
  reachesEdge?: boolean;
};

/** The part of the screen between the safe area's top and the keyboard. */
export function AboveKeyboard({ children, style, space = 0, reachesEdge = false }: Props) {
  const insets = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const covered = useKeyboardCover(height);

  const paddingTop = insets.top + space;
  const paddingBottom = reachesEdge ? covered : Math.max(covered, insets.bottom) + space;

  return (
    <View
      pointerEvents="box-none"
      style={styles.fill}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <View pointerEvents="box-none" style={[styles.fill, style, { paddingTop, paddingBottom }]}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
