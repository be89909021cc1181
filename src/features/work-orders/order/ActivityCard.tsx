import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/Badge';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLUE_300,
  COLOR_GREY_200,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { formatMoment } from '@/core/time/zones';
import type { MaintenanceActivity } from '../records';
import { getActivityByType } from './activityEntries';

type Props = { activity: MaintenanceActivity; isFirst: boolean };

/** An entry of a work order's history, on the line that runs through all of them. */
export function ActivityCard({ activity, isFirst }: Props) {
  const entry = getActivityByType(activity);
  if (!entry) return null;
  const { title, badge, row, text, note } = entry;

  return (
    <View style={styles.place}>
      <View style={[styles.line, isFirst && styles.lineBegins]} />
      <View style={styles.dot} />
      <View style={styles.card}>
        <View style={styles.row}>
          <Text size="large" style={styles.title}>
            {title}
          </Text>
          <Text size="caption" style={styles.small}>
            {formatMoment(activity.createdAt, 'MM/dd/yy, hh:mm a')}
          </Text>
        </View>
        {badge?.text ? (
          <Badge style={[styles.badge, { backgroundColor: badge.color }]}>{badge.text}</Badge>
        ) : null}
        {row && (
          <View style={styles.row}>
            <Text>{row.label}</Text>
            <Text style={styles.value}>{row.value}</Text>
          </View>
        )}
        {text ? <Text>{text}</Text> : null}
        {note ? (
          <Text size="caption" style={styles.small}>
            {note}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

const DOT = 12;
/** Beside the title of the card. */
const TOP = 18;

const styles = StyleSheet.create({
  place: { paddingLeft: DOT + SPACE.medium, paddingBottom: SPACE.medium },
  dot: {
    position: 'absolute',
    top: TOP,
    left: 0,
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    backgroundColor: COLOR_BLUE_300,
  },
  line: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: DOT / 2 - 1,
    width: 2,
    backgroundColor: COLOR_BLUE_300,
  },
  lineBegins: { top: TOP },
  card: {
    gap: SPACE.small,
    padding: SPACE.medium,
    borderWidth: 1,
    borderColor: COLOR_GREY_200,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.medium,
  },
  title: { flexShrink: 1, fontWeight: '500' },
  small: { color: COLOR_BLACK_500 },
  badge: { alignSelf: 'flex-start', paddingHorizontal: SPACE.small },
  value: { flexShrink: 1, textAlign: 'right' },
});
