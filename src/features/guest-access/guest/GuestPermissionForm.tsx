import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { chosenState } from '@/components/chosenState';
import { DateSelectionModal } from '@/components/dialogs/DateSelectionModal';
import { GuestContentContainer } from '@/components/forms/GuestContentContainer';
import { ProfileItem } from '@/components/forms/ProfileItem';
import { Text } from '@/components/Text';
import { useZone } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { errorsOf } from '@/core/forms/useForm';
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
  const [window, setWindow] = useState(opened);
  const change = (changes: Partial<typeof window>) =>
    setWindow((before) => ({ ...before, ...changes }));
  const { choose, picker } = useTimeChoice(window, zone, change);

  const errors = errorsOf(guestValidation, { ...guest, ...window });
  const isValid = !Object.keys(window).some((field) => field in errors);

  const toggleDay = (day: number) =>
    change({
      periodicity: window.periodicity.includes(day)
        ? window.periodicity.filter((one) => one !== day)
        : [...window.periodicity, day],
    });

  const finish = () => {
    const problem = problemOf(window, zone);
    if (problem) return showMessage({ type: 'warning', message: problem });
    onGoBack?.(window);
    goBack();
  };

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
      footer={
        <Button size="large" disabled={isSame(window, opened) || !isValid} onPress={finish}>
          Done
        </Button>
      }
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
