import { nameOf } from '@/core/utils/text';
import type { EventRecord } from '../records';

/** Somebody at the door. A resident and a guest may have the same number, so the key tells them apart. */
export type CheckInPerson = {
  key: string;
  id: number;
  isGuest: boolean;
  name: string;
  avatar?: string | null;
  isCheckedIn: boolean;
  /** A resident who leaves takes their guests along. */
  hasGuests?: boolean;
};

export const peopleOf = (event: EventRecord) =>
  partiesOf(event).flatMap(({ resident, guests }) => [resident, ...guests]);

/** The residents who come to an event, each with whom they bring. */
export const partiesOf = ({ clients, guests }: EventRecord) =>
  clients.map(({ id, user, participation }) => ({
    resident: {
      key: `client-${id}`,
      id,
      isGuest: false,
      name: nameOf(user) || '-',
      avatar: user?.avatar,
      isCheckedIn: Boolean(participation),
      hasGuests: guests.some(({ clientId }) => clientId === id),
    } satisfies CheckInPerson,
    guests: guests
      .filter(({ clientId }) => clientId === id)
      .map((guest, index): CheckInPerson => ({
        key: `guest-${guest.id ?? `${index}-of-${id}`}`,
        id: guest.id,
        isGuest: true,
        name: nameOf(guest) || '-',
        isCheckedIn: Boolean(guest.participation),
      })),
  }));

/** Another desk was faster. Whoever is there stays on the list, and gets no money back. */
export const hasComeMeanwhile = ({ name }: { name: string }) =>
  `${name} has been checked in meanwhile.`;
