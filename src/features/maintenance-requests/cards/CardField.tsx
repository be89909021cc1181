import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';

type Props = { label: string; children?: ReactNode; style?: StyleProp<ViewStyle> };

/** A small label with its value below. */
export const CardField = ({ label, children, style }: Props) => (
  <View style={[styles.field, style]}>
    <Text size="caption" style={styles.label}>
      {label}
    </Text>
    {typeof children === 'string' ? <Text size="body">{children}</Text> : children}
  </View>
);

const styles = StyleSheet.create({
  field: { flexShrink: 1, gap: 2 },
  label: { color: COLOR_BLACK_500 },
});
