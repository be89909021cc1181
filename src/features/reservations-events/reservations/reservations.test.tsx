import { act, screen, waitFor } from '@testing-library/react-native';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { calendar, type CalendarEntry } from '@/platform/calendar';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, sign, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { setDate } from '@/testing/setDate';
import { addBooking } from '../api/reservations';

let sandbox: ReturnType<typeof startSandbox>;
let entries: CalendarEntry[];
let isGranted: boolean;

beforeEach(() => {
  // A Wednesday at nine in the evening; in UTC it is Thursday.
  setDate('2026-06-11T02:00:00Z');
  sandbox = startSandbox({ isContrary: true });
  entries = [];
  isGranted = true;
  calendar.isAvailable = () => true;
  calendar.permission = { get: async () => isGranted, request: async () => isGranted };
  calendar.addEntry = async (entry) => {
    entries.push(entry);
    return { action: 'SAVED' };
  };
});
afterEach(async () => {
  await leaveApp();
  jest.useRealTimers();
});

/** Chooses an amenity and, where it takes no stays, a time at it. */
async function choose(amenity: string, day: string, time?: string) {
  await openScreen('resident', SCREEN_NAMES.APP_RESERVATIONS);
  await pick(amenity, day, time);
}
async function pick(amenity: string, day: string, time?: string) {
  await press(amenity);
  await press('Reserve Now');
  await press(new RegExp(day));
  if (!time) return;
  await press(time);
  await press('Next');
}
const charges = () => sandbox.world.payments.charges.map(({ cents }) => cents);

test('a free time is booked, stands in the list and the phone’s calendar, and is cancelled', async () => {
  await choose('Rooftop pool', 'June 12', '10:00AM');
  await see('Start: 06/12/2026 10:00AM');
  await button('Earns 20 points');
  await press('Reserve');
  await press('Close');
  await press('Add to calendar');
  await see('Reservation Request Completed');
  expect(entries).toEqual([expect.objectContaining({ title: 'Rooftop pool', allDay: false })]);
  expect(charges()).toEqual([]);

  await press('My Reservations');
  await press('Rooftop pool, June 12 | 10:00AM - 10:30AM, Confirmed');
  await press('Cancel Reservation');
  sandbox.next({ path: '/api/reservation', method: 'POST', lose: true });
  await see(/^Are you sure that you want to cancel Rooftop pool on Friday\. June 12, 2026 from/);
  await press('Confirm');
  await see('Cancellation Completed');
  await press('My Reservations');
  await button('Rooftop pool, June 12 | 10:00AM - 10:30AM, Cancelled');
});

test('whoever comes second is told, and sees that the time is taken', async () => {
  await choose('Fitness studio', 'June 12', '10:00AM');
  await act(() =>
    addBooking(2, {
      date: Date.parse('2026-06-12T05:00:00Z'),
      startTime: 600,
      endTime: 630,
      signature: '',
      questions: [],
    }),
  );
  await press('Reserve');
  await see('This time has been reserved meanwhile. Please choose another one.');
  await act(() => NavigationService.goBack());
  await waitFor(async () => expect(await button('10:00AM')).toBeDisabled());
  expect(await button('Next')).toBeDisabled();
});

test('a time that has begun while its summary was open is not booked', async () => {
  await choose('Fitness studio', 'June 12', '10:00AM');
  await button('Reserve');
  setDate('2026-06-12T15:10:00Z');
  await press('Reserve');
  await see('This time has begun already. Please choose another one.');
  expect(sandbox.requests.filter(({ url }) => url.endsWith('/api/amenity/2/reservation'))).toEqual(
    [],
  );
});

test('a code that was typed counts before anything is paid; where there is no calendar, nobody asks', async () => {
  calendar.isAvailable = () => false;
  const { rewards } = sandbox.world;
  rewards.decide(rewards.claims[4], 'not-redeemed');
  await choose('Guest suite', 'June 22');
  await press('Tuesday, June 23, $95, taken from then on');
  await press('Reserve now');
  await press(/^Saved Card/, 'radio');
  await type('Enter promo code', 'LARK-1005');
  sandbox.next({ path: '/api/reward/reservation', status: 500 });
  await press('Reserve');
  expect(await screen.findAllByText(/^The code could not be checked/)).toHaveLength(2);
  await press('Reserve');
  await see('Promo code successfully applied');
  await see('$125');
  await press('Reserve');
  await press('Confirm and Pay');
  await press('Close');
  await see('Reservation Request Completed');
  expect(charges()).toEqual([12500]);

  await press('My Reservations');
  await press(/^Guest suite, June 22/);
  await press('Cancel Reservation');
  await see(/^Please contact the property management team/);
});

test('asks before a signature is left', async () => {
  await choose('Screening room with lounge and kitchen', 'June 12', '10:00AM');
  await type('What will you show?', 'Metropolis');
  await press('Next');
  await press(/^By checking this box/, 'checkbox');
  await sign();
  await act(() => NavigationService.goBack());
  await see("This isn't saved yet. Leave without it?");
});

test('answers stand there again after a step back, but not for the next booking', async () => {
  const question = 'What will you show?';
  const room = 'Screening room with lounge and kitchen';
  await choose(room, 'June 12', '10:00AM');
  await type(question, 'Metropolis');
  await press('Next');
  await button('Reserve');
  await act(() => NavigationService.goBack());
  await act(() => NavigationService.goBack());
  await press('Next');
  expect(await screen.findByLabelText(question)).toHaveProp('value', 'Metropolis');

  await act(() => NavigationService.returnTo(SCREEN_NAMES.APP_RESERVATIONS));
  await pick(room, 'June 12', '10:00AM');
  expect(await screen.findByLabelText(question)).toHaveProp('value', '');
});

test('a stay costs what its days say, and a lost answer makes no second charge', async () => {
  await choose('Guest suite', 'June 20');
  await button('Saturday, June 20, $129.5, free from then on');
  await button('Sunday, June 21, $95');
  // From one stay to the next: the management keeps that day for itself.
  await press('Tuesday, June 23, $95, taken from then on');
  await press('Reserve now');
  await see('$364.5');
  await button('Earns 30 points');
  await press(/^Saved Card/, 'radio');
  await press('Reserve');
  sandbox.next({ path: '/api/amenity/5/reservation', lose: true });
  isGranted = false;
  await press('Confirm and Pay');
  await press('Close');
  await press('Add to calendar');
  await see('Permission needed');
  await press('Cancel');
  await see('Reservation Request Completed');
  expect(charges()).toEqual([36450]);
  expect(NavigationService.topScreen()).toBe(SCREEN_NAMES.APP_CONFIRM_SUCCESS);
});
