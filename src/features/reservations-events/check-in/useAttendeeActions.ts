import { useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { outdated } from '@/core/requests/answers';
import { endsWithin } from '@/core/requests/endsWithin';
import { failureText, isInDoubt, unlessDone } from '@/core/requests/failures';
import { LOOK_LIMIT } from '@/core/requests/patience';
import { useSubmit } from '@/core/requests/useSubmit';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { checkIn, getEventsClients, removeClient, removeGuest, type Refund } from '../api/events';
import { hasComeMeanwhile } from './parties';

/** A resident or a single guest. The key tells them apart: they may have the same number. */
export type DoorPerson = {
  key: string;
  id: number;
  isGuest: boolean;
  name: string;
  /** A resident who leaves takes their guests along. */
  hasGuests?: boolean;
};

/** What the server says of somebody now. Whoever was removed before and came back stands there twice. */
async function entriesOf(eventId: number, { id, isGuest }: DoorPerson) {
  const { attendees } = (await getEventsClients(eventId, '')).data;
  const people = isGuest ? attendees.flatMap(({ guests }) => guests ?? []) : attendees;
  return people.filter((person) => person.id === id);
}

const isThere = async (eventId: number, person: DoorPerson) =>
  (await entriesOf(eventId, person)).some(
    ({ participation, isRemoved }) => participation && !isRemoved,
  );

/** Checks people in and takes them off the list, one at a time. */
export function useAttendeeActions(eventId: number) {
  const [busyKey, setBusyKey] = useState<string>();
  /** Who has been checked in here: the next load of the list may take a while. */
  const [arrived, setArrived] = useState<string[]>([]);
  const [attendee, setAttendee] = useState<DoorPerson>();
  const [isAsking, setIsAsking] = useState(false);

  /** Another desk may have let them in since the list was loaded. */
  const look = (person: DoorPerson) => endsWithin(LOOK_LIMIT, isThere(eventId, person));
  const refuse = (person: DoorPerson) => {
    outdated('events/attendees');
    throw new Error(hasComeMeanwhile(person));
  };

  const arrival = useSubmit(
    async (person: DoorPerson) => {
      const { key, id, isGuest } = person;
      setBusyKey(key);
      try {
        // Nobody waits outside because a look has failed.
        if (await look(person).catch(() => false)) refuse(person);
        const request = checkIn(isGuest ? [] : [id], isGuest ? [id] : [], eventId);
        await request.catch(unlessDone(() => isThere(eventId, person)));
        setArrived((keys) => [...keys, key]);
      } finally {
        setBusyKey(undefined);
      }
    },
    { done: NOTIFICATIONS.CHECK_IN },
  );

  const removal = useSubmit(async (refund: Refund) => {
    if (!attendee) return;
    const { key, id, isGuest } = attendee;
    const who = isGuest ? 'guest' : 'user';
    setBusyKey(key);
    try {
      if (await look(attendee)) refuse(attendee);
      const request = (isGuest ? removeGuest : removeClient)(eventId, id, refund);
      await request.catch(
        unlessDone(async () =>
          (await entriesOf(eventId, attendee)).every(({ isRemoved }) => isRemoved),
        ),
      );
      const message = `${isGuest ? 'Guest' : 'User'} deleted successfully`;
      showMessage({ type: 'success', message });
    } catch (failure) {
      // They may have been removed all the same.
      if (isInDoubt(failure)) throw failure;
      const message = `Failed to delete ${who}: ${failureText(failure, 'Unknown error')}`;
      showMessage({ type: 'danger', message });
    } finally {
      setBusyKey(undefined);
      setIsAsking(false);
    }
  });

  return {
    busyKey,
    arrived,
    checkIn: arrival.submit,
    askToRemove(person: DoorPerson) {
      setAttendee(person);
      setIsAsking(true);
    },
    removal: {
      isVisible: isAsking,
      isBusy: removal.isSubmitting,
      attendee,
      onConfirm: removal.submit,
      onClose: () => setIsAsking(false),
    },
  };
}
