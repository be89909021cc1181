import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft';
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useToday } from '@/core/time/clock';
import { addMonths, daysIn, formatDay, weekdayOf } from '@/core/time/days';
import { chosenState } from '../chosenState';
import { usePressedPlace } from '../overlay/usePressedPlace';
import { MemoizedSimpleDayComponent } from '../pickers/MemoizedSimpleDayComponent';
import { Text } from '../Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_200,
  COLOR_BLACK_500,
  COLOR_GREY_500,
  COLOR_PRIMARY,
} from '../theme/tokens';
import { arrowKeys, tabStop } from './dayKeys';

export type CalendarDay = {
  /** "2026-05-01" */
  day: string;
  number: number;
  isDisabled: boolean;
  isChosen: boolean;
};

type Props = {
  /** All days go in and out as "2026-05-01". */
  onDayPress: (day: string) => void;
  chosenDays?: string[];
  chosenColor?: string;
  minDay?: string;
  maxDay?: string;
  isDisabled?: (day: string) => boolean;
  /** Any day of the month that it opens on. */
  initialMonth?: string;
  /** Told a day of the new month: the same one as before, where that month has it. */
  onMonthChange?: (day: string) => void;
  /** Shows its first month only. */
  isFixed?: boolean;
  /** What stands in a day's box in place of the plain number. */
  renderDay?: (day: CalendarDay) => ReactNode;
  /** What screen readers say of a day besides its date. */
  describeDay?: (day: string) => string;
  style?: StyleProp<ViewStyle>;
};

const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];
const COLUMN = 100 / WEEKDAYS.length;

/** A month of days to choose from. Which of them are chosen is the caller's to say. */
export function Calendar({
  onDayPress,
  chosenDays = [],
  chosenColor = COLOR_PRIMARY,
  minDay = '',
  maxDay = '9999',
  isDisabled = () => false,
  initialMonth,
  onMonthChange,
  isFixed = false,
  renderDay = PlainDay,
  describeDay,
  style,
}: Props) {
  const today = useToday();
  const [shown, setShown] = useState(initialMonth || today);
  const month = shown.slice(0, 7);
  const notePress = usePressedPlace();

  const days = Array.from({ length: daysIn(month) }, (_, index): CalendarDay => {
    const day = `${month}-${String(index + 1).padStart(2, '0')}`;
    return {
      day,
      number: index + 1,
      isDisabled: day < minDay || day > maxDay || isDisabled(day),
      isChosen: chosenDays.includes(day),
    };
  });
  const free = days.filter((day) => !day.isDisabled);
  const stop = free.find((day) => day.isChosen) ?? free[0];

  const turn = (count: number) => {
    const next = addMonths(shown, count);
    setShown(next);
    onMonthChange?.(next);
  };

  return (
    <View style={[styles.calendar, style]}>
      <View style={styles.header}>
        {!isFixed && (
          <Arrow
            name="Previous month"
            Icon={CaretLeftIcon}
            isDisabled={month <= minDay.slice(0, 7)}
            onPress={() => turn(-1)}
          />
        )}
        <Text accessibilityRole="header" accessibilityLiveRegion="polite" style={styles.title}>
          {formatDay(shown, 'MMMM yyyy')}
        </Text>
        {!isFixed && (
          <Arrow
            name="Next month"
            Icon={CaretRightIcon}
            isDisabled={month >= maxDay.slice(0, 7)}
            onPress={() => turn(1)}
          />
        )}
      </View>
      <View style={styles.row} aria-hidden>
        {WEEKDAYS.map((name) => (
          <Text key={name} maxFontSizeMultiplier={1.3} style={styles.weekday}>
            {name}
          </Text>
        ))}
      </View>
      <View style={[styles.row, styles.days]} {...arrowKeys}>
        {days.map((day) => (
          <Pressable
            key={day.day}
            accessibilityRole="button"
            accessibilityLabel={[formatDay(day.day, 'EEEE, MMMM d'), describeDay?.(day.day)]
              .filter(Boolean)
              .join(', ')}
            {...chosenState(day.isChosen)}
            {...tabStop(day === stop)}
            disabled={day.isDisabled}
            onPressIn={notePress}
            onPress={() => onDayPress(day.day)}
            style={[
              styles.day,
              day.number === 1 && { marginLeft: `${weekdayOf(day.day) * COLUMN}%` },
            ]}
          >
            {({ pressed }) => (
              <View
                style={[
                  styles.box,
                  day.isChosen && { backgroundColor: chosenColor },
                  pressed && styles.pressed,
                ]}
              >
                {renderDay(day)}
              </View>
            )}
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const PlainDay = ({ number, isDisabled, isChosen }: CalendarDay) => (
  <MemoizedSimpleDayComponent
    date={{ day: number }}
    isDisabled={isDisabled}
    isSelectedDay={isChosen}
  />
);

type ArrowProps = {
  name: string;
  Icon: typeof CaretLeftIcon;
  isDisabled: boolean;
  onPress: () => void;
};

const Arrow = ({ name, Icon, isDisabled, onPress }: ArrowProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={name}
    disabled={isDisabled}
    onPress={onPress}
    style={styles.arrow}
  >
    <Icon size={20} color={isDisabled ? COLOR_GREY_500 : COLOR_BLACK_500} />
  </Pressable>
);

const styles = StyleSheet.create({
  calendar: { backgroundColor: COLOR_BASE_WHITE },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1, fontWeight: '600', textAlign: 'center' },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  weekday: { width: `${COLUMN}%`, paddingVertical: 8, color: COLOR_BLACK_500, textAlign: 'center' },
  // Room for six weeks, so that what lies below stays in its place.
  days: { minHeight: 264, alignContent: 'flex-start' },
  day: { width: `${COLUMN}%`, height: 44, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 40,
    maxWidth: '100%',
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    overflow: 'hidden',
  },
  pressed: { backgroundColor: COLOR_BLACK_200 },
});
