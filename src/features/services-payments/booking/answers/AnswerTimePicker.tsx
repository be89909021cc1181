import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DateSelectionModal } from '@/components/dialogs/DateSelectionModal';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_GREY_800,
  COLOR_PRIMARY,
  COLOR_SUPER_LIGHT_PRIMARY,
  INPUT_PLACEHOLDER_COLOR,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useZone } from '@/core/building/state';
import { useNow } from '@/core/time/clock';
import { formatInZone, fromZone, toZone } from '@/core/time/zones';
import { answeredWith, type AnswerValue, type BookingValues } from '../../data/answers';
import type { ServiceAnswer, ServiceQuestion } from '../../records';

type Props = {
  answer: ServiceAnswer;
  question: ServiceQuestion;
  values: BookingValues;
  onInputChange: (question: ServiceQuestion, answer: ServiceAnswer, value: AnswerValue) => void;
};

const QUARTER = 15 * 60_000;

/** A day and a time to come, in quarters of an hour, by the clock of the building. */
export function AnswerTimePicker({ answer, question, values, onInputChange }: Props) {
  const recorded = answeredWith(values[question.customId], answer);
  const moment = typeof recorded === 'string' ? recorded : undefined;
  const zone = useZone();
  const earliest = Math.ceil(useNow() / QUARTER) * QUARTER;
  const [isOpen, setIsOpen] = useState(false);
  /** Kept while the picker is open: a new one would start the choice anew. */
  const [start, setStart] = useState<Date>();
  const text = moment ? formatInZone(moment, 'PPp', zone) : 'Not chosen yet';

  const open = () => {
    setStart(toZone(moment ?? earliest, zone));
    setIsOpen(true);
  };
  const record = (date: Date) => {
    setIsOpen(false);
    const minute = fromZone(date, zone);
    minute.setSeconds(0, 0);
    onInputChange(question, answer, minute.toISOString());
  };

  return (
    <>
      <Touchable
        accessibilityLabel={`Select Date & Time: ${text}`}
        onPress={open}
        style={[styles.box, moment !== undefined && styles.chosen]}
      >
        <Text style={styles.label}>Select Date & Time</Text>
        <Text style={!moment && styles.missing}>{text}</Text>
      </Touchable>
      <DateSelectionModal
        mode="datetime"
        minimumDate={toZone(earliest, zone)}
        minuteInterval={15}
        isVisible={isOpen}
        initialDate={start}
        onConfirm={record}
        onCancel={() => setIsOpen(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 4,
    padding: 12,
    borderWidth: 1,
    borderColor: COLOR_GREY_800,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  // As a chosen button.
  chosen: { borderColor: COLOR_PRIMARY, backgroundColor: COLOR_SUPER_LIGHT_PRIMARY },
  label: { fontWeight: 'bold' },
  missing: { color: INPUT_PLACEHOLDER_COLOR },
});
