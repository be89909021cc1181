import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BASE_WHITE,
  COLOR_BLACK_600,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';

/** Stands where a list would. */
export const EmptyBox = ({ text, icon }: { text: string; icon?: ReactNode }) => (
  <View style={styles.box}>
    {icon}
    <Text size="large" style={styles.text}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: SPACE.medium,
    padding: SPACE.huge,
    ...BORDER,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  text: { color: COLOR_BLACK_600, textAlign: 'center' },
});
