import { act, screen, waitFor } from '@testing-library/react-native';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { http } from '@/platform/http';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import type { EventRecord } from '../records';

const { APP_CALENDAR, APP_EVENT } = SCREEN_NAMES;

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
afterEach(leaveApp);

const openEvent = async (person: string, id: number) => {
  await openScreen(person, APP_CALENDAR);
  await act(() => NavigationService.navigate(APP_EVENT, { id }));
  // What there is to earn loads beside the screens.
  if (person === 'resident') await button('Earns 30 points');
};

const addGuest = async (firstName: string) => {
  await press('Add Guest');
  await type('First Name', firstName);
  await type('Last Name', 'Byron');
  await type('E-mail', 'family@example.com');
  await type('Phone Number', '+1 (312) 555-0199');
  await press('Add Guest');
};

test('a sign-up with guests is paid once, also when its answer gets lost', async () => {
  await openEvent('resident', 4);
  await press('Sign up');
  await addGuest('Ada');
  await addGuest('Anne');
  await addGuest('Allegra');
  // They share an e-mail address, but only this one stays at home.
  await press('Remove Anne Byron');
  // They look for something else in between.
  await press('Cancel');
  await act(NavigationService.goBack);
  await act(() => NavigationService.navigate(APP_EVENT, { id: 4 }));
  await press('Sign up');
  await see('For 3 people');
  await see('This event costs $45. We will charge this amount from your card on file.');

  sandbox.next({ path: '/api/training/4', method: 'PUT', lose: true });
  await press('Confirm');
  await see(/Congratulations/);
  await press('Close');
  await see('Going?');
  expect(sandbox.world.payments.charges).toMatchObject([{ cents: 4500 }]);
  const sent = sandbox.requests.filter(({ method }) => method === 'PUT');
  expect(sent).toHaveLength(1);
  const { guests } = await sent[0].json();
  expect(JSON.parse(guests)).toMatchObject([
    { guestFirstName: 'Ada', guestPhone: '13125550199' },
    { guestFirstName: 'Allegra' },
  ]);
});

test('whoever may have paid signs up for nothing until the server has told', async () => {
  await openEvent('resident', 4);
  await press('Sign up');
  sandbox.next({ path: '/api/training/4', method: 'PUT', lose: true });
  sandbox.next({ path: '/api/training', method: 'GET', status: 500, times: 30 });
  await press('Confirm');
  await see(/^Your payment may have gone through/);
  await press('Close');
  await button('Check your sign-up');
  // Nor when they leave the page and come back.
  await act(() => NavigationService.navigate(APP_CALENDAR));
  await act(() => NavigationService.navigate(APP_EVENT, { id: 4 }));
  await button('Check your sign-up');
  expect(screen.queryByText('Sign up')).toBeNull();

  sandbox.clearTroubles();
  await press('Check your sign-up');
  await see('Going?');
  expect(sandbox.world.payments.charges).toHaveLength(1);
});

test('a free event: the last seat is gone, then there is one, and then they stay at home', async () => {
  await openEvent('resident', 2);
  await press('Sign up');
  sandbox.next({
    path: '/api/training/2',
    method: 'PUT',
    status: 409,
    message: 'No seat is left.',
  });
  await press('Confirm');
  await see('No seat is left.');

  await press('Sign up');
  await press('Confirm');
  await see(/Congratulations/);
  await press('Close');
  await see('Would you like to add the event to your calendar?');
  await press('Close');
  await press('NO');
  sandbox.next({ path: '/api/training/2', method: 'PUT', lose: true });
  await press('Yes, cancel RSVP');
  await see('Booking canceled');
  await see('Sign up');
});

test('nobody is congratulated on points that they have earned on another phone meanwhile', async () => {
  await openEvent('resident', 2);
  const resident = sandbox.world.accounts.find(({ email }) => email === 'resident@example.com')!;
  sandbox.world.rewards.credit(resident, 'event:sign-up');
  await press('Sign up');
  await waitFor(() => expect(screen.queryByLabelText('Earns 30 points')).toBeNull());
  await press('Confirm');
  await see('Booking confirmed');
});

/** The server's events are still as they were, until this is called off. */
function showEarlier(fields: Partial<EventRecord>) {
  const { send } = http;
  http.send = async (request) => {
    const answer = await send(request);
    if (!request.url.includes('/api/training/')) return answer;
    const events: EventRecord[] = JSON.parse(answer.text);
    return { ...answer, text: JSON.stringify(events.map((event) => ({ ...event, ...fields }))) };
  };
  return () => {
    http.send = send;
  };
}

test('an event that was free when its page opened charges nobody who has not read its price', async () => {
  const change = showEarlier({ cost: 0 });
  await openEvent('resident', 4);
  await press('Sign up');
  await button('Confirm');
  change();
  await press('Confirm');
  await see('The price has changed. Nothing was charged.');
  expect(sandbox.world.payments.charges).toEqual([]);
  await press('Sign up');
  await see(/^This event costs \$15/);
});

test('nobody pays for a household member who has signed up on their own phone meanwhile', async () => {
  const { accounts, buildings } = sandbox.world;
  Object.assign(buildings[0], { isHoa: true });
  accounts[0].record.householdMembers = [110];
  const change = showEarlier({ clients: [], householdMembersAllowed: true });
  await openEvent('resident', 4);
  await press('Sign up');
  await press('Add Household Members');
  await press('Lena Fischer', 'checkbox');
  await see(/^This event costs \$30/);
  change();
  await press('Confirm');
  await see('The price has changed. Nothing was charged.');
  await see(/^This event costs \$15/);
  expect(sandbox.world.payments.charges).toEqual([]);
});

test('a manager cancels a paid event, and everybody gets their money back', async () => {
  await openEvent('manager', 4);
  await press('Cancel Event');
  await press('Cancel without refund', 'radio');
  await see(/No attendee will receive a refund/);
  await press('Cancel with refund', 'radio');
  await see(/All attendees will receive a refund/);
  sandbox.next({ path: '/api/training/4', method: 'PUT', lose: true });
  await press('Yes, Cancel the Event');
  await see('The event was successfully canceled');
  await see('Canceled');
  expect(screen.queryByText('Cancel Event')).toBeNull();
  expect(sandbox.world.payments.charges.map(({ cents }) => cents)).toEqual([-3000, -1500]);
});
