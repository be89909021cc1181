/*
 * Supplies sample inspections, the templates for them and the unit types of some buildings. Rooms
 * come from small builder functions rather than constants, so each inspection or template gets
 * items and ids of its own. `done` then turns such rooms into finished ones, which is how the
 * completed inspections are made from the same parts as the open ones. Due days are counted from
 * today's date in Chicago, wherever the code runs.
 */
import { addDays } from '../../src/core/time/days.ts';
import { formatInZone } from '../../src/core/time/zones.ts';
import type {
  InspectionRoom,
  InternalInspection,
  RoomItem,
} from '../../src/features/inspections-checklists/records.ts';
import { asked, item, room } from './inspections-checklists.ts';

/** The server reckons the status: see `statusOf` in the routes. */
export type DemoInspection = Omit<
  InternalInspection,
  'status' | 'building' | 'assignees' | 'rooms' | 'locationValue'
> & {
  /**
   * Its shape goes with `locationType`: one value for a unit or an area, a list of names for
   * 'unit-types'. A unit may be written as text ('1410') or as a number (807), so compare the two
   * only after converting them.
   */
  locationValue: string | number | string[];
  /** Their accounts. */
  assigneeIds: number[];
  rooms: InspectionRoom[];
  /**
   * Kept apart from the rooms, because they can't always tell: inspection 6 is started although
   * none of its items is checked.
   */
  isStarted?: boolean;
  /**
   * Set on inspections 7 and 8, the two whose rooms have all gone through `done`. An inspection
   * may be summed up without photos, as 8 is.
   */
  summary?: { note: string; photos: string[] };
};

/**
 * Picking the fields from `DemoInspection` keeps both types in step. A template has no date, place
 * or assignees, since those belong to a single inspection.
 */
export type DemoTemplate = Pick<
  DemoInspection,
  | 'id'
  | 'name'
  | 'buildingId'
  | 'description'
  | 'attachments'
  | 'guided'
  | 'noteRequired'
  | 'photosRequired'
> & { rooms: InspectionRoom[] };

/**
 * Call this once for each owner. Every call draws new ids for rooms, items and questions, and
 * sharing one result would make two inspections hold the same objects. `asked` returns an object
 * with just `questions`, so it can be spread among other fields, as for the refrigerator, or
 * passed alone, as for the ventilation.
 */
const apartment = () => [
  room(
    'Kitchen',
    item('Refrigerator', {
      description: 'Open it, and look at the seals of its doors.',
      requirePhoto: true,
      requireRating: true,
      ...asked('Is it cold inside?', 'Are all shelves there?'),
    }),
    item('Sink and faucet', { requireRating: true, ...asked('Does the faucet drip?') }),
    item('Countertop'),
  ),
  room(
    'Bathroom',
    item('Shower', { description: 'Run hot water for a minute.', requireRating: true }),
    item('Ventilation', asked('Does the fan run?')),
  ),
  room('Balcony', item('Railing', { requirePhoto: true })),
];
/**
 * These items ask for no photo, rating or answer; a name is enough, and the defaults of `item` do
 * the rest.
 */
const technicalRooms = () => [
  room('Boiler room', item('Boiler'), item('Pressure gauge'), item('Emergency light')),
  room('Pump room', item('Pumps'), item('Drain')),
];
/**
 * Called anew for each of the twelve monthly templates. One call uses ten ids, seven for items and
 * three for rooms, so no two months have a room id in common.
 */
const sharedRooms = () => [
  room('Pool deck', item('Tiles'), item('Loungers'), item('Life ring')),
  room('Changing rooms', item('Lockers'), item('Showers')),
  room('Entrance', item('Door closer'), item('Signs')),
];

/** Every item is done, and nothing was wrong. */
const done = (rooms: InspectionRoom[]) =>
  rooms.map((one) => ({
    ...one,
    isCheckedByUser: true,
    roomItems: one.roomItems.map((held): RoomItem => ({
      ...held,
      isCheckedByUser: true,
      hasIssue: false,
      rating: 'Good',
    })),
  }));

/** A day as the app sends it. */
const inDays = (count: number) =>
  Date.parse(addDays(formatInZone(Date.now(), 'yyyy-MM-dd', 'America/Chicago'), count));

/**
 * These are account ids, used in `assigneeIds`. They have to match the accounts that the server
 * knows, or an inspection would point to nobody.
 */
const LUIS = 2;
const GRACE = 3;
const RUTH = 11;
const MARCO = 59;

/** Of every status and kind of place, room by room and guided. */
export function demoInspections(): DemoInspection[] {
  // Splitting one apartment lets inspection 3 stand partly finished: the kitchen goes through
  // `done`, while the bathroom and balcony stay open. Both parts come from the same call, so
  // together they still make one complete apartment.
  const [kitchen, ...others] = apartment();
  return [
    {
      id: 1,
      name: 'Ready to move in?',
      buildingId: 1,
      date: inDays(2),
      locationType: 'unit',
      locationValue: '1410',
      assigneeIds: [LUIS],
      description:
        '<p>The new residents come on the <strong>first of the month</strong>. Whatever is wrong has to be fixed by then.</p>',
      attachments: ['terms-of-service.pdf', 'suite.jpg'],
      guided: true,
      photosRequired: true,
      rooms: apartment(),
    },
    {
      id: 2,
      name: 'Boilers and pumps',
      buildingId: 1,
      date: inDays(0),
      locationType: 'common-area',
      locationValue: 'Basement',
      assigneeIds: [LUIS, RUTH],
      description: '<p>The key hangs at the front desk.</p>',
      noteRequired: true,
      rooms: technicalRooms(),
    },
    {
      id: 3,
      name: 'Yearly look at the apartment',
      buildingId: 1,
      date: inDays(1),
      locationType: 'unit',
      locationValue: 807,
      assigneeIds: [RUTH],
      guided: true,
      isStarted: true,
      rooms: [...done([kitchen]), ...others],
    },
    {
      id: 4,
      name: 'Pool before the season',
      buildingId: 1,
      date: inDays(-3),
      locationType: 'other',
      locationValue: 'pool',
      assigneeIds: [],
      rooms: sharedRooms(),
    },
    {
      id: 5,
      name: 'Smoke detectors of all studios and lofts',
      buildingId: 1,
      locationType: 'unit-types',
      locationValue: ['Studio', 'Loft', 'Penthouse'],
      assigneeIds: [GRACE],
      rooms: [room('Hall', item('Smoke detector'))],
    },
    {
      id: 6,
      name: 'Roof after the storm',
      buildingId: 2,
      date: inDays(0),
      locationType: 'common-area',
      locationValue: 'Roof',
      assigneeIds: [MARCO, GRACE],
      isStarted: true,
      rooms: [room('Roof', item('Gutters'), item('Skylight'))],
    },
    {
      id: 7,
      name: 'Elevator doors',
      buildingId: 1,
      date: inDays(-10),
      locationType: 'common-area',
      locationValue: 'Lobby',
      assigneeIds: [LUIS],
      rooms: done([room('Lobby', item('Left elevator'), item('Right elevator'))]),
      summary: { note: 'Both close as they should.', photos: ['door.jpg'] },
    },
    {
      id: 8,
      name: 'Moved out',
      buildingId: 2,
      date: inDays(-30),
      locationType: 'unit',
      locationValue: '4',
      assigneeIds: [MARCO],
      guided: true,
      rooms: done(apartment()),
      summary: { note: '', photos: [] },
    },
  ];
}

/**
 * Split at single spaces into twelve names, which become templates 9 to 20. A doubled space would
 * add an empty name, and the last month would then get id 21, which the next template already has.
 */
const MONTHS =
  'January February March April May June July August September October November December';

/** Twenty for the first building, so that they come in pages; its last buildings have none. */
export const demoTemplates = (): DemoTemplate[] => [
  { id: 1, name: 'Apartment, step by step', buildingId: 1, guided: true, rooms: apartment() },
  { id: 2, name: 'Apartment, room by room', buildingId: 1, rooms: apartment() },
  {
    id: 3,
    name: 'Technical rooms',
    buildingId: 1,
    noteRequired: true,
    description: '<p>The key hangs at the front desk.</p>',
    rooms: technicalRooms(),
  },
  ...Array.from({ length: 5 }, (_, index) => ({
    id: 4 + index,
    name: `Fire safety, floor ${index + 1}`,
    buildingId: 1,
    photosRequired: true,
    rooms: [room(`Floor ${index + 1}`, item('Extinguisher'), item('Escape route'))],
  })),
  ...MONTHS.split(' ').map((month, index) => ({
    id: 9 + index,
    name: `Common areas in ${month}`,
    buildingId: 1,
    rooms: sharedRooms(),
  })),
  { id: 21, name: 'Apartment', buildingId: 2, guided: true, rooms: apartment() },
  { id: 22, name: 'Apartment', buildingId: 7, rooms: apartment() },
];

/**
 * Keyed by building id; a building that isn't listed gives undefined. Inspection 5 names 'Studio',
 * 'Loft' and 'Penthouse' from the first list, so a type renamed here has to be renamed there too.
 */
export const unitTypes: Record<number, string[]> = {
  1: ['Studio', 'Loft', 'One bedroom', 'Two bedrooms', 'Penthouse'],
  2: ['Cottage'],
  7: ['One bedroom', 'Two bedrooms'],
};
