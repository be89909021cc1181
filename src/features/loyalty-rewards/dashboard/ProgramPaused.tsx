import { GiftIcon } from 'phosphor-react-native/src/icons/Gift';
import { StyleSheet } from 'react-native';
import { Card } from '@/components/Card';
import { Text } from '@/components/Text';
import { COLOR_BLACK_600, COLOR_PRIMARY } from '@/components/theme/tokens';

/** Stands in place of the dashboard while the building gives no rewards. */
export const ProgramPaused = () => (
  <Card style={styles.card}>
    <GiftIcon size={48} weight="light" color={COLOR_PRIMARY} />
    <Text accessibilityRole="header" size="heading" style={styles.title}>
      Loyalty & Rewards Program has been paused
    </Text>
    <Text size="large" style={styles.text}>
      Please contact your property manager for more details
    </Text>
  </Card>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12, margin: 16 },
  title: { fontWeight: '600', textAlign: 'center' },
  text: { color: COLOR_BLACK_600, textAlign: 'center' },
});
