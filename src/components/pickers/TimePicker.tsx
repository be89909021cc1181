import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { dayMinutesToHoursMinutes, selectTimeRange } from '@/core/utils/time';
import { chosenState } from '../chosenState';
import { Text } from '../Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_BLACK_100,
  COLOR_BLACK_800,
} from '../theme/tokens';
import { Touchable } from '../Touchable';

/** Times are in minutes after midnight. */
export type TimeSlot = { startTime: number; reservations?: number };
/** From one slot to another, or a single slot. `endTime` is where the last slot starts. */
type TimeSelection = { startTime: number; endTime?: number };

type Props = {
  timeScopes: TimeSlot[];
  /** How many reservations fill a slot. */
  capacity?: number;
  /** With these given, the reservations don't count. */
  disabledSlots?: number[];
  /** The caller keeps it. */
  selectedTime?: Partial<TimeSelection> | null;
  timeRange?: boolean;
  onTimePick: (selection: TimeSelection) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** The slots of a day. */
export function TimePicker({
  timeScopes,
  capacity,
  disabledSlots = [],
  selectedTime,
  timeRange = false,
  onTimePick,
  style,
  testID = 'timePicker',
}: Props) {
  const fullSlots = timeScopes.filter(
    ({ reservations }) => reservations && capacity && reservations >= capacity,
  );
  const disabled = disabledSlots.length
    ? disabledSlots
    : fullSlots.map(({ startTime }) => startTime);
  const { startTime: start, endTime: end } = selectedTime ?? {};

  const pick = (timeSlot: number) =>
    onTimePick(
      timeRange
        ? selectTimeRange({ selectedTime, timeSlot, disabledSlots: disabled })
        : { startTime: timeSlot },
    );

  return (
    <View testID={testID} style={[styles.grid, style]}>
      {timeScopes.map(({ startTime }, index) => {
        const label = dayMinutesToHoursMinutes(startTime);
        const isDisabled = disabled.includes(startTime);
        const isEnd = startTime === start || startTime === end;
        const isBetween = startTime > (start ?? 0) && startTime < (end ?? 0);
        const isMarked = isEnd || (isBetween && !isDisabled);
        return (
          <Touchable
            // A closure may start at the same time as a slot.
            key={`${startTime}-${index}`}
            testID={`timeslot-${label}`}
            accessibilityLabel={label}
            {...chosenState(isMarked)}
            disabled={isDisabled}
            hitSlop={4}
            onPress={() => pick(startTime)}
            style={[styles.slot, isDisabled && styles.disabled, isMarked && styles.marked]}
          >
            <Text size="caption" style={[styles.label, isMarked && styles.markedLabel]}>
              {label}
            </Text>
          </Touchable>
        );
      })}
      {/* They keep the slots of the last row under those above. */}
      {Array.from({ length: 8 }, (_, index) => (
        <View key={index} style={styles.filler} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    padding: 20,
  },
  slot: {
    minWidth: 75,
    minHeight: 35,
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 8,
    borderWidth: 1,
    borderColor: COLOR_BASE_BLACK,
    backgroundColor: COLOR_BASE_WHITE,
  },
  filler: { width: 75 },
  disabled: { backgroundColor: COLOR_BLACK_100 },
  marked: { backgroundColor: COLOR_BLACK_800 },
  label: { color: COLOR_BASE_BLACK, textAlign: 'center' },
  markedLabel: { color: COLOR_BASE_WHITE },
});
