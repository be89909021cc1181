import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_600, COLOR_GREY_300 } from '@/components/theme/tokens';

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
    gap: 12,
    padding: 24,
    borderWidth: 1,
    borderColor: COLOR_GREY_300,
    borderRadius: 10,
    backgroundColor: COLOR_BASE_WHITE,
  },
  text: { color: COLOR_BLACK_600, textAlign: 'center' },
});
