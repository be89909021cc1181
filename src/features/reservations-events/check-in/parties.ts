import type { EventRecord } from '../records';

/** Somebody at the door. A resident and a guest may have the same number, so the key tells them apart. */
export type CheckInPerson = {
  key: string;
  id: number;
  isGuest: boolean;
  firstName: string;
  lastName: string;
  avatar?: string | null;
  isCheckedIn: boolean;
};

/** The residents who come to an event, each with whom they bring. */
export const partiesOf = ({ clients = [], guests = [] }: EventRecord) =>
  clients.map(({ id, user, participation }) => ({
    resident: {
      ...user,
      key: `client-${id}`,
      id,
      isGuest: false,
      isCheckedIn: Boolean(participation),
    } satisfies CheckInPerson,
    guests: guests
      .filter(({ clientId }) => clientId === id)
      .map((guest, index): CheckInPerson => ({
        ...guest,
        key: `guest-${guest.id ?? `${index}-of-${id}`}`,
        isGuest: true,
        isCheckedIn: Boolean(guest.participation),
      })),
  }));
