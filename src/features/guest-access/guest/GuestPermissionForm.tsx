import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { chosenState } from '@/components/chosenState';
import { DateSelectionModal } from '@/components/dialogs/DateSelectionModal';
import { GuestContentContainer } from '@/components/forms/GuestContentContainer';
import { ProfileItem } from '@/components/forms/ProfileItem';
import { SendButton } from '@/components/forms/SendButton';
import { Text } from '@/components/Text';
import { useZone } from '@/core/building/state';
import { useForm } from '@/core/forms/useForm';
import { DAYS_OF_WEEK } from '@/core/utils/constants';
import { isSame } from '@/core/utils/isSame';
import { capitalize } from '@/core/utils/text';
import { formatWindowTime, problemOf } from '../data/accessWindow';
import { accessWindowOf, guestValidation } from '../data/guestValues';
import type { GuestPermissionMode } from '../records';
import { MonthlyDay } from './MonthlyDay';
import type { StepProps } from './step';
import { useTimeChoice } from './useTimeChoice';

const MODES: GuestPermissionMode[] = ['daily', 'weekly', 'monthly', 'custom'];

/** When a guest may come in. */
export function GuestPermissionForm({ params: { guest, onGoBack }, goBack }: StepProps) {
  const zone = useZone();
  const opened = accessWindowOf(guest);
  const isChanged = (window: typeof opened) => !isSame(window, opened);
  const { startTime, endTime, periodicity, monthlyPermission } = guestValidation;
  const form = useForm({
    initialValues: opened,
    schema: { startTime, endTime, periodicity, monthlyPermission },
    canSend: ({ values, isValid }) => isValid && isChanged(values),
    isUnsaved: ({ values }) => isChanged(values),
    draft: null,
    onSubmit: async (chosen) => {
      const problem = problemOf(chosen, zone);
      if (problem) throw new Error(problem);
      onGoBack?.(chosen);
      goBack();
    },
  });
  const { values: window, setValues: change } = form;
  const { choose, picker } = useTimeChoice(window, zone, change);

  const toggleDay = (day: number) =>
    change({
      periodicity: window.periodicity.includes(day)
        ? window.periodicity.filter((one) => one !== day)
        : [...window.periodicity, day],
    });

  return (
    <GuestContentContainer
      content={
        <>
          <Text size="heading" accessibilityRole="header">
            Duration
          </Text>
          <View style={styles.choices}>
            {(guest.keyAccess ? MODES.slice(-1) : MODES).map((one) => (
              <Choice
                key={one}
                title={capitalize(one)}
                isChosen={one === window.mode}
                onPress={() => change({ mode: one, periodicity: [] })}
              />
            ))}
          </View>
          <ProfileItem
            name="Start time"
            value={formatWindowTime(window.startTime, window.mode, zone) || '-'}
            onPress={() => choose('startTime')}
          />
          <ProfileItem
            name="End time"
            value={formatWindowTime(window.endTime, window.mode, zone) || '-'}
            isDisabled={!window.startTime}
            onPress={() => choose('endTime')}
          />
          {window.mode === 'weekly' && (
            <>
              <Text size="heading" accessibilityRole="header" style={styles.title}>
                Select days
              </Text>
              <View style={styles.choices}>
                {DAYS_OF_WEEK.map((name, day) => (
                  <Choice
                    key={name}
                    title={name}
                    isWide
                    isChosen={window.periodicity.includes(day)}
                    onPress={() => toggleDay(day)}
                  />
                ))}
              </View>
            </>
          )}
          {window.mode === 'monthly' && (
            <MonthlyDay
              value={window.monthlyPermission}
              onChange={(monthlyPermission) => change({ monthlyPermission })}
            />
          )}
          <DateSelectionModal {...picker} />
        </>
      }
      footer={<SendButton form={form}>Done</SendButton>}
    />
  );
}

type ChoiceProps = { title: string; isChosen: boolean; isWide?: boolean; onPress: () => void };

const Choice = ({ title, isChosen, isWide = false, onPress }: ChoiceProps) => (
  <Button
    size="medium"
    bordered={!isChosen}
    {...chosenState(isChosen)}
    onPress={onPress}
    style={isWide ? styles.day : styles.mode}
  >
    {title}
  </Button>
);

const styles = StyleSheet.create({
  title: { marginTop: 24 },
  choices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: 8,
    marginVertical: 12,
  },
  mode: { flexGrow: 1, paddingHorizontal: 8 },
  day: { width: '48%' },
});
