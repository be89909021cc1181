import { Image, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { formatBalance } from '../amounts';
import { getTrophyImageByLevel } from '../levels';
import type { LoyaltyDetails } from '../records';

/** Greets the resident with the balance. */
export function LoyaltyDashboardHeader({ loyaltyDetails }: { loyaltyDetails: LoyaltyDetails }) {
  const user = useAppSelector(selectUserData)?.user;
  return (
    <View style={styles.header}>
      <Image source={getTrophyImageByLevel(loyaltyDetails.loyaltyLevel)} style={styles.rank} />
      <View style={styles.texts}>
        <Text accessibilityRole="header" size="title" style={styles.greeting}>
          Hello {user?.firstName}, 👋
        </Text>
        <Text size="large">
          You have{' '}
          <Text style={styles.balance}>{formatBalance(loyaltyDetails.loyaltyBalance)}</Text>
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  rank: { width: 50, height: 50 },
  texts: { flex: 1 },
  greeting: { fontWeight: '600' },
  balance: { color: COLOR_PRIMARY, fontWeight: 'bold' },
});
