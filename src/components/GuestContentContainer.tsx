import { useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useKeyboardCover } from './overlay/keyboardCover';
import { ScrollViewFooter } from './ScrollViewFooter';
import { COLOR_BASE_WHITE } from './theme/tokens';

type Props = {
  /** Stays above what scrolls. */
  header?: ReactNode;
  content?: ReactNode;
  footer?: ReactNode;
};

/** A form that fills its parent, with its buttons at the foot, above the keyboard. */
export function GuestContentContainer({ header, content, footer }: Props) {
  const frame = useRef<ComponentRef<typeof View>>(null);
  const [bottom, setBottom] = useState(0);
  const covered = useKeyboardCover(bottom);

  return (
    <View
      ref={frame}
      onLayout={() =>
        frame.current?.measureInWindow((_x, y, _width, height) => setBottom(y + height))
      }
      style={[styles.container, { paddingBottom: covered }]}
    >
      {header}
      {content ? (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.fill}
          contentContainerStyle={styles.scrollContainer}
        >
          {content}
        </ScrollView>
      ) : (
        <View style={styles.fill} />
      )}
      <ScrollViewFooter style={styles.scrollFooter}>{footer}</ScrollViewFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  fill: { flex: 1 },
  scrollContainer: { padding: 15 },
  scrollFooter: { paddingHorizontal: 40 },
});
