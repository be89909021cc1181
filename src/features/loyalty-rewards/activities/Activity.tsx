import { ClockCountdownIcon } from 'phosphor-react-native/src/icons/ClockCountdown';
import { SketchLogoIcon } from 'phosphor-react-native/src/icons/SketchLogo';
import { SparkleIcon } from 'phosphor-react-native/src/icons/Sparkle';
import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/Badge';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_300,
  COLOR_ORANGE_100,
  COLOR_ORANGE_600,
  COLOR_PRIMARY,
  RADIUS,
} from '@/components/theme/tokens';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import type { LoyaltyActivityRecord } from '../records';

type Props = {
  data: LoyaltyActivityRecord;
  status?: 'active' | 'pending' | 'completed';
  isDisabled?: boolean;
};

/** An activity in a list: to be done, waiting for its approval, or done. */
export function Activity({ data, status = 'active', isDisabled = false }: Props) {
  const { name, points, isFeatured } = data;
  if (status === 'completed') {
    return (
      <View style={[styles.card, styles.line]}>
        <Text numberOfLines={1} size="large" style={[styles.name, styles.done]}>
          {name}
        </Text>
        <Badge style={styles.completed}>Completed</Badge>
      </View>
    );
  }
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Text numberOfLines={1} size="large" style={styles.name}>
          {name}
        </Text>
        {isFeatured && (
          <Badge style={styles.pill}>
            <SketchLogoIcon size={14} color={COLOR_BASE_WHITE} />
            <Text size="caption" style={styles.pillText}>
              Featured
            </Text>
          </Badge>
        )}
      </View>
      {status === 'pending' ? (
        <Badge style={[styles.pill, styles.pending]}>
          <ClockCountdownIcon size={14} color={COLOR_ORANGE_600} />
          <Text size="caption" style={styles.pendingText}>
            Pending
          </Text>
        </Badge>
      ) : (
        <Button
          light
          disabled={isDisabled}
          hitSlop={4}
          style={styles.points}
          placeholderStyle={styles.pointsText}
          accessibilityLabel={`Get ${points} points: ${name}`}
          onPress={() =>
            NavigationService.navigate(SCREEN_NAMES.APP_LOYALTY_ACTIVITY, { activity: data })
          }
        >
          <SparkleIcon size={16} weight="fill" color={COLOR_PRIMARY} />
          Get {points} points
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 8,
    padding: 12,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.1)',
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  name: { flexShrink: 1, fontWeight: '500' },
  done: { color: COLOR_BLACK_300 },
  pill: {
    flexDirection: 'row',
    gap: 4,
    paddingHorizontal: 8,
    flexShrink: 0,
    backgroundColor: COLOR_PRIMARY,
  },
  pillText: { color: COLOR_BASE_WHITE, fontWeight: '500' },
  completed: { flexShrink: 0, paddingHorizontal: 8 },
  pending: { backgroundColor: COLOR_ORANGE_100 },
  pendingText: { color: COLOR_ORANGE_600, fontWeight: '500' },
  points: {
    alignSelf: 'flex-start',
    minHeight: 36,
    gap: 6,
    paddingHorizontal: 16,
    borderRadius: RADIUS.round,
  },
  pointsText: { color: COLOR_PRIMARY, fontSize: 14, fontWeight: '500' },
});
