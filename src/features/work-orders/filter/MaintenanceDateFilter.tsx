import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Calendar } from '@/components/calendar/Calendar';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import {
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_600,
  RADIUS,
} from '@/components/theme/tokens';
import { daysBetween, formatDay } from '@/core/time/days';
import { FilterPage } from './FilterPage';
import { useFilterPage } from './useFilterPage';

type Range = { startDay?: string; endDay?: string };

/** The first tap begins a range, the next one ends it. */
const withDay = (day: string, { startDay, endDay }: Range): Range =>
  !startDay || endDay || day < startDay ? { startDay: day } : { startDay, endDay: day };

/** Picks the days in which the work orders were filed. */
export function MaintenanceDateFilter() {
  const { filter, change, clear, keep } = useFilterPage();
  const [range, setRange] = useState<Range>({ startDay: filter.startDay, endDay: filter.endDay });
  const { startDay = '', endDay = '' } = range;
  const isComplete = endDay !== '';

  const save = () => {
    change({ startDay, endDay });
    keep();
  };

  return (
    <FilterPage title="Date" onClear={clear} isDisabled={!isComplete} onAction={save}>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <Calendar
          chosenDays={isComplete ? daysBetween(startDay, endDay) : [startDay]}
          chosenColor={COLOR_BLACK_800}
          onDayPress={(day) => setRange(withDay(day, range))}
        />
        <View style={[styles.boxes, !isComplete && styles.dimmed]}>
          <Box label="START DATE:" day={startDay} />
          <Box label="END DATE:" day={endDay} />
        </View>
      </ScrollView>
    </FilterPage>
  );
}

const Box = ({ label, day }: { label: string; day: string }) => (
  <View style={styles.box}>
    <Text size="caption" style={styles.label}>
      {label}
    </Text>
    <Text size="large">{day ? formatDay(day, 'MM/dd/yy') : 'No date'}</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 16 },
  boxes: { flexDirection: 'row', gap: 12, marginTop: 12 },
  dimmed: { opacity: 0.2 },
  box: {
    flex: 1,
    gap: 4,
    padding: 12,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    borderRadius: RADIUS.medium,
  },
  label: { color: COLOR_BLACK_500 },
});
