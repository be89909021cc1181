import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_300,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { formatDay } from '@/core/time/days';
import { getMinimumStay } from '../data/amenityTexts';
import { hasEnoughNights, type Stay } from '../data/stays';
import type { AmenityRecord } from '../records';

type Props = { stay: Stay | null; amenity: AmenityRecord; onReserve: () => void };

const inNumbers = (day: string) => formatDay(day, 'MM/dd/yyyy');

/** The chosen days, and the way on. */
export function StayFooter({ stay, amenity, onReserve }: Props) {
  const hasRange = stay !== null && stay.startDay !== stay.endDay;
  const isEnough = hasRange && hasEnoughNights(stay, amenity);
  return (
    <ScrollViewFooter style={styles.footer}>
      <View style={[styles.dates, !stay && styles.dimmed]}>
        <DateRow title="CHECK IN DATE:" text={stay ? inNumbers(stay.startDay) : ''} />
        <DateRow title="CHECK OUT DATE:" text={hasRange ? inNumbers(stay.endDay) : ''} />
      </View>
      {hasRange && !isEnough && (
        <Text size="caption" accessibilityLiveRegion="polite" style={styles.hint}>
          {getMinimumStay(amenity.minimumDays)}
        </Text>
      )}
      <Button
        size="large"
        disabled={!isEnough}
        style={[styles.button, !isEnough && styles.off]}
        onPress={onReserve}
      >
        Reserve now
      </Button>
    </ScrollViewFooter>
  );
}

const DateRow = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.row}>
    <Text>{title}</Text>
    <Text style={styles.date}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  footer: { gap: SPACE.small },
  dates: { gap: SPACE.small },
  dimmed: { opacity: 0.2 },
  row: {
    ...BORDER,
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: SPACE.small,
    paddingVertical: SPACE.small,
    paddingHorizontal: SPACE.medium,
    borderRadius: RADIUS.medium,
  },
  date: { fontWeight: 'bold' },
  hint: { textAlign: 'center', color: COLOR_BLACK_500 },
  button: { borderRadius: RADIUS.large, backgroundColor: COLOR_BLACK_800 },
  off: { backgroundColor: COLOR_GREY_300 },
});
