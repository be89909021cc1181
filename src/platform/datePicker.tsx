import { lazy, Suspense } from 'react';
import { View } from 'react-native';

export type DatePickerMode = 'date' | 'time' | 'datetime';
export type DateBounds = {
  minimumDate?: Date;
  maximumDate?: Date;
  /** The steps in which a time can be chosen. */
  minuteInterval?: 15;
};
export type DatePickerProps = DateBounds & {
  value: Date;
  mode: DatePickerMode;
  /** Nothing while what is entered is no allowed date. */
  onChange: (date: Date | null) => void;
};

const WHEEL_HEIGHT = 216;
const Wheel = lazy(() => import('@react-native-community/datetimepicker'));

/** The spinning wheel of an iPhone. */
export const DatePicker = ({ mode, onChange, ...rest }: DatePickerProps) => (
  <Suspense fallback={<View style={{ height: WHEEL_HEIGHT }} />}>
    <Wheel
      {...rest}
      testID="DatePicker"
      mode={mode}
      display="spinner"
      locale="en-US"
      // The wheel lies on a white card, also on a phone in dark mode.
      themeVariant="light"
      onValueChange={(_, date) => onChange(date)}
      style={{ height: WHEEL_HEIGHT, alignSelf: 'stretch' }}
    />
  </Suspense>
);

/**
 * Asks in Android's own dialogs, which know either a date or a time: both are asked one after the
 * other. Answers with nothing when one of them is dismissed.
 */
export async function askForDate(
  mode: DatePickerMode,
  initialDate: Date,
  bounds: DateBounds,
): Promise<Date | null> {
  if (mode !== 'datetime') return openDialog(mode, initialDate, bounds);

  const day = await openDialog('date', initialDate, bounds);
  if (!day) return null;
  day.setHours(initialDate.getHours(), initialDate.getMinutes());

  const time = await openDialog('time', day, bounds);
  if (!time) return null;
  day.setHours(time.getHours(), time.getMinutes());
  return day;
}

/** Takes away an open dialog when the screen that asked has gone. */
export async function dismissDateDialogs() {
  const { DateTimePickerAndroid } = await import('@react-native-community/datetimepicker');
  await Promise.all([DateTimePickerAndroid.dismiss('date'), DateTimePickerAndroid.dismiss('time')]);
}

async function openDialog(mode: 'date' | 'time', value: Date, bounds: DateBounds) {
  const { DateTimePickerAndroid } = await import('@react-native-community/datetimepicker');
  return new Promise<Date | null>((resolve) =>
    DateTimePickerAndroid.open({
      ...bounds,
      mode,
      value,
      display: 'spinner',
      onValueChange: (_, date) => resolve(new Date(date)),
      onDismiss: () => resolve(null),
      onError: () => resolve(null),
    }),
  );
}
