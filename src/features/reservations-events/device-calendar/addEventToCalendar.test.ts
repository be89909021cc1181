import { showMessage } from '@/core/flashMessage';
import { calendar } from '@/platform/calendar';
import { addEventToCalendarWithPermissions } from './addEventToCalendar';

jest.mock('@/core/flashMessage', () => ({
  ...jest.requireActual('@/core/flashMessage'),
  showMessage: jest.fn(),
}));

const ENTRY = {
  title: 'Yoga',
  startDate: '2026-03-05T23:00:00.000Z',
  endDate: '2026-03-06T00:30:00.000Z',
  allDay: false,
  notes: '',
};
const NOT_GRANTED = 'Calendar permission not granted.';
const gives = (value: unknown) => async () => value as never;
const fails = (failure: unknown) => () => Promise.reject(failure);

test.each([
  ['saved', {}, 'success, close'],
  ['given up', { dialog: gives({ action: 'CANCELED' }) }, 'close'],
  ['left on a phone that tells no more', { dialog: gives({ action: 'DONE' }) }, 'close'],
  ['allowed when asked', { has: gives(false) }, 'success, close'],
  ['refused when asked', { has: gives(false), asks: gives(false) }, `denied, ${NOT_GRANTED}`],
  [
    'refused by the dialog',
    { dialog: fails('permissionNotGranted') },
    `denied, close, ${NOT_GRANTED}`,
  ],
  ['failed', { dialog: fails(new Error('Oh')) }, 'close, Cannot add event to calendar.'],
  ['failed before', { has: fails(new Error('Oh')) }, 'close, Cannot add event to calendar.'],
  [
    'in a place without a calendar',
    { isAvailable: () => false },
    'denied, Calendar permissions are not available on this platform.',
  ],
])('an entry %s', async (_, world, expected) => {
  const { has, asks, dialog, isAvailable } = {
    has: gives(true),
    asks: gives(true),
    dialog: gives({ action: 'SAVED' }),
    isAvailable: () => true,
    ...world,
  };
  Object.assign(calendar, { isAvailable, permission: { get: has, request: asks } });
  jest.mocked(showMessage).mockClear();

  const told: string[] = [];
  await addEventToCalendarWithPermissions(ENTRY, dialog, {
    onSuccess: () => told.push('success'),
    onClose: () => told.push('close'),
    onPermissionDenied: () => told.push('denied'),
  });
  const messages = jest.mocked(showMessage).mock.calls.map(([{ message }]) => message);
  expect([...told, ...messages].join(', ')).toBe(expected);
});
