import { CheckIcon } from 'phosphor-react-native/src/icons/Check';
import { XIcon } from 'phosphor-react-native/src/icons/X';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREEN_500,
  COLOR_GREY_500,
  COLOR_GREY_800,
  COLOR_RED_500,
} from '@/components/theme/tokens';
import { useNow } from '@/core/time/clock';
import { formatInZone, toZone } from '@/core/time/zones';
import { getMinutesofDayFromDate } from '@/core/utils/time';
import { getTimeFromDayMinutes } from '../data/deliverySlots';
import { isInPackageRoom, isReceived } from '../data/packageTexts';
import type { PackageRecord } from '../records';

type Step = { label: string; state: 'done' | 'failed' | 'waiting'; time: string };

const COLORS = { done: COLOR_GREEN_500, failed: COLOR_RED_500, waiting: COLOR_GREY_500 };

/** The steps of a package: two when the resident fetches it, three when it is brought. */
function stepsOf(one: PackageRecord, timezone: string, now: number): Step[] {
  const { status, checkinAt, checkoutAt, deliveryDate, deliveryHours, failedDeliveryDate } = one;
  const hasEnded = isReceived(one);
  const isFetched = isInPackageRoom(one);
  const clock = (moment: string | null | undefined) => {
    const day = isFetched ? 'M/dd/yyyy' : 'MM/dd/yyyy';
    return moment ? formatInZone(moment, `${day} hh:mmaaaaa'm'`, timezone).toUpperCase() : '';
  };

  const first: Step = {
    label: hasEnded ? 'Requested' : status,
    state: 'done',
    time: clock(checkinAt),
  };
  const last: Step = {
    label: 'Received',
    state: hasEnded ? 'done' : 'waiting',
    time: clock(checkoutAt),
  };
  if (isFetched) return [first, last];

  const day = failedDeliveryDate || deliveryDate;
  // What is planned for later still lies at the desk.
  const planned = deliveryDate && formatInZone(deliveryDate, 'yyyy-MM-dd', 'UTC');
  const today = formatInZone(now, 'yyyy-MM-dd', timezone);
  const hasBegun = getMinutesofDayFromDate(toZone(now, timezone)) >= (deliveryHours ?? 0);
  const isOut = hasEnded || (planned && (planned === today ? hasBegun : planned < today));
  const time = [
    day && formatInZone(day, 'MM/dd/yyyy', 'UTC'),
    day && deliveryHours != null && getTimeFromDayMinutes(deliveryHours),
  ];
  const middle: Step = {
    label: failedDeliveryDate ? 'Delivery failed' : 'Out for delivery',
    state: failedDeliveryDate ? 'failed' : isOut ? 'done' : 'waiting',
    time: time.filter(Boolean).join(' '),
  };
  return [first, middle, last];
}

type Props = { previewPackage: PackageRecord; timezone: string };

/** How far a package has come. */
export const TimelineComponent = ({ previewPackage, timezone }: Props) => (
  <View style={styles.timeline}>
    {stepsOf(previewPackage, timezone, useNow()).map(({ label, state, time }, index) => (
      <View key={label} style={styles.step}>
        {index > 0 && <View style={[styles.line, { backgroundColor: COLORS[state] }]} />}
        <View
          style={[
            styles.circle,
            { backgroundColor: COLORS[state] },
            state === 'waiting' && styles.waiting,
          ]}
        >
          {state === 'done' && <CheckIcon size={12} weight="bold" color={COLOR_BASE_WHITE} />}
          {state === 'failed' && <XIcon size={12} weight="bold" color={COLOR_BASE_WHITE} />}
        </View>
        <Text size="caption" maxFontSizeMultiplier={LARGEST} style={styles.label}>
          {label}
        </Text>
        <Text size="caption" maxFontSizeMultiplier={LARGEST} style={styles.time}>
          {time}
        </Text>
      </View>
    ))}
  </View>
);

const CIRCLE = 22;
/** Three dates still stand side by side. */
const LARGEST = 1.4;

const styles = StyleSheet.create({
  timeline: { flexDirection: 'row', paddingVertical: 16, backgroundColor: COLOR_BASE_WHITE },
  step: { flex: 1, alignItems: 'center', paddingHorizontal: 4 },
  // From the circle before to this one.
  line: {
    position: 'absolute',
    top: CIRCLE / 2 - 1,
    left: '-50%',
    right: '50%',
    height: 2,
    marginHorizontal: CIRCLE / 2,
  },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 6,
  },
  waiting: { borderWidth: 1, borderColor: COLOR_GREY_800 },
  label: { fontWeight: '500', textAlign: 'center' },
  time: { color: COLOR_BLACK_500, textAlign: 'center' },
});
