/*
 * Builds the sample events of the demo community, with the residents and guests who signed up for
 * them. `event`, `guest` and `joined` fill in defaults and let their `fields` argument override
 * them, so each entry in `events` states just what is special about it. Start times come from
 * `at`, which takes a time and a number of days, so the calendar moves along with the clock.
 * `events` builds its list anew on each call, but the small constants it draws on are the same
 * objects every time and should be treated as read-only.
 */
import type { EventRecord } from '../../src/features/reservations-events/records.ts';
import { at } from '../clock.ts';

export type DemoGuest = {
  /** Guests who are only counted have none, nor any name. */
  id?: number;
  firstName: string;
  lastName: string;
  email: string;
  phone: string;
  /**
   * Kept apart from the resident's own flag: in event 9 the guest Mia has `participation` while
   * the sign-up of 110 that brings her has not.
   */
  participation?: boolean;
  isRemoved?: boolean;
};

/** A resident who has joined, and whom they bring. */
export type DemoSignUp = {
  clientId: number;
  guests: DemoGuest[];
  householdMembers: number[];
  participation?: boolean;
  isRemoved?: boolean;
  /**
   * In cents, whereas an event's `cost` is in whole units. In event 4 resident 110 brings one
   * guest at a cost of 15, so two people make 3000.
   */
  paidCents?: number;
};

/** How the people of an event follow from its sign-ups: see the routes. */
export type DemoEvent = Omit<
  EventRecord,
  'taken' | 'freeSpots' | 'guestCount' | 'clients' | 'guests' | 'signed' | 'buildingId' | 'type'
> & {
  /**
   * Left out of `EventRecord` above and declared again here, because an event carries the whole
   * entry from `TYPES`, with name, icon and colour.
   */
  type: { name: string; icon?: string; color?: string };
  buildingId: number;
  signUps: DemoSignUp[];
  /** Goes on from midnight to midnight, whatever day it is. */
  isAlwaysRunning?: boolean;
};

/**
 * The keys are the values that `event` accepts as `type`, so a new kind must be added here first.
 * Events of one kind share the same object, and a change to it would show in all of them.
 */
const TYPES = {
  class: { name: 'Class', icon: 'meditate', color: '#9086FF' },
  event: { name: 'Event', icon: 'event', color: '#E3B65E' },
  reminder: { name: 'Reminder', icon: 'bell', color: '#89A7BD' },
};

/**
 * `event` sets this as `trainerId` on every class. Event 9 is no class and has to name it in its
 * own fields.
 */
const PRIYA = { id: 106, firstName: 'Priya', lastName: 'Raman' };

/**
 * Order matters in the result: defaults first, then the trainer, then `fields`, so a caller can
 * replace anything, even `id` or `trainerId`. For kinds other than class the condition is false,
 * and spreading false adds nothing. `duration` is in minutes, as `24 * 60` for the day-long open
 * house shows. `date` is in milliseconds since the epoch.
 */
const event = (
  id: number,
  type: keyof typeof TYPES,
  name: string,
  start: string,
  fields: Partial<DemoEvent> = {},
): DemoEvent => ({
  id,
  name,
  type: TYPES[type],
  date: Date.parse(start),
  duration: 60,
  cost: 0,
  capacity: 20,
  buildingId: 1,
  buildingInfo: { timezone: 'America/Chicago' },
  signUps: [],
  ...(type === 'class' && { trainerId: PRIYA }),
  ...fields,
});

const guest = (id: number, name: string, fields: Partial<DemoGuest> = {}): DemoGuest => {
  // Expects exactly two words. A third would be dropped, and with a single one `lastName` would be
  // undefined.
  const [firstName, lastName] = name.split(' ');
  // Built from the first name alone, so two guests with the same first name get the same address
  // unless `fields` sets another.
  const email = `${firstName.toLowerCase()}@example.com`;
  return {
    id,
    firstName,
    lastName,
    email,
    phone: `773555${String(id).padStart(4, '0')}`,
    ...fields,
  };
};
/**
 * Has no `id`, since such a guest is just counted. Event 2 lists this one object twice for a party
 * of two, so writing to one of them would change the other as well.
 */
export const UNNAMED: DemoGuest = { firstName: '', lastName: '', email: '', phone: '' };

/**
 * The two arrays are created on each call, so sign-ups don't share their lists of guests or
 * household members.
 */
const joined = (clientId: number, fields: Partial<DemoSignUp> = {}): DemoSignUp => ({
  clientId,
  guests: [],
  householdMembers: [],
  ...fields,
});
/**
 * The arrow function passes on the id alone. With `ids.map(joined)` the index would arrive as
 * `fields`.
 */
const neighbours = (...ids: number[]) => ids.map((id) => joined(id));

const yoga = { image: 'yoga.jpg', place: 'Roof terrace' };
/**
 * Used by event 5 and by all fifty entries of `spinClasses`.
 */
const spin = { image: 'gym.jpg', place: 'Fitness studio', duration: 45, capacity: 12 };

/** Twice a week for half a year: more than one page of the calendar. */
const spinClasses = () =>
  Array.from({ length: 50 }, (_, index) =>
    event(200 + index, 'class', 'Spin class', at('18:15', 11 + Math.floor(index * 3.5)), spin),
  );

/**
 * Events 50 and 51 use this zone twice, for `at` and for `buildingInfo`. The two must agree, or
 * 17:00 would be computed in one zone and shown in another.
 */
const ELSEWHERE = { timezone: 'America/Denver' };

/**
 * Ids must stay unique across the hand-written entries and the generated ones: the farmers'
 * markets take 30 to 36 and the spin classes 200 to 249. The spin classes start on day 11 and go
 * on in steps of three and four days, 11, 14, 18, 21, up to day 182, which keeps them on the same
 * two weekdays. Event 6 has eight sign-ups for a capacity of 8, and event 15 began 12 days ago and
 * lasts 21, so it is still running.
 */
export const events = (): DemoEvent[] => [
  event(1, 'class', 'Morning yoga', at('7:30'), {
    ...yoga,
    signUps: neighbours(110, 116, 117, 118),
  }),
  event(2, 'event', 'Courtyard market', at('17:00', 1), {
    image: 'market.jpg',
    place: 'Courtyard',
    duration: 180,
    capacity: 120,
    guestsAllowed: true,
    description:
      'Fruit, bread and flowers from the region.\n\nQuestions? Write to desk@larkspur.example or call (312) 555-0140.',
    file: 'terms-of-service.pdf',
    signUps: [joined(119, { guests: [UNNAMED, UNNAMED] }), ...neighbours(120, 121)],
  }),
  event(3, 'reminder', 'Windows are cleaned', at('9:00', 2), {
    duration: 240,
    description: 'Please close your windows and take everything off the sills.',
  }),
  event(4, 'event', 'Wine and cheese with the neighbors from both towers', at('19:00', 3), {
    image: 'terrace.jpg',
    place: 'Grill terrace',
    duration: 90,
    cost: 15,
    guestsAllowed: true,
    guestsAmount: 3,
    collectGuestsInfo: true,
    signUps: [
      joined(110, { guests: [guest(117, 'Clara Fischer')], paidCents: 3000 }),
      joined(122, { paidCents: 1500 }),
    ],
  }),
  event(5, 'class', 'Spin class', at('18:15', 4), { ...spin, signUps: neighbours(110, 123) }),
  event(6, 'event', 'Movie night', at('20:00', 6), {
    image: 'cinema.jpg',
    place: 'Screening room',
    duration: 130,
    capacity: 8,
    signUps: neighbours(110, 116, 117, 118, 119, 120, 121, 122),
  }),
  event(7, 'class', 'Morning yoga', at('7:30', 9), yoga),
  event(8, 'event', 'Pool opening', at('12:00', 33), {
    image: 'pool.jpg',
    place: 'Rooftop pool',
    duration: 240,
    hideAttendees: true,
    signUps: neighbours(110, 124, 125),
  }),
  // Somebody can always be checked in here.
  event(9, 'event', 'Open house for friends and family', at('0:00'), {
    image: 'larkspur-house.jpg',
    place: 'Lobby',
    duration: 24 * 60,
    isAlwaysRunning: true,
    cost: 12.5,
    capacity: 60,
    guestsAllowed: true,
    collectGuestsInfo: true,
    trainerId: PRIYA,
    signUps: [
      // The neighbour's guest has the number of another resident.
      joined(110, {
        guests: [guest(116, 'Jonah Fischer'), guest(301, 'Mia Fischer', { participation: true })],
        paidCents: 3750,
      }),
      joined(116, { paidCents: 1250 }),
      joined(117, { participation: true, paidCents: 1250 }),
      joined(118, { isRemoved: true }),
      joined(129, { guests: [UNNAMED], paidCents: 2500 }),
      ...neighbours(119, 120, 121, 122, 123, 124),
    ],
  }),
  event(10, 'event', 'Rooftop concert', at('20:00', 2), {
    image: 'terrace.jpg',
    place: 'Grill terrace',
    canceled: true,
    signUps: neighbours(110),
  }),
  event(11, 'event', 'Museum tour', at('10:00', 5), {
    image: 'cinema.jpg',
    place: 'Art Institute',
    signUpLink: '/sandbox/pages/services/bikes',
  }),
  event(12, 'event', 'Cooking & tasting: what is in season?', at('18:00', 5), {
    image: 'bistro.jpg',
    signUpLink: 'bistro@example.com',
  }),
  event(13, 'event', 'Residents’ meeting', at('19:00', 8), {
    place: 'Lounge',
    description: 'The minutes of the last meeting hang at the front desk.',
    guestsAllowed: true,
    guestsAmount: 2,
  }),
  event(14, 'class', 'Evening stretching', at('18:00', -2), {
    ...yoga,
    signUps: neighbours(110, 116),
  }),
  // Has been on for longer than the lists look back.
  event(15, 'event', 'Fulton Market in photographs', at('9:00', -12), {
    image: 'suite.jpg',
    place: 'Lobby',
    duration: 21 * 24 * 60,
    description: 'Pictures of our neighborhood, taken by the people who live here.',
  }),
  ...spinClasses(),
  ...[60, 90, 120, 150, 180, 210, 240].map((day, index) =>
    event(30 + index, 'event', 'Farmers’ market', at('9:00', day), {
      image: 'market.jpg',
      place: 'Courtyard',
      duration: 240,
    }),
  ),
  event(50, 'event', 'Owners’ barbecue', at('17:00', 2, ELSEWHERE.timezone), {
    buildingId: 4,
    buildingInfo: ELSEWHERE,
    image: 'terrace.jpg',
    place: 'Garden',
    cost: 10,
    guestsAllowed: true,
    householdMembersAllowed: true,
  }),
  event(51, 'event', 'Garden day', at('10:00', 4, ELSEWHERE.timezone), {
    buildingId: 4,
    buildingInfo: ELSEWHERE,
    image: 'market.jpg',
    householdMembersAllowed: true,
  }),
  event(52, 'event', 'Street food in the yard', at('12:00', 1), {
    buildingId: 3,
    image: 'market.jpg',
    place: 'Willow Yard',
    description: 'For everybody. No need to sign up.',
  }),
];
