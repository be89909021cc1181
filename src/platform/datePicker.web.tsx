import { format } from 'date-fns/format';
import { isSameDay } from 'date-fns/isSameDay';
import { isValid } from 'date-fns/isValid';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { COLOR_BLACK_800, COLOR_GREY_800, COLOR_RED_500, FONT } from '@/components/theme/tokens';
import type { DatePickerMode, DatePickerProps } from './datePicker';

export type { DateBounds, DatePickerMode, DatePickerProps } from './datePicker';

const KINDS = {
  date: { type: 'date', label: 'Date', pattern: 'yyyy-MM-dd' },
  time: { type: 'time', label: 'Time', pattern: 'HH:mm' },
  datetime: { type: 'datetime-local', label: 'Date and time', pattern: "yyyy-MM-dd'T'HH:mm" },
} as const;

/** The browser's own field: it brings a calendar for touch and mouse, and takes typed dates. */
export function DatePicker({
  value,
  mode,
  minimumDate,
  maximumDate,
  minuteInterval,
  onChange,
}: DatePickerProps) {
  const { type, label, pattern } = KINDS[mode];
  // What is typed stays, also while it is no whole date yet.
  const [text, setText] = useState(() => format(value, pattern));
  const [problem, setProblem] = useState('');

  // A time of day is limited on the day of the limit only.
  const limit = (date?: Date) =>
    date && (mode !== 'time' || isSameDay(date, value)) ? format(date, pattern) : undefined;

  return (
    <View style={styles.container}>
      <input
        data-testid="DatePicker"
        aria-label={label}
        aria-invalid={Boolean(problem)}
        type={type}
        value={text}
        min={limit(minimumDate)}
        max={limit(maximumDate)}
        step={minuteInterval && minuteInterval * 60}
        onChange={({ target }) => {
          setText(target.value);
          setProblem(target.validationMessage);
          const date = read(target.value, mode, value);
          onChange(target.validity.valid && isValid(date) ? date : null);
        }}
        style={fieldStyle}
      />
      <Text role="status" style={styles.problem}>
        {problem}
      </Text>
    </View>
  );
}

/** What the field doesn't ask for stays as it was. */
function read(text: string, mode: DatePickerMode, before: Date) {
  if (mode === 'date') return new Date(`${text}T${format(before, 'HH:mm')}`);
  if (mode === 'time') return new Date(`${format(before, 'yyyy-MM-dd')}T${text}`);
  return new Date(text);
}

/** Only phones have these dialogs. */
export const askForDate = async () => null;
export const dismissDateDialogs = async () => {};

const fieldStyle = {
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 48,
  padding: '0 8px',
  border: `1px solid ${COLOR_GREY_800}`,
  borderRadius: 4,
  background: 'none',
  color: COLOR_BLACK_800,
  font: `16px ${FONT.regular}, sans-serif`,
} as const;

const styles = StyleSheet.create({
  container: { alignSelf: 'stretch' },
  problem: {
    minHeight: 20,
    marginTop: 4,
    fontFamily: FONT.regular,
    fontSize: 14,
    color: COLOR_RED_500,
  },
});
