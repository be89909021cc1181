import { useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useKeyboardCover } from '../overlay/keyboardCover';

type Props = { children?: ReactNode; style?: StyleProp<ViewStyle> };

/** Fills its place on a screen as far as the keyboard leaves it free. */
export function KeyboardFrame({ children, style }: Props) {
  const frame = useRef<ComponentRef<typeof View>>(null);
  const [bottom, setBottom] = useState(0);
  const paddingBottom = useKeyboardCover(bottom);
  return (
    <View
      ref={frame}
      onLayout={() =>
        frame.current?.measureInWindow((_x, y, _width, height) => setBottom(y + height))
      }
      style={[styles.frame, style, { paddingBottom }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
