import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/Badge';
import { Button } from '@/components/Button';
import { LeaveQuestion } from '@/components/dialogs/LeaveQuestion';
import { EmptyNote } from '@/components/EmptyNote';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { LongList } from '@/components/lists/LongList';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_300,
  ROW_LINE,
  SPACE,
} from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import type { ScreenProps } from '@/core/navigation';
import { isInDoubt, unlessDone } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { removeClient, removeGuest } from '../api/events';
import { getModalDate, getShortHours } from '../data/eventTimes';
import { useEvent } from '../data/loadEvent';
import type { EventRecord } from '../records';
import { CheckInCard } from './CheckInCard';
import { DeleteUserModal } from './DeleteUserModal';
import { hasComeMeanwhile, partiesOf, peopleOf, type CheckInPerson } from './parties';
import { useAttendance } from './useAttendance';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    CheckIn: { event: EventRecord };
  }
}

const DELETED = 'User deleted successfully';

/** A trainer ticks off who has come. */
export function CheckIn({ route }: ScreenProps<'CheckIn'>) {
  const { id } = route.params.event;
  const { event = route.params.event, refresh, isRefreshing } = useEvent(id);
  const [keys, setKeys] = useState<string[]>([]);
  const [target, setTarget] = useState<CheckInPerson>();

  // A colleague may have checked them in or removed them meanwhile.
  const open = peopleOf(event).filter(({ isCheckedIn }) => !isCheckedIn);
  const selected = keys.flatMap((key) => open.filter((person) => person.key === key));
  const toggle = ({ key }: CheckInPerson) =>
    setKeys(keys.includes(key) ? keys.filter((one) => one !== key) : [...keys, key]);

  const { confirmation, askWhoIsThere } = useAttendance(id, selected);
  /** By now the dialog may ask about somebody else. */
  const stopAsking = ({ key }: CheckInPerson) =>
    setTarget((now) => (now?.key === key ? undefined : now));
  const removal = useSubmit(
    async (person: CheckInPerson) => {
      const now = (await askWhoIsThere()).find(({ key }) => key === person.key);
      if (now?.isCheckedIn) {
        stopAsking(person);
        throw new Error(hasComeMeanwhile(person));
      }
      // Whether somebody gets their money back isn't the trainer's decision.
      const request = (person.isGuest ? removeGuest : removeClient)(id, person.id, null);
      await request
        .catch(
          unlessDone(async () => (await askWhoIsThere()).every(({ key }) => key !== person.key)),
        )
        .catch((failure) => {
          // The list behind the dialog will tell.
          if (isInDoubt(failure)) stopAsking(person);
          throw failure;
        });
      setKeys((now) => now.filter((key) => key !== person.key));
      stopAsking(person);
      if (!person.isGuest) showMessage({ type: 'success', message: DELETED });
    },
    { done: DELETED },
  );

  const renderPerson = (person: CheckInPerson) => (
    <CheckInCard
      key={person.key}
      person={person}
      isSelected={keys.includes(person.key)}
      onPress={() => toggle(person)}
      onDelete={() => setTarget(person)}
    />
  );
  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <Text size="heading" accessibilityRole="header" style={styles.name}>
          {event.name}
        </Text>
        <Text>{`${getShortHours(event.date, event.duration)} | ${getModalDate(event.date)}`}</Text>
        {event.canceled && (
          <Badge color="red" style={styles.canceled}>
            Canceled
          </Badge>
        )}
      </View>
      <LongList
        testID="checkInList"
        style={styles.list}
        data={partiesOf(event)}
        // Somebody at the door may have signed up just now.
        onRefresh={refresh}
        refreshing={isRefreshing}
        keyExtractor={({ resident }) => resident.key}
        renderItem={({ item: { resident, guests } }) => (
          <View style={styles.party}>
            {renderPerson(resident)}
            {guests.length > 0 && (
              <Text size="caption" style={styles.label}>
                With guest
              </Text>
            )}
            {guests.map(renderPerson)}
          </View>
        )}
        ListEmptyComponent={<EmptyNote title="Nobody has signed up yet" />}
      />
      <ScrollViewFooter>
        <Button
          testID="checkInButton"
          size="large"
          disabled={selected.length === 0}
          loading={confirmation.isSubmitting}
          onPress={confirmation.submit}
        >
          Confirm Attendance
        </Button>
      </ScrollViewFooter>
      {/* Whoever is only ticked looks as if they were checked in already. */}
      <LeaveQuestion isUnsaved={selected.length > 0} isSending={confirmation.isSubmitting} />
      <DeleteUserModal
        person={target}
        isBusy={removal.isSubmitting}
        onClose={() => setTarget(undefined)}
        onConfirm={removal.submit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  head: { gap: SPACE.tiny, padding: SPACE.large, backgroundColor: COLOR_GREY_300 },
  name: { fontWeight: '600' },
  canceled: { paddingHorizontal: SPACE.small },
  list: { flex: 1 },
  party: { paddingVertical: SPACE.tiny, ...ROW_LINE },
  label: { marginLeft: 48, color: COLOR_BLACK_500 },
});
