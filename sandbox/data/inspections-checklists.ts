/*
 * Builds the sample checklists of two residents, from untouched to approved, and exports the
 * makers of rooms, items and questions that the inspections use as well. One counter in this
 * module numbers rooms, items, questions and inputs alike, so none of these ids is handed out
 * twice while the module is loaded. `demoChecklists` lays the details of each checklist over a
 * shared base, fills in rooms or inputs from the builders, and numbers the checklists last.
 */
import type {
  AssignedChecklist,
  InspectionRoom,
  RoomItem,
  TaskInput,
} from '../../src/features/inspections-checklists/records.ts';
import { at } from '../clock.ts';

/** With the resident's record, which the server leaves out. */
export type DemoChecklist = AssignedChecklist & { clientId: number };

/**
 * Owners of the checklists. Maya's id comes in through the shared base `move`; the last checklist
 * replaces it with Lena's.
 */
const MAYA = 101;
const LENA = 110;

/**
 * The first id handed out is 101. The count goes on from call to call and never starts over, so a
 * second call of `demoChecklists` yields the same checklists with other room and item ids. Keep
 * the result of one call if its items must be found again.
 */
let ids = 100;
const nextId = () => ++ids;

/**
 * A fresh item is unanswered: null in `rating`, `hasIssue`, `images` and `notes` means that nobody
 * has said anything yet. For `hasIssue` that differs from false, which `done` sets where an item
 * was found in order. `more` is spread last and can replace any default.
 */
export const item = (name: string, more: Partial<RoomItem> = {}): RoomItem => ({
  id: nextId(),
  name,
  description: null,
  isCheckedByUser: false,
  requirePhoto: false,
  requireRating: false,
  rating: null,
  questions: [],
  images: null,
  hasIssue: null,
  notes: null,
  revisionRequested: false,
  ...more,
});
/**
 * The items are made before the room that holds them, as arguments are evaluated first. For a room
 * with two plain items on a new counter, the items get 101 and 102 and the room 103, so ids don't
 * follow the order from outside in.
 */
export const room = (name: string, ...roomItems: RoomItem[]): InspectionRoom => ({
  id: nextId(),
  name,
  isCheckedByUser: false,
  revisionRequested: false,
  roomItems,
});
/**
 * Returns a part of an item, meant to be passed to `item` or spread into its fields. A null
 * `answer` marks a question as still open.
 */
export const asked = (...questions: string[]) => ({
  questions: questions.map((question) => ({ id: nextId(), question, answer: null })),
});

/**
 * The item names matter, because `done` finds items by them. 'Shower' gets an issue, a note and a
 * photo there, and the checklist 'Storage and bathroom' sends back 'Shower' and 'Mirror'. Rename
 * one here alone and that marking silently goes missing.
 */
const apartment = () => [
  room('Kitchen', item('Refrigerator'), item('Stove and oven'), item('Sink and faucet')),
  room('Bathroom', item('Shower'), item('Mirror')),
  room('Bedroom', item('Walls'), item('Windows and blinds')),
];
/**
 * Without a shower, this apartment comes out of `done` with no issues, and the refrigerator alone
 * gets a photo, since it requires one. Sending back 'Refrigerator' and 'Floor' marks both rooms
 * for revision, as each holds one of them.
 */
const guidedApartment = () => [
  room(
    'Kitchen',
    item('Refrigerator', {
      description: 'Inside, too: the shelves and the seals of the doors.',
      requirePhoto: true,
      requireRating: true,
      ...asked('Is it clean?', 'Are all shelves there?'),
    }),
    item('Countertop', { requireRating: true }),
  ),
  room(
    'Living room',
    item('Floor', { description: 'Look for scratches near the balcony.', requireRating: true }),
    item('Walls', asked('Are there holes?')),
  ),
];

/** All done, but the items of these names have come back. */
const done = (rooms: InspectionRoom[], ...sentBack: string[]) =>
  rooms.map((one) => ({
    ...one,
    isCheckedByUser: true,
    revisionRequested: one.roomItems.some(({ name }) => sentBack.includes(name)),
    roomItems: one.roomItems.map((held) => ({
      ...held,
      isCheckedByUser: true,
      rating: 'Good' as const,
      hasIssue: held.name === 'Shower',
      notes: held.name === 'Shower' ? 'The drain is slow.' : null,
      images: held.requirePhoto || held.name === 'Shower' ? ['faucet.jpg'] : null,
      revisionRequested: sentBack.includes(held.name),
    })),
  }));

/**
 * Also used for the fields inside a form, which are inputs themselves and take their ids from the
 * same counter. Null in `answers` means not answered yet.
 */
const input = (inputType: string, taskLabel: string, more: Partial<TaskInput> = {}): TaskInput => ({
  id: nextId(),
  inputType,
  taskLabel,
  isRequired: false,
  answers: null,
  options: [],
  providersInfo: [],
  textInfo: null,
  formItems: [],
  ...more,
});

/**
 * The form nests three inputs of its own and takes at most two entries. Provider details are
 * uneven: the second has neither logo nor description, and neither `siteUrl` is written with a
 * scheme and slashes, so don't count on a complete address.
 */
const everyInput = () => [
  input('text_info', '', {
    textInfo: '<h3>Before you begin</h3><p>Have your <b>lease</b> and your keys at hand.</p>',
    // It can't be answered, and so never blocks.
    isRequired: true,
  }),
  input('short_answer', 'Emergency contact', { isRequired: true }),
  input('long_answer', 'Anything that we should know?'),
  input('single_choice', 'When do you move in?', {
    isRequired: true,
    options: ['In the morning', 'In the afternoon', 'In the evening'],
  }),
  input('multiple_choice', 'What do you need?', {
    options: ['The service elevator', 'A parking space', 'A luggage cart'],
  }),
  input('file_upload', 'Your renter’s insurance', { isRequired: true }),
  input('providers_info', 'Providers', {
    providersInfo: [
      {
        name: 'Northside Electric',
        logo: 'bistro-logo.png',
        phoneNumber: '3125550161',
        siteUrl: 'northside-electric.example',
        description: 'Open an account before the day you move in.',
      },
      { name: 'Lakeview Internet', phoneNumber: '3125550162', siteUrl: 'http:lakeview.example' },
    ],
  }),
  input('form', 'Pet', {
    formMaxEntries: 2,
    formActionLabel: 'Add a pet',
    formItems: [
      input('short_answer', 'Name', { isRequired: true }),
      input('single_choice', 'Kind', { options: ['Dog', 'Cat', 'Other'] }),
      input('file_upload', 'Vaccination record'),
    ],
  }),
];

/** Of every type and status, guided and not. */
export function demoChecklists(): DemoChecklist[] {
  // Checklists for another apartment spread this record and replace only the number, so the street
  // stays the same.
  const resident = { apartment: '1204', street: '1200 West Fulton Market' };
  // Five in the afternoon, so many days from today, as a number of milliseconds. Negative days lie
  // in the past. Nothing derives the status from this date: 'Past Due' is written by hand next to
  // `at5(-3)`, and the two must be kept in agreement.
  const at5 = (days: number) => Date.parse(at('17:00', days));
  // The spread copies one level deep, so checklists that don't bring their own `resident` share
  // this very object within a call. Changing it in one would show in the others.
  const move = { clientId: MAYA, resident, signatures: '', isGuided: false };
  // `as const` keeps the type at the literal 'task'; widened to string, it wouldn't fit the type
  // of a checklist.
  const task = { ...move, type: 'task' as const, rooms: [] };
  const checklists: Omit<DemoChecklist, 'id'>[] = [
    {
      ...move,
      name: 'Move-out of apartment 1204',
      type: 'move-out',
      status: 'Not Started',
      dueDate: at5(6),
      rooms: apartment(),
    },
    {
      ...move,
      name: 'Move-in to apartment 1502',
      type: 'move-in',
      status: 'Not Started',
      dueDate: at5(12),
      isGuided: true,
      resident: { ...resident, apartment: '1502' },
      rooms: guidedApartment(),
    },
    {
      ...move,
      name: 'Furniture of the guest suite',
      type: 'move-out',
      status: 'Revision Requested',
      dueDate: at5(2),
      isGuided: true,
      revisionRequestNote: 'Please take the photos again by daylight.',
      rooms: done(guidedApartment(), 'Refrigerator', 'Floor'),
    },
    {
      ...move,
      name: 'Storage and bathroom',
      type: 'move-in',
      status: 'Revision Requested',
      dueDate: at5(3),
      rooms: done(apartment(), 'Shower', 'Mirror'),
    },
    {
      ...task,
      name: 'Get ready to move in',
      status: 'Not Started',
      dueDate: at5(4),
      signatureRequired: true,
      instructions: '<p>This takes about <b>five minutes</b>.</p>',
      attachment: 'terms-of-service.pdf',
      inputs: everyInput(),
    },
    {
      ...task,
      name: 'Proof of insurance',
      status: 'Past Due',
      dueDate: at5(-3),
      approvalRequired: true,
      inputs: [input('file_upload', 'Insurance certificate', { isRequired: true })],
    },
    {
      ...task,
      name: 'Choose your internet provider',
      status: 'Not Started',
      customButtonEnabled: true,
      customButtonText: 'Go to the provider',
      customButtonUrl: '/sandbox/checklists/Internet',
      inputs: [input('single_choice', 'Speed', { options: ['Fast', 'Faster'] })],
    },
    {
      ...task,
      name: 'Community survey',
      status: 'Not Started',
      dueDate: at5(20),
      publicGridUrl: '/sandbox/checklists/Survey',
    },
    {
      ...move,
      name: 'Move-out of apartment 907',
      type: 'move-out',
      status: 'Pending Approval',
      dueDate: at5(1),
      rooms: done(apartment()),
    },
    {
      ...move,
      name: 'Move-in to apartment 1204',
      type: 'move-in',
      status: 'Approved',
      dueDate: at5(-400),
      rooms: done(apartment()),
    },
    { ...task, name: 'Pick up your keys', status: 'Completed', dueDate: at5(-398), inputs: [] },
    {
      ...move,
      clientId: LENA,
      name: 'Move-out of apartment 1206',
      type: 'move-out',
      status: 'Started',
      dueDate: at5(9),
      isGuided: true,
      approvalRequired: true,
      resident: { ...resident, apartment: '1206' },
      rooms: guidedApartment(),
    },
  ];
  // Ids follow the order above, from 1 to 12. A checklist put in the middle would shift the ids of
  // those after it, so add new ones at the end if something refers to the old numbers.
  return checklists.map((checklist, index) => ({ ...checklist, id: index + 1 }));
}
