import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { BORDER, RADIUS, SPACE } from '@/components/theme/tokens';

type Props = { title: string; value: number | string };

/** One number, and what it counts. */
export const StatCard = ({ title, value }: Props) => (
  <View accessible style={styles.card}>
    <Text size="body">{title}</Text>
    <Text size="heading" style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { ...BORDER, padding: SPACE.medium, borderRadius: RADIUS.medium },
  value: { fontWeight: 'bold' },
});
