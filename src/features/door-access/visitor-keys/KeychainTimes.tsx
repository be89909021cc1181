import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { DateSelectionModal } from '@/components/dialogs/DateSelectionModal';
import { FormPart } from '@/components/forms/FormPart';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_200,
  COLOR_PRIMARY,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { Form } from '@/core/forms/useForm';
import { boundsOf, clockIn, WEEKDAYS, type KeychainValues, type Moment } from './keychainForm';
import { MomentField } from './MomentField';
import { toggled } from './toggled';

const modeOf = (moment: Moment) => (moment.endsWith('Date') ? 'date' : 'time');

/** When the new key opens doors; what is asked depends on its preset. */
export function KeychainTimes({ form, zone }: { form: Form<KeychainValues>; zone: string }) {
  const { values } = form;
  const [asked, setAsked] = useState<Moment>('startDate');
  const [isAsking, setIsAsking] = useState(false);
  const [now, setNow] = useState<Date>();

  // Android's clock knows no bounds, and a time beyond them would come back as another one. The form
  // says what is wrong with it.
  const hasBounds = Platform.OS !== 'android' || modeOf(asked) === 'date';

  const field = (moment: Moment, label: string) => (
    <MomentField
      label={label}
      mode={modeOf(moment)}
      value={values[moment]}
      onPress={() => {
        setAsked(moment);
        setNow(clockIn(zone));
        setIsAsking(true);
      }}
    />
  );

  return (
    <>
      {values.preset === 'custom' && (
        <>
          <Title text="Start Date & Time" />
          <View style={styles.row}>
            {field('startDate', 'Start date')}
            {field('startTime', 'Start time')}
          </View>
          <Title text="End Date & Time" />
          <FormPart form={form} name="endTime">
            <View style={styles.row}>
              {field('endDate', 'End date')}
              {field('endTime', 'End time')}
            </View>
          </FormPart>
        </>
      )}
      {values.preset === 'recurring' && (
        <>
          <Title text="Becomes Active On" />
          <Weekdays
            chosen={values.weekdays}
            onChange={(weekdays) => form.setFieldValue('weekdays', weekdays)}
          />
          <View style={styles.row}>
            <Title text="Time Active Start" />
            <Title text="Time Active End" />
          </View>
          <FormPart form={form} name="endTime">
            <View style={styles.row}>
              {field('startTime', 'Time active start')}
              {field('endTime', 'Time active end')}
            </View>
          </FormPart>
        </>
      )}
      {values.preset !== 'custom' && (
        <>
          <Title text="Expires" />
          <View style={styles.row}>{field('endDate', 'Expires')}</View>
        </>
      )}
      {values.preset === 'one_time' && (
        <Text style={styles.note}>
          The key will expire once used one time. If not used by 11:59PM of the selected date and
          time zone, it will also expire.
        </Text>
      )}
      <DateSelectionModal
        isVisible={isAsking}
        mode={modeOf(asked)}
        {...(hasBounds && boundsOf(asked, values, zone))}
        initialDate={now}
        onCancel={() => setIsAsking(false)}
        onConfirm={(date) => {
          setIsAsking(false);
          form.setFieldValue(asked, date);
        }}
      />
    </>
  );
}

export const Title = ({ text }: { text: string }) => (
  <Text size="large" style={styles.title}>
    {text}
  </Text>
);

type WeekdaysProps = { chosen: string[]; onChange: (days: string[]) => void };

const Weekdays = ({ chosen, onChange }: WeekdaysProps) => (
  <View style={[styles.row, styles.days]}>
    {WEEKDAYS.map((day) => {
      const isChosen = chosen.includes(day);
      return (
        <Touchable
          key={day}
          accessibilityRole="checkbox"
          accessibilityLabel={day}
          aria-checked={isChosen}
          onPress={() => onChange(toggled(chosen, day))}
          style={[styles.day, isChosen && styles.chosenDay]}
        >
          <Text style={isChosen && styles.chosenText}>{day}</Text>
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.medium },
  title: { flex: 1, marginTop: SPACE.medium, marginBottom: SPACE.small, fontWeight: '600' },
  note: { marginTop: SPACE.medium, color: COLOR_BLACK_500 },
  days: { gap: SPACE.tiny },
  day: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_GREY_200,
  },
  chosenDay: { backgroundColor: COLOR_PRIMARY },
  chosenText: { color: COLOR_BASE_WHITE },
});
