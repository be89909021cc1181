import { useRef, type ComponentRef, type ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  Platform,
  ScrollView,
  StyleSheet,
  TextInput,
  type LayoutChangeEvent,
} from 'react-native';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { useHeaderHeight } from '@/core/navigation/stack';

/** What stays in sight below a field, for its error. */
const BELOW_FIELD = 28;

/** A form that fills the screen, with its buttons at the foot, both above the keyboard. */
export function FormScrollView({ children, footer }: { children: ReactNode; footer: ReactNode }) {
  const form = useRef<ComponentRef<typeof ScrollView>>(null);

  /** When the keyboard has taken its place, the field that it writes to must still be seen. */
  const showField = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const content = form.current?.getInnerViewRef();
    // A browser does this by itself.
    const field = Platform.OS === 'web' ? null : TextInput.State.currentlyFocusedInput();
    if (!content || !field) return;
    field.measureLayout(content, (_left, top, _width, height) => {
      const y = top + height + BELOW_FIELD - layout.height;
      if (y > 0) form.current?.scrollTo({ y });
    });
  };

  return (
    <KeyboardAvoidingView
      keyboardVerticalOffset={useHeaderHeight()}
      behavior={Platform.OS === 'web' ? undefined : 'padding'}
      style={styles.screen}
    >
      <ScrollView
        ref={form}
        onLayout={showField}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      {footer}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { padding: 24, paddingTop: 32 },
});
