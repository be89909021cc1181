/*
 * Builds the demo's maintenance requests, along with a list of empty units and the half-hour slots
 * of the staff. The lists pass short sets of fields to request, which adds defaults, turns an age
 * in days into a creation time and has historyOf derive the activity from the completed record.
 * everyday and finished supply the fields for larger batches. Dates are given as distances in
 * days, and maintenanceRequests builds new records at each call.
 */
import type { MaintenanceRequestRecord } from '../../src/features/maintenance-requests/records.ts';
import type {
  MaintenanceActivity,
  MaintenanceNote,
} from '../../src/features/work-orders/records.ts';
import { at, inDays } from '../clock.ts';

/** As the server keeps it: other records stand in it by their ids. */
export type DemoMaintenanceRequest = Omit<
  MaintenanceRequestRecord,
  'buildingId' | 'clientId' | 'assignee'
> & {
  buildingId: number;
  /** The resident's client record; somebody of the team may file one for a unit or for nobody. */
  clientId?: number;
  /** The staff record. */
  assignee?: number;
  emergency: boolean;
  /**
   * historyOf compares this with 'On Hold' and 'Canceled' letter by letter, so another spelling
   * would leave that step out of the activity.
   */
  status: string;
  /**
   * In milliseconds, unlike the createdAt of an activity entry, which is an ISO string.
   */
  createdAt: number;
  notes: MaintenanceNote[];
  /** The newest first. */
  activity: MaintenanceActivity[];
};

const [LUIS, RUTH, MARCO] = [102, 111, 159];
const NAMES: Record<number, string> = {
  [LUIS]: 'Luis Herrera',
  [RUTH]: 'Ruth Adeyemi',
  [MARCO]: 'Marco Silva',
};

const HOUR = 60 * 60_000;
const daysAgo = (days: number) => Date.parse(inDays(-days));
/** A visit is kept as the building's own date and time, read as UTC. */
const visit = (days: number, time: string) =>
  Date.parse(`${at('12:00', days).slice(0, 10)}T${time}Z`);

/**
 * days is the age of the request. It does not end up in the record, because request takes it out
 * and turns it into createdAt.
 */
type Fields = Partial<DemoMaintenanceRequest> & { days: number };

/** What has happened to a work order, as its record tells. */
function historyOf(request: DemoMaintenanceRequest) {
  // The 0 stands for nobody: it finds no name and fails the check below, so no staff_assigned step
  // is added.
  const { id, createdAt, assignee = 0, scheduledDate, startRepairDate, completedDate } = request;
  const newAssigneeName = NAMES[assignee];
  const author = 'Grace Whitfield';
  // Steps are pushed from the oldest to the newest, since the ids below go by position. The hour
  // offsets keep entries that start from the same createdAt apart and in order.
  const steps: [variant: string, time: number, data?: MaintenanceActivity['additionalData']][] = [
    ['submission', createdAt],
  ];
  if (assignee) steps.push(['staff_assigned', createdAt + HOUR, { newAssigneeName, author }]);
  if (scheduledDate) {
    // The entry is dated two hours after the filing, when the visit is arranged; the time of the
    // visit itself is in the data.
    steps.push(['scheduled', createdAt + 2 * HOUR, { newScheduledDate: scheduledDate }]);
  }
  if (startRepairDate) steps.push(['repair_start', startRepairDate]);
  if (completedDate) steps.push(['completion', completedDate]);
  if (request.status === 'On Hold') {
    steps.push(['status_update', createdAt + 3 * HOUR, { newStatus: 'On Hold' }]);
  }
  if (request.status === 'Canceled') {
    const { cancellationReason } = request;
    steps.push(['cancelation', createdAt + 3 * HOUR, { cancellationReason }]);
  }
  // After the reversal the newest step comes first and gets the highest id. A request made with
  // finished has five steps, so its ids run from 5 for the completion down to 1 for the
  // submission.
  return steps.reverse().map(([variant, time, additionalData], index) => ({
    id: steps.length - index,
    maintenanceid: id,
    variant,
    createdAt: new Date(time).toISOString(),
    additionalData,
  }));
}

function request(id: number, { days, ...fields }: Fields): DemoMaintenanceRequest {
  // fields comes last so that it replaces the defaults. The record has to be complete before
  // historyOf reads its status, assignee and dates.
  const record: DemoMaintenanceRequest = {
    id,
    buildingId: 1,
    emergency: false,
    status: 'Pending',
    priority: 'Med',
    createdAt: daysAgo(days),
    enterPermission: true,
    pets: false,
    photos: [],
    notes: [],
    activity: [],
    ...fields,
  };
  // Entries written by hand are merged with the derived ones. Comparing them as text gives the
  // order in time as long as the strings share one ISO format. Request 903 adds ids 11 and 12 to
  // the derived 1 to 5; further ones must stay clear of the derived ids too.
  const activity = [...record.activity, ...historyOf(record)].sort((one, other) =>
    other.createdAt.localeCompare(one.createdAt),
  );
  return { ...record, activity };
}

const MATTERS = [
  ['Plumbing', 'The shower drains slowly; after five minutes the water stands at my ankles.'],
  ['Lighting', 'The lamp over the stove flickers.'],
  ['HVAC', 'The living room stays cold although the heating is on.'],
  ['Appliances', 'The dishwasher stops halfway and beeps.'],
  ['Windows', 'The bedroom window no longer locks.'],
  ['Doors', 'The front door has to be pulled hard to close.'],
  ['Floors', 'A floorboard beside the balcony has come loose.'],
  ['Other', 'Something behind the wall knocks at night.'],
];
const PRIORITIES = ['Med', 'Low', 'High', 'Routine', 'Med', 'Critical'];

/** Everyday work orders of Larkspur House's other residents, one every second day. */
const everyday = (from: number, count: number, fields: (index: number) => Partial<Fields>) =>
  Array.from({ length: count }, (_, index) => {
    const [category, description] = MATTERS[index % MATTERS.length];
    // The client ids stay between 116 and 151: request 910 gets 116 + 910 % 36 = 126. fields comes
    // after days, so an age from finished replaces the spacing of two days.
    return request(from + index, {
      clientId: 116 + ((from + index) % 36),
      category,
      description,
      priority: PRIORITIES[index % PRIORITIES.length],
      days: 2 + index * 2,
      ...fields(index),
    });
  });

/**
 * Work starts two days after the filing and ends an hour later. finished(21) puts the visit at
 * 10:00 on the day 19 days back, and the completion one hour after a start 19 days ago. With days
 * at 2, the completion would lie an hour ahead of now.
 */
const finished = (days: number): Partial<Fields> => ({
  status: 'Finished',
  assignee: LUIS,
  days,
  scheduledDate: visit(2 - days, '10:00'),
  startRepairDate: daysAgo(days - 2),
  completedDate: daysAgo(days - 2) + HOUR,
  jobSummaryMessage: 'All done. Please tell us if it happens again.',
});

/**
 * messaging-calls.ts names conversations after requests 901 to 904, so these ids have to agree in
 * both files. Request 903 repeats days after finished(21) because request requires it, while the
 * type of finished leaves it optional.
 */
const ofMaya = (): DemoMaintenanceRequest[] => [
  request(901, {
    clientId: 101,
    category: 'Plumbing',
    description: 'The kitchen faucet drips, more at night than during the day.',
    photos: ['faucet.jpg'],
    days: 1,
  }),
  request(902, {
    clientId: 101,
    category: 'HVAC',
    description: 'The bedroom stays warm although the unit is on.',
    status: 'In Progress',
    priority: 'High',
    enterPermission: false,
    clientTimeframePreference: 'midday',
    photos: ['thermostat.jpg'],
    assignee: LUIS,
    scheduledDate: visit(1, '12:00'),
    days: 4,
  }),
  request(903, {
    clientId: 101,
    category: 'Doors',
    description: 'The balcony door sticks.',
    ...finished(21),
    days: 21,
    beforeRepairPhotos: ['door.jpg'],
    notes: [
      {
        id: 1,
        note: 'The lower hinge is bent. A new one is in the workshop.',
        photos: ['door.jpg'],
        author: 'Luis Herrera',
        updatedAt: inDays(-19.5),
      },
    ],
    activity: [
      {
        id: 12,
        maintenanceid: 903,
        variant: 'new_chat_message',
        createdAt: inDays(-18),
        additionalData: { author: 'Maya Okafor' },
      },
      {
        id: 11,
        maintenanceid: 903,
        variant: 'new_internal_note',
        createdAt: inDays(-18.5),
        additionalData: {
          note: 'The lower hinge is bent. A new one is in the workshop.',
          author: 'Luis Herrera',
        },
      },
    ],
  }),
];

/** For units, for nobody, and in each status. */
const ofLarkspurHouse = (): DemoMaintenanceRequest[] => [
  request(904, {
    clientId: 110,
    category: 'Plumbing',
    description: 'Water comes through the bathroom ceiling.',
    priority: 'Emergency',
    emergency: true,
    photos: ['ceiling.jpg'],
    days: 0,
  }),
  request(905, {
    unit: '807',
    category: 'Floors',
    description: 'New carpet before the next resident moves in.',
    days: 3,
  }),
  request(906, {
    category: 'Lighting',
    shortDescription: 'Lobby: two lamps are out',
    description: 'Two lamps beside the mailboxes are out.',
    priority: 'Low',
    days: 5,
  }),
  request(907, {
    clientId: 127,
    category: 'Windows',
    description: 'The blind in the kitchen won’t come down.',
    status: 'On Hold',
    assignee: RUTH,
    scheduledDate: visit(-1, '15:30'),
    days: 6,
  }),
  request(908, {
    clientId: 130,
    category: 'Appliances',
    description: 'The oven light is out.',
    status: 'Canceled',
    cancellationReason: 'The resident has changed the bulb.',
    days: 8,
  }),
  ...everyday(910, 33, () => ({})),
  ...everyday(950, 8, (index) => ({
    status: 'In Progress',
    assignee: index % 2 === 0 ? LUIS : RUTH,
    scheduledDate: visit(index, index % 2 === 0 ? '09:30' : '14:00'),
  })),
  ...everyday(960, 18, (index) => finished(12 + index * 4)),
];

/** Of buildings with a property-management system, and of one without. */
const elsewhere = (): DemoMaintenanceRequest[] => [
  request(980, {
    buildingId: 2,
    clientId: 107,
    category: 'Doors',
    description: 'The garden gate doesn’t close by itself.',
    assignee: MARCO,
    days: 2,
  }),
  request(981, {
    buildingId: 2,
    clientId: 107,
    category: 'Plumbing',
    description: 'The water pressure is low in the morning.',
    days: 70,
  }),
  request(982, {
    buildingId: 5,
    clientId: 152,
    locationType: 1,
    category: 'PLUMBING',
    problem: 'PLUMBING-Toilet',
    issue: 'Toilet-Keeps running',
    issueLocation: 2,
    description: 'The toilet runs all night.',
    days: 3,
  }),
  request(983, {
    buildingId: 6,
    clientId: 153,
    category: 'Electricity',
    issue: 'Dead outlet',
    location: 'Bedroom',
    description: 'The outlet beside the bed is dead.',
    entryNote: 'The cat may not leave the flat.',
    pets: true,
    days: 5,
  }),
  request(984, {
    buildingId: 7,
    clientId: 154,
    category: 'Pest Control',
    subcategory: 'Inspection',
    briefDescription: 'Ants in the kitchen',
    description: 'Ants come in under the balcony door.',
    priority: 'High',
    entryNote: 'Please ring twice.',
    yardiPropertyId: 'cedar-north',
    photos: ['door.jpg'],
    days: 4,
  }),
  request(985, {
    buildingId: 8,
    clientId: 155,
    typeOfWorkOrder: 'salesforce',
    category: 'Plumbing',
    maintenanceIssueLocation: 'Kitchen',
    problem: 'Leak',
    briefDescription: 'Leak under the sink',
    description: 'Water gathers under the kitchen sink.',
    covid: 'No',
    photos: ['faucet.jpg'],
    comments: [
      {
        id: 2,
        author: 'Grace Whitfield',
        message: 'Thank you! Somebody comes by tomorrow.',
        createdAt: inDays(-1),
      },
      { id: 1, author: 'system', message: 'Case created', createdAt: inDays(-2) },
    ],
    days: 2,
  }),
  request(986, {
    buildingId: 9,
    clientId: 156,
    category: 'Locks & Keys',
    location: ['Hallway'],
    commonArea: 'l-12b',
    description: 'The key turns, but the lock doesn’t.',
    priority: 'Urgent',
    days: 6,
  }),
];

/**
 * The ids run in blocks: 901 to 908, 910 to 942, 950 to 957, 960 to 977 and 980 to 986. A batch
 * that grows must not reach the next block; the one at 910 has room for 40.
 */
export const maintenanceRequests = () => [...ofMaya(), ...ofLarkspurHouse(), ...elsewhere()];

/** Units that can be chosen although nobody lives there. */
export const emptyUnits: Record<number, string[]> = {
  1: ['807', '1209', '1410'],
  5: ['211'],
  6: ['19'],
  7: ['6A'],
  8: ['302'],
  9: ['12A'],
};

/**
 * In minutes since midnight. The last of the 28 slots starts at 360 + 27 * 30 = 1170, which is
 * 7:30 pm.
 */
const START = 6 * 60;
const SLOTS = 28;

/** The half hours of a day, from 6 am to 7:30 pm. Some people are off on some days, and at lunch. */
export const slotsOf = (staffId: number, day: Date) =>
  Array.from({ length: SLOTS }, (_, index) => {
    const time = START + index * 30;
    // Besides Sundays, a person is off on dates with the same remainder by 9 as the staff id: 102
    // leaves 3, so the 3rd, 12th, 21st and 30th. The day is read in UTC, so a Date made from local
    // midnight may count as a neighbouring day.
    const isDayOff = day.getUTCDay() === 0 || day.getUTCDate() % 9 === staffId % 9;
    // Closes the slots at 720 and 750; the one at 780, 1 pm, is past lunch.
    const isLunch = time >= 12 * 60 && time < 13 * 60;
    // Closed slots stay in the list, so a day has 28 entries even when none is available.
    return { time, isAvailable: !isDayOff && !isLunch };
  });
