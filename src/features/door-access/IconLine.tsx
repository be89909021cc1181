import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, SPACE } from '@/components/theme/tokens';

type Props = { Icon: ComponentType<{ size?: number; color?: string }>; text: string };

/** One fact of a record. */
export const IconLine = ({ Icon, text }: Props) => (
  <View style={styles.line}>
    <Icon size={24} color={COLOR_BLACK_500} />
    <Text size="large" style={styles.text}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.medium, minHeight: 32 },
  text: { flex: 1 },
});
