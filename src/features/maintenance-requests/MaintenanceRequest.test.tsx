import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { keepDraft, useHasUnsent } from '@/core/forms/drafts';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { setUser } from '@/core/session/state';
import { dropPendingAnswers } from '@/core/store';
import { store } from '@/shell/store';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { getLostRequest } from './data/lostRequest';
import { NEW_VALUES } from './data/values';

const PATH = '/api/v2/maintenance';
const CREATED = 'Maintenance request has been created.';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox({ isContrary: true });
});
afterEach(leaveApp);

const open = (name: string) => openScreen(name, SCREEN_NAMES.APP_MAINTENANCE);
const openForm = () =>
  act(() => NavigationService.push(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, { viewMode: 'default' }));

type Step = [row: RegExp, ...options: string[]];

/** Opens the row, chooses there and comes back. */
async function choose(...[row, ...options]: Step) {
  await press(row);
  for (const option of options) await press(option, 'radio');
  await press('Done');
}

const FIELDS = {
  'Brief description': /^Brief description/,
  Subject: /^Subject/,
  Description: /^Description/,
  'Entry note': /^Entry Note/,
};
async function write(text: string, ...fields: (keyof typeof FIELDS)[]) {
  for (const field of fields) {
    await press(FIELDS[field]);
    await type(field, text);
    await press('Done');
  }
}

const newest = () => sandbox.world.maintenanceRequests.at(-1);
const sent = () =>
  sandbox.requests.filter(({ method, url }) => method === 'POST' && url.endsWith(PATH));

// The sandbox takes nothing that the building's system doesn't offer, and no field that it doesn't know.
test.each<[string, (keyof typeof FIELDS)[], Step[], object]>([
  [
    'realpage',
    ['Description'],
    [
      [/^Please choose location/, 'Common Area'],
      [/^Please choose a common/, 'Gym'],
      [/^Category/, 'Plumbing'],
      [/^Problem with/, 'Pipe'],
      [/^Issue \*/, 'Burst'],
      [/^Issue location/, 'Kitchen'],
    ],
    { commonArea: '52', problem: 'PLUMBING-Pipe', issue: 'Pipe-Burst', issueLocation: 1 },
  ],
  [
    'entrata',
    ['Description', 'Entry note'],
    [
      [/^Please choose location/, 'Property'],
      [/^Location/, 'Lobby'],
      [/^Category/, 'Water'],
      [/^Problem/, 'Burst pipe'],
    ],
    { category: 'Water', issue: 'Burst pipe', location: 'Lobby' },
  ],
  [
    'yardi',
    ['Brief description', 'Description', 'Entry note'],
    [
      [/^Category/, 'Pest Control'],
      [/^Subcategory/, 'Inspection'],
      [/^Priority/, 'High'],
    ],
    { category: 'Pest Control', subcategory: 'Inspection', priority: 'High' },
  ],
  [
    'salesforce',
    ['Subject', 'Description'],
    [
      [/^Category/, 'Heating/Cooling'],
      [/^Area of Concern/, 'Other'],
      [/Covid/, 'No'],
    ],
    { maintenanceIssueLocation: 'Other', problem: 'null', covid: 'No', flu: '' },
  ],
  [
    'resman',
    ['Description'],
    [
      [/^Category/, 'Locks & Keys'],
      [/^Areas/, 'Kitchen', 'Hallway', 'Kitchen'],
      [/^Priority/, 'Urgent'],
    ],
    { category: 'Locks & Keys', location: ['Hallway'], commonArea: 'l-12b' },
  ],
])('a resident of a %s building files a request', async (name, texts, steps, expected) => {
  const onGoBack = jest.fn();
  // Above the list, the form opens by itself.
  await openScreen(name, SCREEN_NAMES.APP_REQUEST_MAINTENANCE, { viewMode: 'default', onGoBack });
  await write('Help!', ...texts);
  for (const step of steps) await choose(...step);
  await press('Create Request');
  await see(CREATED);
  expect(newest()).toMatchObject({ description: 'Help!', ...expected });
  expect(onGoBack).toHaveBeenCalledWith('ok');
  // Only Salesforce leaves the request on the screen.
  expect(screen.queryByText('Subject *') !== null).toBe(name === 'salesforce');
});

test("RealPage stores its category by an id, the resident's list tells its name", async () => {
  await open('realpage');
  await button('Create Request');
  await act(() => NavigationService.goBack());
  await see('Plumbing');
});

async function find(row: RegExp, field: string, text: string, person: string) {
  await press(row);
  await type(field, text);
  await fireEvent(screen.getByLabelText(field), 'submitEditing');
  await press(person, 'radio');
  await press('Done');
}
const findUnit = (text: string, person: string) =>
  find(/^Unit/, 'Search by name, surname, apt #', text, person);

test('nothing that a manager chose for one building goes along to the next one', async () => {
  await open('manager');
  await openForm();
  await choose(/^Building/, 'Aster Court');
  await findUnit('rita', 'Rita Alvarez #210');
  await choose(/^Please choose location/, 'Common Area');
  await choose(/^Category/, 'Plumbing');
  await write('Dark', 'Description');

  await choose(/^Building/, 'Cedar Row');
  await choose(/^Request Type/, 'Common Area');
  await choose(/^Category/, 'Electrical');
  await choose(/^Priority/, 'Low');
  await write('Lamp', 'Brief description', 'Entry note');
  await press('Create Request');
  await see(CREATED);
  const form: unknown = await sent().at(-1)?.formData();
  expect(Object.fromEntries(form as Iterable<[string, string]>)).toEqual({
    buildingId: '7',
    briefDescription: 'Lamp',
    category: 'Electrical',
    subcategory: '',
    priority: 'Low',
    description: 'Dark',
    enterPermission: 'true',
    entryNote: 'Lamp',
    pets: 'false',
    yardi: 'true',
  });
});

test("another part of an Entrata building has problems of its own, and the manager's team", async () => {
  await open('manager');
  await openForm();
  await choose(/^Building/, 'Birch Landing');
  await find(/^Assignee/, 'Search by name, surname', 'luis', 'Luis Herrera');
  await choose(/^Location/, 'Kitchen');
  await choose(/^Category/, 'Water');
  // He has the same lists as the building.
  await findUnit('ethan', 'Ethan Cole #18');
  expect(await button(/^Category\W*Water/)).toBeOnTheScreen();
  await findUnit('gus', 'Gus Palmer #G2');
  expect(await button('Location *')).toBeOnTheScreen();
  expect(screen.queryByText(/^Category/)).toBeNull();
  // What was chosen comes back with its lists, as after a failure of theirs.
  await findUnit('ethan', 'Ethan Cole #18');
  expect(await button(/^Category\W*Water/)).toBeOnTheScreen();
  await findUnit('gus', 'Gus Palmer #G2');
  await choose(/^Location/, 'Bathroom');
  await choose(/^Problem/, 'Leaking faucet');
  await write('It drips', 'Description', 'Entry note');
  await press('Create Request');
  await see(CREATED);
  expect(newest()).toMatchObject({ clientId: 157, assignee: 102, location: 'Bathroom' });
});

test('whoever has no list of buildings files for the own one', async () => {
  await open('shift');
  await openForm();
  expect(screen.queryByText('Building *')).toBeNull();
  await findUnit('807', '#807');
  await choose(/^Category/, 'Doors');
  await write('It sticks', 'Description');
  await press('Create Request');
  await see(CREATED);
  expect(newest()).toMatchObject({ buildingId: 1, category: 'Doors' });
});

test('whoever gets another building while they write files for the one they wrote for', async () => {
  await open('shift');
  await openForm();
  await findUnit('807', '#807');
  await choose(/^Category/, 'Doors');
  await write('It sticks', 'Description');
  const { user } = store.getState().session;
  await act(() => store.dispatch(setUser({ ...user!, buildingId: { id: 7, name: 'Cedar Row' } })));
  await press('Create Request');
  await see(CREATED);
  expect(newest()).toMatchObject({ buildingId: 1, unit: '807' });
});

test('when a system is down, a short request does; when it is back, its choices start anew', async () => {
  await open('yardi');
  sandbox.next({ path: '/api/yardi/config', status: 500, message: 'Yardi is down.' });
  await openForm();
  await see(/Yardi is down/);
  await choose(/^Category/, 'Plumbing');
  await write('Burst pipe', 'Description');
  expect(await button('Create Request')).toBeEnabled();

  await press('Try again');
  expect(await button('Priority *')).toBeOnTheScreen();
  expect(await button('Category *')).toBeOnTheScreen();
  expect(await button(/Burst pipe/)).toBeOnTheScreen();
});

test('a request opens by its id above a half-filled form, which stays as it is', async () => {
  await open('resident');
  await openForm();
  await choose(/^Category/, 'Floors');
  sandbox.next({ path: `${PATH}/902`, status: 500, message: 'Not now.' });
  const notice = { viewMode: 'default', maintenanceId: '902' } as const;
  await act(() => NavigationService.push(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, notice));
  await see('Not now.');
  expect(screen.queryByText('Create Request')).toBeNull();
  await press('Try again');
  await see('HVAC');
  await press('Cancel Request');
  // What counts is what the server has done.
  sandbox.next({ path: `${PATH}/902`, method: 'PUT', lose: true });
  await press('Proceed');
  await see('Your request has been canceled.');
  await see('Canceled');
  await act(() => NavigationService.goBack());
  expect(await button(/^Category \*\W*Floors/)).toBeOnTheScreen();
});

test('an unsent comment stays typed; a sent one shows, whatever the list holds', async () => {
  await open('manager');
  const notice = { viewMode: 'default', maintenanceId: 985 } as const;
  await act(() => NavigationService.push(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, notice));
  // Nobody works on it yet.
  await see('Assignee');
  await type('Write comment...', 'We come at nine.');
  sandbox.next({ path: '/api/salesforce', status: 409, message: 'Not now.' });
  await press('Send comment');
  await see('Not now.');
  await act(() => NavigationService.goBack());
  await press('Stay');
  expect(await screen.findByLabelText('Write comment...')).toHaveDisplayValue('We come at nine.');
  sandbox.next({ path: '/api/salesforce', lose: true });
  sandbox.next({ path: `${PATH}/985`, status: 500, times: Infinity });
  await press('Send comment');
  await see(/^We don't know whether this was done/);
  sandbox.clearTroubles();
  await press('Send comment');
  await see('We come at nine.');
  expect(screen.getByLabelText('Write comment...')).toHaveDisplayValue('');
  expect(screen.getAllByTestId('comment')).toHaveLength(2);
});

test('after a lost answer the app looks itself; nothing is filed twice or written again', async () => {
  // No points, no congratulation over the list.
  sandbox.world.settings[1].loyalty.isPointsAccumulationEnabled = false;
  await open('resident');
  const fill = async (text: string) => {
    await press('Start New Request');
    await choose(/^Category/, 'Floors');
    await write(text, 'Description');
    await press('Create Request');
  };
  sandbox.next({ path: PATH, method: 'POST', lose: true });
  await fill('It creaks');
  await see(CREATED);
  await act(() => NavigationService.goBack());

  sandbox.next({ path: PATH, method: 'POST', lose: true });
  // The look as the form opens is answered, the one after it was sent isn't.
  sandbox.next({ path: PATH, method: 'GET' });
  sandbox.next({ path: PATH, method: 'GET', status: 500 });
  await fill('It groans');
  await see(/^We don't know whether your request has arrived/);
  await press('Create Request');
  await see(CREATED);
  await act(() => NavigationService.goBack());

  // An earlier request in the same words isn't this one. Whoever leaves to look finds the form as it was.
  sandbox.next({ path: PATH, method: 'POST', status: 500 });
  await fill('It groans');
  await see(/^We don't know whether your request has arrived/);
  await act(() => NavigationService.goBack());
  await press('Start New Request');
  expect(await button(/^Category \*\W*Floors/)).toBeOnTheScreen();
  await press('Create Request');
  await see(CREATED);
  await act(() => NavigationService.goBack());

  // Nor does it stand there again once it has arrived.
  sandbox.next({ path: PATH, method: 'POST', lose: true });
  sandbox.next({ path: PATH, method: 'GET' });
  sandbox.next({ path: PATH, method: 'GET', status: 500 });
  await fill('It squeaks');
  await see(/^We don't know whether your request has arrived/);
  await act(() => NavigationService.goBack());
  // The next one was begun while it was being sent.
  const next = { values: { ...NEW_VALUES, description: 'It hums' }, chosen: {} };
  keepDraft('new repair request, next', next);
  await press('Start New Request');
  expect(await button(/^Description \*\W*It hums/)).toBeOnTheScreen();
  const texts = sandbox.world.maintenanceRequests.map(({ description }) => description);
  expect(texts.slice(-4)).toEqual(['It creaks', 'It groans', 'It groans', 'It squeaks']);
});

test('what was corrected after a lost answer is filed as it is now', async () => {
  await open('resident');
  await press('Start New Request');
  await choose(/^Category/, 'Floors');
  await write('It creaks', 'Description');
  sandbox.next({ path: PATH, method: 'POST', lose: true });
  sandbox.next({ path: PATH, method: 'GET', status: 500 });
  await press('Create Request');
  await see(/^We don't know whether your request has arrived/);
  await choose(/^Category/, 'Doors');
  await press('Create Request');
  await see(/What you sent first had arrived, too/);
  const categories = sandbox.world.maintenanceRequests.map(({ category }) => category);
  expect(categories.slice(-2)).toEqual(['Floors', 'Doors']);
});

test('nothing waits any more of a request that was given up after a lost answer', async () => {
  await open('resident');
  await press('Start New Request');
  await choose(/^Category/, 'Floors');
  await write('It creaks', 'Description');
  sandbox.next({ path: PATH, method: 'POST', status: 500 });
  await press('Create Request');
  await see(/^We don't know whether your request has arrived/);
  await act(() => NavigationService.goBack());
  sandbox.next({ path: PATH, method: 'GET', status: 500 });
  await press('Start New Request');
  await press('Start anew');
  expect(await button('Description *')).toBeOnTheScreen();
  // What is written from now on wasn't found there.
  await write('It drips', 'Description');
  expect(screen.queryByRole('button', { name: 'Start anew' })).toBeNull();
  await act(() => NavigationService.goBack());
  await press('Leave');
  const { result } = await renderHook(useHasUnsent);
  expect(result.current).toBe(false);
});

test('what somebody wrote is not in the form of the next person', async () => {
  await open('resident');
  await press('Start New Request');
  await choose(/^Category/, 'Floors');
  await write('It creaks', 'Description');
  sandbox.next({ path: PATH, method: 'POST', delay: 200, status: 500 });
  const pressing = press('Create Request');
  while (sent().length === 0) await new Promise((resolve) => setTimeout(resolve, 20));
  await act(dropPendingAnswers);
  await pressing;
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  expect(getLostRequest('new repair request')).toBeUndefined();
});

test('a text counts before "Done", in a second form, too; the first asks before it is dropped', async () => {
  await open('resident');
  await press('Start New Request');
  await press(FIELDS.Description);
  await type('Description', 'It drips');
  await openForm();
  expect(await button(/^Description \*\W*It drips/)).toBeOnTheScreen();
  // To the text, to the first form, and out of it.
  for (let step = 0; step < 3; step += 1) await act(() => NavigationService.goBack());
  await press('Stay');
  expect(await button(/^Description \*\W*It drips/)).toBeOnTheScreen();
  await act(() => NavigationService.goBack());
  await press('Leave');
  await press('Start New Request');
  expect(await button('Description *')).toBeOnTheScreen();
});

test('where the form closes, the screen below congratulates', async () => {
  const { buildings, settings } = sandbox.world;
  Object.assign(
    buildings.find(({ id }) => id === 9)!,
    { loyaltyAvailable: true },
  );
  settings[9].loyalty = { isLoyaltySystemEnabled: true, isPointsAccumulationEnabled: true };
  await open('resman');
  await see('Send a maintenance request and earn 20 points.');
  await press('Start New Request');
  await write('Key lost', 'Description');
  await choose(/^Category/, 'Locks & Keys');
  await choose(/^Areas/, 'Hallway');
  await choose(/^Priority/, 'Normal');
  await press('Create Request');
  await see(/^Congratulations! You received 20 point/);
  await press('Close');
  expect(await button('Start New Request')).toBeOnTheScreen();
  await see('Key lost');
});
