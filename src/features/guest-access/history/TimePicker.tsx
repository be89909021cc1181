import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { DropdownInput } from '@/components/pickers/DropdownInput';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';

type Choice = {
  /** "09:15" */
  initialTime: string;
  onConfirm: (time: string) => void;
  onCancel: () => void;
};

/** Asks for a time of the day, by quarters of an hour. */
export const TimePicker = ({ isVisible, ...choice }: Choice & { isVisible: boolean }) => (
  <Modal
    isVisible={isVisible}
    isDocked
    swipeDirection={null}
    onBackdropPress={choice.onCancel}
    accessibilityLabel="Select Time"
    contentContainerStyle={styles.sheet}
  >
    <Pickers {...choice} />
  </Modal>
);

const two = (number: number) => String(number).padStart(2, '0');
const itemsOf = (texts: string[]) => texts.map((text) => ({ value: text, label: text }));
const HOURS = itemsOf(Array.from({ length: 24 }, (_, hour) => two(hour)));
const QUARTERS = ['00', '15', '30', '45'];

/** They begin anew with each opening. */
function Pickers({ initialTime, onConfirm, onCancel }: Choice) {
  const [initialHour, initialMinute] = initialTime.split(':');
  const [hour, setHour] = useState(initialHour);
  const [minute, setMinute] = useState(initialMinute);
  // The present minute stays as it is until another one is chosen.
  const minutes = itemsOf([...new Set([...QUARTERS, initialMinute])].sort());

  return (
    <>
      <Text size="heading" accessibilityRole="header">
        Select Time
      </Text>
      <View style={styles.row}>
        <View style={styles.picker}>
          <DropdownInput
            label="Hour"
            data={HOURS}
            value={hour}
            onChange={({ value }) => setHour(value)}
          />
        </View>
        <Text size="heading" style={styles.colon}>
          :
        </Text>
        <View style={styles.picker}>
          <DropdownInput
            label="Minute"
            data={minutes}
            value={minute}
            onChange={({ value }) => setMinute(value)}
          />
        </View>
      </View>
      <View style={styles.row}>
        <Button transparent size="medium" onPress={onCancel} style={styles.picker}>
          Cancel
        </Button>
        <Button size="medium" onPress={() => onConfirm(`${hour}:${minute}`)} style={styles.picker}>
          Confirm
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: SPACE.large, padding: SPACE.large },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACE.medium },
  picker: { flex: 1 },
  colon: { paddingBottom: SPACE.small },
});
