import { format } from 'date-fns/format';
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
import { useNow } from '@/core/time/clock';
import { answeredWith, type AnswerValue, type BookingValues } from '../../data/answers';
import type { ServiceAnswer, ServiceQuestion } from '../../records';

type Props = {
  answer: ServiceAnswer;
  question: ServiceQuestion;
  values: BookingValues;
  onInputChange: (question: ServiceQuestion, answer: ServiceAnswer, value: AnswerValue) => void;
};

const QUARTER = 15 * 60_000;

/** A day and a time to come, in quarters of an hour. */
export function AnswerTimePicker({ answer, question, values, onInputChange }: Props) {
  const recorded = answeredWith(values[question.customId], answer);
  const earliest = new Date(Math.ceil(useNow() / QUARTER) * QUARTER);
  const [isOpen, setIsOpen] = useState(false);
  const moment = typeof recorded === 'string' ? new Date(recorded) : earliest;

  const record = (date: Date) => {
    const minute = new Date(date);
    minute.setSeconds(0, 0);
    onInputChange(question, answer, minute.toISOString());
  };

  const picker = { mode: 'datetime', minimumDate: earliest, minuteInterval: 15 } as const;
  return (
    <>
      <Touchable
        accessibilityLabel={`Select Date & Time: ${recorded ? format(moment, 'PPp') : 'not chosen yet'}`}
        onPress={() => setIsOpen(true)}
        style={[styles.box, recorded !== undefined && styles.chosen]}
      >
        <Text style={styles.label}>Select Date & Time</Text>
        <Text style={!recorded && styles.proposal}>{format(moment, 'PPp')}</Text>
      </Touchable>
      <DateSelectionModal
        {...picker}
        isVisible={isOpen}
        initialDate={moment}
        onConfirm={(date) => {
          setIsOpen(false);
          record(date);
        }}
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
  proposal: { color: INPUT_PLACEHOLDER_COLOR },
});
