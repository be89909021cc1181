import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { press, see } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { checkIn } from '../api/events';

const { APP_CALENDAR, APP_EVENT } = SCREEN_NAMES;
const OPEN_HOUSE = 9;

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
afterEach(leaveApp);

const openDoor = async (person: string) => {
  await openScreen(person, APP_CALENDAR);
  await act(() => NavigationService.navigate(APP_EVENT, { id: OPEN_HOUSE }));
  await press('Check in');
};
const sent = (method: string) =>
  sandbox.requests.filter((request) => request.method === method).map(({ url }) => url);

test('a trainer tells a guest from a resident with the same number, and decides no refund', async () => {
  await openDoor('trainer');
  await press('Jonah Fischer', 'checkbox');
  expect(screen.getByRole('checkbox', { name: 'Amara Diallo' })).not.toBeChecked();
  await press('Delete Jonah Fischer');
  await press('Delete');
  await press('Lena Fischer', 'checkbox');
  await press('Delete Lena Fischer');
  await see('This also removes all guests attached to the resident.');
  await press('Cancel');
  await press('Lena Fischer', 'checkbox');
  await press('Amara Diallo', 'checkbox');
  await act(() => NavigationService.goBack());
  await see("This isn't saved yet. Leave without it?");
  await press('Stay');
  // The look before it fails.
  sandbox.next({ path: '/api/training', status: 500 });
  sandbox.next({ path: '/api/checkIn', lose: true });
  await press('Confirm Attendance');
  await see('Check-in Successful');

  expect(sent('DELETE')).toEqual([expect.stringMatching(/removeguest\/9\/116\?refund=null$/)]);
  const body = await sandbox.requests.find(({ method }) => method === 'PUT')?.json();
  expect(body).toEqual({ clients: '[116]', guests: '[]' });
});

/** Another desk's work, of which this one hears nothing by itself. */
async function checkInElsewhere(clientId: number) {
  const { token } = Object.fromEntries(sandbox.requests.at(-1)!.headers);
  const body = JSON.stringify({ clients: `[${clientId}]`, guests: '[]' });
  await sandbox.app.request('/api/checkIn/9', { method: 'PUT', headers: { token }, body });
}

test('whoever has come to another desk keeps nobody else waiting', async () => {
  await openDoor('trainer');
  await press('Amara Diallo', 'checkbox');
  await press('Hugo Lefevre', 'checkbox');
  await checkInElsewhere(116);
  await press('Confirm Attendance');
  await see('Check-in Successful. Amara Diallo has been checked in meanwhile.');
  const body = await sandbox.requests.find(({ method }) => method === 'PUT')?.json();
  expect(body).toEqual({ clients: '[124]', guests: '[]' });
});

/** What the menu at the end of a row offers, as a pull to its side does. */
const choose = async (row: number, action: string) => {
  await fireEvent.press((await screen.findAllByTestId('actionsButton'))[row]);
  await press(action);
};

test('a manager checks a guest in, and removes their resident with a refund', async () => {
  await openDoor('manager');
  await press('Guests of Lena Fischer');
  // Lena, her guest, and then the next resident; whoever is there already can't be moved.
  sandbox.next({ path: '/api/training/9/attendees', status: 500 });
  sandbox.next({ path: '/api/checkIn', lose: true });
  await choose(1, 'Check in');
  await waitFor(() => expect(screen.getAllByText('Checked-in')).toHaveLength(3));
  expect(screen.queryByText('Something went wrong.')).toBeNull();
  const body = await sandbox.requests.find(({ method }) => method === 'PUT')?.json();
  expect(body).toEqual({ clients: '[]', guests: '[116]' });

  await choose(0, 'Remove');
  await press('Remove with refund', 'radio');
  sandbox.next({ path: '/api/training/removeclient', lose: true });
  await press('Yes, Remove');
  await see('User deleted successfully');
  expect(sent('DELETE')).toEqual([expect.stringMatching(/removeclient\/9\/110\?refund=true$/)]);
  expect(sandbox.world.payments.charges).toMatchObject([{ clientId: 110, cents: -3750 }]);
});

test('a queue is checked in without a wait, and nobody twice', async () => {
  await openDoor('manager');
  await see('Amara Diallo');
  // The list is older than the other desk's work.
  await act(() => checkInElsewhere(110));
  sandbox.next({ path: '/api/checkIn/9', delay: 400 });
  await choose(1, 'Check in');
  await choose(0, 'Check in');
  expect(
    await screen.findAllByText('Lena Fischer has been checked in meanwhile.'),
  ).not.toHaveLength(0);
  screen.getByLabelText('Loading');
  await waitFor(() => expect(screen.getAllByText('Checked-in').length).toBeGreaterThan(2));
  expect(sent('PUT')).toHaveLength(1);
});

test('whoever has come to another desk meanwhile stays on the list, and gets nothing back', async () => {
  await openDoor('manager');
  await choose(0, 'Remove');
  await press('Remove with refund', 'radio');
  await act(() => checkIn([110], [], OPEN_HOUSE));
  await press('Yes, Remove');
  await see(/Lena Fischer has been checked in meanwhile/);
  expect(sent('DELETE')).toEqual([]);
});

test('a list that has not come is neither empty nor without an end', async () => {
  sandbox.next({ path: '/api/training/9/attendees', status: 500, message: 'The server rests.' });
  await openDoor('manager');
  await see('The server rests.');
  expect(screen.queryByText('No residents yet')).toBeNull();
  await press('Try again');
  await see('Amara Diallo');
});
