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

/** Another desk may have let them in since the list was loaded. */
const look = (eventId: number, person: DoorPerson) =>
  endsWithin(LOOK_LIMIT, isThere(eventId, person));
const refuse = (person: DoorPerson) => {
  outdated('events/attendees');
  throw new Error(hasComeMeanwhile(person));
};

/** Nothing else is done with somebody meanwhile; the next one in the queue needn't wait for it. */
const aboutOf = (eventId: number, { key }: DoorPerson) => `event ${eventId}: ${key}`;

/** Checks one of them in. */
export function useArrival(eventId: number, person: DoorPerson, onArrived: (key: string) => void) {
  /** It stays to be read, whoever is checked in next. */
  const [problem, setProblem] = useState('');
  const { submit, isSubmitting } = useSubmit(
    async () => {
      const { key, id, isGuest } = person;
      setProblem('');
      try {
        // Nobody waits outside because a look has failed.
        if (await look(eventId, person).catch(() => false)) refuse(person);
        const request = checkIn(isGuest ? [] : [id], isGuest ? [id] : [], eventId);
        await request.catch(unlessDone(() => isThere(eventId, person)));
        onArrived(key);
      } catch (failure) {
        setProblem(failureText(failure));
        throw failure;
      }
    },
    { done: NOTIFICATIONS.CHECK_IN, about: aboutOf(eventId, person) },
  );
  return { checkIn: submit, isBusy: isSubmitting, problem };
}

/** Takes people off the list, after a question. */
export function useRemoval(eventId: number) {
  const [attendee, setAttendee] = useState<DoorPerson>();
  const [isAsking, setIsAsking] = useState(false);

  const { submit, isSubmitting } = useSubmit(
    async (refund: Refund) => {
      if (!attendee) return;
      const { id, isGuest } = attendee;
      const who = isGuest ? 'guest' : 'user';
      try {
        if (await look(eventId, attendee)) refuse(attendee);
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
        setIsAsking(false);
      }
    },
    { about: attendee && aboutOf(eventId, attendee) },
  );

  return {
    ask(person: DoorPerson) {
      setAttendee(person);
      setIsAsking(true);
    },
    dialog: {
      isVisible: isAsking,
      isBusy: isSubmitting,
      attendee,
      onConfirm: submit,
      onClose: () => setIsAsking(false),
    },
  };
}
