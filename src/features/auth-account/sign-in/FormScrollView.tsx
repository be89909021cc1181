import { useHeaderHeight } from '@react-navigation/elements';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet } from 'react-native';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';

/** A form that fills the screen, with its buttons at the foot, both above the keyboard. */
export function FormScrollView({ children, footer }: { children: ReactNode; footer: ReactNode }) {
  return (
    <KeyboardAvoidingView
      keyboardVerticalOffset={useHeaderHeight()}
      behavior={Platform.OS === 'web' ? undefined : 'padding'}
      style={styles.screen}
    >
      <ScrollView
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
