import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getDraft, keepDraft } from '@/core/forms/drafts';
import { SCREEN_NAMES } from '@/core/navigation';
import { fromZone } from '@/core/time/zones';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { setDate } from '@/testing/setDate';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(async () => {
  // Three in the afternoon at the building, wherever the phone is.
  setDate(fromZone(new Date(2027, 2, 10, 15), 'America/Chicago').toISOString());
  sandbox = startSandbox();
  await openScreen('resident', SCREEN_NAMES.APP_GUESTS);
});
afterEach(async () => {
  await leaveApp();
  jest.useRealTimers();
});

/** Once this is there, the app congratulates for each change. */
const REWARD = 'Add a guest and earn 20 points.';

async function pick(row: RegExp, hour: number, day = 10) {
  await press(row);
  const timestamp = Number(new Date(2027, 2, day, hour));
  await fireEvent(await screen.findByTestId('DatePicker'), 'change', {
    nativeEvent: { timestamp },
  });
  await press('OK');
  await waitFor(() => expect(screen.queryByTestId('DatePicker')).toBeNull());
}

async function write(fields: Record<string, string>) {
  await press(/^Guest Information/);
  for (const [label, text] of Object.entries(fields)) await type(label, text);
  await press('Done');
}

test('lets a dog walker in on Mondays from nine to ten, and later with a key', async () => {
  await see(REWARD);
  await press('Add Guest');
  await write({ Name: 'Nora Lind' });
  await press(/^Permission/);
  await press('Weekly');
  await pick(/^Start time/, 9);
  await pick(/^End time/, 9);
  await press('Monday');
  await press('Done');
  await see('End time must be after start time');
  await pick(/^End time/, 10);
  await press('Done');
  await see('Mon\n9:00 AM - 10:00 AM');
  // What was written is still there after a failure.
  sandbox.next({ path: '/api/client/guest', method: 'POST', status: 409, message: 'Too many' });
  await press('Add Guest');
  await see('Too many');
  await press('Add Guest');
  await see('The guest has been created!');
  const [guest] = sandbox.world.guests;
  const monday = { mode: 'weekly', periodicity: [1], type: 'Other', phone: null };
  expect(guest).toMatchObject({ name: 'Nora Lind', ...monday });

  await see(/^Congratulations! You received 20/);
  await press('Close');
  await press('Key access', 'switch');
  expect(await button('Update Guest')).toBeDisabled();
  const email = `nora@${'lind.'.repeat(45)}example`;
  await write({ 'Email (required)': email, 'Phone Number (required)': '3125550188' });
  // A key for this morning would open nothing.
  await press('Update Guest');
  await see('This time is over already. Please choose another one.');
  await press(/^Permission/);
  expect(screen.queryByRole('button', { name: 'Daily' })).toBeNull();
  await pick(/^Start time/, 9, 12);
  await pick(/^End time/, 18, 13);
  await press('Done');
  await press('Update Guest');
  await see('The guest has been updated!');
  expect(guest).toMatchObject({ email, phone: 3125550188, keyAccess: true, mode: 'custom' });
  // The visitors' edition knows them now.
  const visitor = { method: 'POST', body: JSON.stringify({ email }) };
  expect((await sandbox.app.request('/api/client/guest/code', visitor)).ok).toBe(true);
});

test('adds nobody twice when an answer gets lost and nobody can look at once', async () => {
  const { length } = sandbox.world.guests;
  await press('Add Guest');
  await write({ Name: 'Nora Lind' });
  await press(/^Permission/);
  await pick(/^Start time/, 9);
  await pick(/^End time/, 10);
  await press('Done');
  sandbox.next({ path: '/api/client/guest', method: 'POST', lose: true });
  sandbox.next({ path: '/api/client/guests', status: 500 });
  await press('Add Guest');
  await see(/nobody is added twice/);
  // Another one was begun while she was being sent.
  keepDraft('new guest, next', { name: 'Ida Holm' });
  await write({ Name: 'Nora Linden' });
  await press('Add Guest');
  await see('The guest has been created!');
  expect(sandbox.world.guests).toHaveLength(length + 1);
  expect(sandbox.world.guests[0].name).toBe('Nora Linden');
  expect(getDraft('new guest, next')).toEqual({ name: 'Ida Holm' });
});

test('takes the next guest while the last one is still on the way', async () => {
  const add = async (name: string) => {
    await press('Add Guest');
    await write({ Name: name });
    await press(/^Permission/);
    await pick(/^Start time/, 9);
    await pick(/^End time/, 10);
    await press('Done');
  };
  await add('Nora Lind');
  let arrive = () => {};
  const after = new Promise<void>((resolve) => (arrive = resolve));
  sandbox.next({ path: '/api/client/guest', method: 'POST', after });
  await press('Add Guest');
  await press('Back');
  await press('Leave');
  await add('Ida Holm');
  arrive();
  await see('The guest has been created!');
  await see('Ida Holm');
  await press('Add Guest');
  await waitFor(() => expect(sandbox.world.guests[0].name).toBe('Ida Holm'));
  expect(sandbox.world.guests[1].name).toBe('Nora Lind');
});

test('gives a guest the own days back when key access is switched off again', async () => {
  await press(/^Benedikt Wolf/);
  await press('Key access', 'switch');
  await see(/^Custom/);
  await press('Key access', 'switch');
  await see(/^Mon, Wed, Fri/);
  expect(await button('Update Guest')).toBeDisabled();
});

test('leaves a guest for three nights just these, with a key or without', async () => {
  const clara = sandbox.world.guests.find(({ id }) => id === 1)!;
  const { startTime, endTime } = clara;
  await see(REWARD);
  await press(/^Clara Jensen/);
  await press('Key access', 'switch');
  await press('Update Guest');
  await see('The guest has been updated!');
  expect(clara).toMatchObject({ keyAccess: false, mode: 'custom', startTime, endTime });
  await press('Close');
  // Next week a key for them would open nothing.
  setDate('2027-03-17T15:00Z');
  await press('Key access', 'switch');
  await press('Update Guest');
  await see('This time is over already. Please choose another one.');
});

test('gives back no access that was taken away while the profile was open', async () => {
  await see(REWARD);
  await press(/^Benedikt Wolf/);
  const guest = sandbox.world.guests.find(({ id }) => id === 2)!;
  Object.assign(guest, { mode: 'daily', periodicity: [], notes: 'Rings twice.' });
  await write({ Name: 'Ben Wolf' });
  sandbox.next({ path: '/api/client/guest/2', method: 'PUT', lose: true });
  await press('Update Guest');
  await see('The guest has been updated!');
  await press('Close');
  await see('Rings twice.');
  expect(guest).toMatchObject({ name: 'Ben Wolf', mode: 'daily', periodicity: [] });
});

test('drops a guest whom the server has deleted, though the list can’t be loaded again', async () => {
  await press(/^Benedikt Wolf/);
  sandbox.next({ path: '/api/client/guest/2', status: 409, message: 'Busy' });
  const remove = async () => {
    await press('Delete');
    await see('Are you sure you want to delete this guest ?');
    await fireEvent.press(screen.getAllByRole('button', { name: 'Delete' }).at(-1)!);
  };
  await remove();
  await see('Busy');
  // The answer gets lost, and nobody can look: so it is tried again.
  sandbox.next({ path: '/api/client/guest/2', lose: true });
  sandbox.next({ path: '/api/client/guests', status: 500, times: 9 });
  await remove();
  await see(/^We don't know whether this was done/);
  await remove();
  await see('The guest has been deleted!');
  await see('Rosa Delgado');
  expect(screen.queryByText('Benedikt Wolf')).toBeNull();
});

test('says that the guests could not be loaded, and loads them after all', async () => {
  await see('Rosa Delgado');
  await leaveApp();
  sandbox.next({ path: '/api/client/guests', status: 500, message: 'Out of order' });
  await openScreen('resident', SCREEN_NAMES.APP_GUESTS);
  await see('Out of order');
  expect(screen.queryByText('No guests to display')).toBeNull();
  await press('Try again');
  await see('Rosa Delgado');
});
