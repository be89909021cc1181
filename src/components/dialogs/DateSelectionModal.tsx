import { isSameMinute } from 'date-fns/isSameMinute';
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { showMessage } from '@/core/flashMessage';
import {
  askForDate,
  DatePicker,
  dismissDateDialogs,
  type DateBounds,
  type DatePickerMode,
} from '@/platform/datePicker';
import { Button } from '../Button';
import { Text } from '../Text';
import { Modal } from './Modal';

type Props = DateBounds & {
  isVisible: boolean;
  mode: DatePickerMode;
  /** What it is for, where a page asks for several. Android's own dialogs have no room for it. */
  title?: string;
  /** Where the choice starts; the present moment when there is none. */
  initialDate?: Date;
  /** The caller hides the picker in both. */
  onConfirm: (date: Date) => void;
  onCancel: () => void;
};

/** Asks for a date, a time or both. */
export const DateSelectionModal = ({ title, ...props }: Props) =>
  Platform.OS === 'android' ? (
    <SystemDialogs {...props} />
  ) : (
    <PickerCard {...props} title={title} />
  );

type DialogProps = Omit<Props, 'title'>;

function SystemDialogs({
  isVisible,
  mode,
  initialDate,
  onConfirm,
  onCancel,
  ...bounds
}: DialogProps) {
  const ask = useEffectEvent(() =>
    askForDate(mode, within(bounds, initialDate ?? new Date()), bounds),
  );
  const report = useEffectEvent((date: Date | null) => {
    if (!date) return onCancel();
    const allowed = within(bounds, date);
    if (mode === 'date' || isSameMinute(allowed, date)) return onConfirm(allowed);
    // Android's time dialog knows no bounds, and nobody wants another time than the chosen one.
    showMessage({
      type: 'warning',
      message: 'This time can’t be chosen. Please take another one.',
    });
    onCancel();
  });

  useEffect(() => {
    if (!isVisible) return;
    let isWanted = true;
    void ask().then((date) => isWanted && report(date));
    return () => {
      isWanted = false;
      void dismissDateDialogs();
    };
  }, [isVisible]);

  return null;
}

const PickerCard = ({ isVisible, title, ...choice }: Props) => (
  <Modal
    isVisible={isVisible}
    swipeDirection={null}
    accessibilityLabel={title ?? 'Choose a date'}
    contentContainerStyle={styles.card}
  >
    {title && (
      <Text size="heading" accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    )}
    {/* A new initial date starts the choice anew; the same minute of it doesn't. */}
    <Choice key={Math.floor(Number(choice.initialDate ?? 0) / 60_000)} {...choice} />
  </Modal>
);

function Choice({
  mode,
  initialDate,
  onConfirm,
  onCancel,
  ...bounds
}: Omit<DialogProps, 'isVisible'>) {
  const [start] = useState(() => within(bounds, initialDate ?? new Date()));
  const [date, setDate] = useState<Date | null>(start);

  return (
    <>
      <DatePicker {...bounds} mode={mode} value={date ?? start} onChange={setDate} />
      <View style={styles.buttons}>
        <Button transparent size="medium" onPress={onCancel} style={styles.cancel}>
          Cancel
        </Button>
        <Button
          size="medium"
          disabled={!date}
          onPress={() => date && onConfirm(date)}
          style={styles.ok}
        >
          OK
        </Button>
      </View>
    </>
  );
}

/** The wheel shows the nearest date that is allowed, and that is the one to confirm. */
function within({ minimumDate, maximumDate }: DateBounds, date: Date) {
  if (minimumDate && date < minimumDate) return minimumDate;
  return maximumDate && date > maximumDate ? maximumDate : date;
}

const styles = StyleSheet.create({
  card: { marginHorizontal: '2%', alignItems: 'center' },
  title: { marginBottom: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 40, marginTop: 16 },
  cancel: { paddingHorizontal: 8 },
  ok: { width: 80 },
});
