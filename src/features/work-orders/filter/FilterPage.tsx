import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { KeyboardFrame } from '@/components/forms/KeyboardFrame';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';

type Props = {
  title: string;
  /** Something that scrolls. */
  children: ReactNode;
  onClear: () => void;
  action?: string;
  isDisabled?: boolean;
  onAction: () => void;
};

/** The frame of every page of the work orders' filter. */
export const FilterPage = ({
  title,
  children,
  onClear,
  action = 'Save',
  isDisabled = false,
  onAction,
}: Props) => (
  <KeyboardFrame style={styles.page}>
    <Text size="title" accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
    <ScrollViewFooter style={styles.footer}>
      <Button transparent size="medium" style={styles.button} onPress={onClear}>
        Clear filter
      </Button>
      <Button size="medium" style={styles.button} disabled={isDisabled} onPress={onAction}>
        {action}
      </Button>
    </ScrollViewFooter>
  </KeyboardFrame>
);

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR_BASE_WHITE },
  title: { marginVertical: 12, fontWeight: '600', textAlign: 'center' },
  footer: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
