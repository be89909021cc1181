/*
 * Holds a world's planned events in memory and works out from their sign-ups what people read:
 * seats taken, free spots, who comes and who has checked in. The list is taken from events() once,
 * and the returned functions share it and change its records in place, so a join, refund or
 * removal shows in the next read. A removed sign-up stays on its event with isRemoved set, and
 * comingTo leaves it out. Callers look an event up by id first and hand that record to the other
 * functions.
 */
import { at } from '../clock.ts';
import type { DemoAccount } from '../data/accounts.ts';
import { events, type DemoEvent, type DemoSignUp } from '../data/reservations-events-events.ts';
import { refuse } from '../server.ts';
import type { World } from '../world.ts';

/** How many seats a sign-up takes. */
const seatsOf = ({ guests, householdMembers }: DemoSignUp) =>
  1 + guests.filter((one) => !one.isRemoved).length + householdMembers.length;
const isThere = ({ isRemoved }: { isRemoved?: boolean }) => !isRemoved;

/** The events and who comes. What people read of them follows from the sign-ups. */
export function createEvents(world: World) {
  const planned = events();

  // An unknown client gives three undefined fields instead of an error, so one missing account
  // doesn't break a whole list.
  const nameOf = (clientId: number) => {
    const { firstName, lastName, avatar } =
      world.accounts.find(({ record }) => record.id === clientId) ?? {};
    return { firstName, lastName, avatar };
  };
  const comingTo = ({ signUps }: DemoEvent) => signUps.filter(isThere);
  // A resident with two guests, one of them removed, and one household member takes 1 + 1 + 1 = 3
  // seats.
  const takenOf = (event: DemoEvent) =>
    comingTo(event).reduce((sum, signUp) => sum + seatsOf(signUp), 0);

  /** The record as a person gets it; without one, as a passer-by does. */
  function filled(event: DemoEvent, person?: DemoAccount) {
    // The raw sign-ups, with what was paid, stay out of the answer.
    const { signUps: _, isAlwaysRunning, ...fields } = event;
    const coming = comingTo(event);
    const guests = coming.flatMap(({ clientId, guests }) =>
      guests
        .filter((guest) => isThere(guest) && guest.firstName)
        .map((guest) => ({ ...guest, clientId })),
    );
    const guestCount = coming.flatMap((one) => one.guests.filter(isThere)).length;
    const building = world.buildings.find(({ id }) => id === event.buildingId);
    // With a capacity of 10 and one resident who brings two guests and one household member, taken
    // is 4, guestCount is 2 and freeSpots is 10 - 4 + 2 = 8. The Trainer's buildingId must come
    // after the spread fields, as it replaces the plain number with an object.
    return {
      ...fields,
      ...(isAlwaysRunning && { date: Date.parse(at('0:00')) }),
      taken: takenOf(event),
      // Guests aren't among those whose seats are taken off: they are counted for themselves.
      freeSpots: event.capacity - takenOf(event) + guestCount,
      guestCount,
      clients: coming.map(({ clientId, participation }) => ({
        id: clientId,
        user: nameOf(clientId),
        participation,
      })),
      guests,
      signed: coming.some(({ clientId }) => clientId === person?.record.id),
      ...(person?.role === 'Trainer' && { buildingId: { id: building?.id, name: building?.name } }),
    };
  }

  /** Everybody who has ever joined, as managers see them. */
  function attendeesOf(event: DemoEvent, search: string) {
    const people = comingTo(event).flatMap((one) => [one, ...one.guests.filter(isThere)]);
    return {
      attendees: event.signUps
        .map(({ clientId, guests, participation, isRemoved }) => ({
          id: clientId,
          user: nameOf(clientId),
          participation,
          isRemoved,
          guests,
        }))
        .filter(({ user: { firstName, lastName } }) =>
          `${firstName} ${lastName}`.toLowerCase().includes(search.trim().toLowerCase()),
        ),
      taken: takenOf(event),
      checkedIn: people.filter(({ participation }) => participation).length,
    };
  }

  function find(id: string) {
    // Text that is no number becomes NaN, which equals no id, so it ends in the same 404.
    const event = planned.find((one) => one.id === Number(id));
    if (!event) throw refuse(404, 'This event does not exist any more.');
    return event;
  }

  // All checks come before the change. The array is replaced, not pushed to, so a caller who kept
  // the earlier one can put it back.
  const join = (event: DemoEvent, signUp: DemoSignUp) => {
    if (event.canceled) throw refuse(409, 'This event was canceled.');
    if (comingTo(event).some(({ clientId }) => clientId === signUp.clientId))
      throw refuse(409, 'You are signed up already.');
    if (seatsOf(signUp) > event.capacity - takenOf(event))
      throw refuse(409, 'There are not enough free seats at this event.');
    // Whoever was removed may come back.
    event.signUps = [
      ...event.signUps.filter(({ clientId }) => clientId !== signUp.clientId),
      signUp,
    ];
  };

  /** Gives back what somebody has paid, with a receipt. */
  const refund = (event: DemoEvent, signUp: DemoSignUp, cents = signUp.paidCents ?? 0) => {
    const person = world.accounts.find(({ record }) => record.id === signUp.clientId);
    // Never more than is still paid: of 3000 cents, two refunds of 2000 give back 2000 and then
    // 1000, and a third does nothing.
    const back = Math.min(cents, signUp.paidCents ?? 0);
    if (!person || back === 0) return;
    signUp.paidCents = (signUp.paidCents ?? 0) - back;
    world.payments.refund(person, back, event.name);
  };

  const remove = (event: DemoEvent) => void planned.splice(planned.indexOf(event), 1);

  return { planned, filled, attendeesOf, find, comingTo, join, refund, remove };
}
