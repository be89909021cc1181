import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { network } from '@/platform/network';
import { storage } from '@/platform/storage';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { takePhoto } from '@/testing/takePhoto';
import type { InternalInspection } from '../records';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
afterEach(leaveApp);

const open = async (name: string, person = 'staff') => {
  await openScreen(person, SCREEN_NAMES.APP_INTERNAL_INSPECTIONS);
  await press(new RegExp(name));
};

/** What a colleague does meanwhile, or sees. */
async function ask(path: string, method = 'GET', body?: unknown) {
  sandbox.world.sessions.set('key', sandbox.world.accounts[2]);
  const answer = await sandbox.app.request(`/api/inspection/${path}`, {
    method,
    headers: { token: 'key' },
    body: JSON.stringify(body),
  });
  return (await answer.json()) as InternalInspection;
}
const asked = (end: string) => sandbox.requests.filter(({ url }) => url.endsWith(end));

test('keeps what two people fill out while a third moves the date', async () => {
  await open('Boilers and pumps');
  await press('Continue Inspection');
  await press('Start Boiler room');
  await button('Next Location');

  const held = await ask('2');
  const [boilers, pumps] = held.rooms ?? [];
  const [pump, ...others] = pumps.roomItems;
  const noisy = { ...pump, hasIssue: true, notes: 'It hums.' };
  await ask('scheduled/2/fill-out', 'POST', [
    boilers,
    { ...pumps, isCheckedByUser: true, roomItems: [noisy, ...others] },
  ]);
  const moved = Date.UTC(2030, 0, 2);
  await ask('scheduled/2', 'PUT', { ...(await ask('2')), assigneeIds: [2], date: moved });

  await press('Next Location');
  await waitFor(async () => expect((await ask('2')).rooms?.[0].isCheckedByUser).toBe(true));
  const latest = await ask('2');
  expect([latest.date, latest.rooms?.[1].roomItems[0].notes]).toEqual([moved, 'It hums.']);
});

test('enters a room again that a slower save of a colleague has undone, and leaves her work alone', async () => {
  await open('Pool before the season');
  await press('Continue Inspection');
  // She has read the rooms before, and her answer takes long.
  const [deck, changing, entrance] = (await ask('4')).rooms ?? [];
  await press('Start Changing rooms');
  await press('Next Location');
  await see('Entrance');
  const [tiles, ...others] = deck.roomItems;
  const loose = { ...tiles, hasIssue: true, notes: 'Two are loose.' };
  await ask('scheduled/4/fill-out', 'POST', [
    { ...deck, isCheckedByUser: true, roomItems: [loose, ...others] },
    changing,
    entrance,
  ]);

  await press('Next Location');
  await waitFor(async () =>
    expect((await ask('4')).rooms?.map((room) => room.isCheckedByUser)).toEqual([true, true, true]),
  );
  const { rooms = [] } = await ask('4');
  expect(rooms[0].roomItems[0].notes).toBe('Two are loose.');
});

test('enters a room again that was undone while the inspection was still being read', async () => {
  await open('Pool before the season');
  await press('Continue Inspection');
  const rooms = (await ask('4')).rooms ?? [];
  const { name } = rooms[0].roomItems[0];
  await button('Start Pool deck');
  let answer = () => {};
  const after = new Promise<void>((resolve) => (answer = resolve));
  sandbox.next({ path: '/api/inspection/4', after });
  await press('Start Pool deck');
  await press('Next Location');
  await see('Changing rooms');
  await ask('scheduled/4/fill-out', 'POST', rooms);
  answer();
  await see(/had overwritten “Pool deck”/);
  expect((await ask('4')).rooms?.[0].isCheckedByUser).toBe(true);
  expect(screen.queryByText(name)).toBeNull();
});

test('takes nobody else for the author of what arrived without an answer', async () => {
  await open('Pool before the season');
  await press('Continue Inspection');
  const room = (await ask('4')).rooms![0];
  const { name } = room.roomItems[0];
  const issue = { hasIssue: true, notes: 'Two', images: ['a.jpg'] };
  const roomItems = [{ ...room.roomItems[0], ...issue }, ...room.roomItems.slice(1)];
  const others = (await ask('4')).rooms!.slice(1);
  await ask('scheduled/4/fill-out', 'POST', [{ ...room, roomItems }, ...others]);
  await press('Start Pool deck');
  await type(`Note on ${name}`, 'Two are loose');

  sandbox.next({ path: '/api/inspection/scheduled/4/fill-out', delay: 300, lose: true });
  await press('Save');
  await waitFor(() => expect(asked('/fill-out')).toHaveLength(1));
  sandbox.next({ path: '/api/inspection/4', status: 500 });
  await see(/^No answer came. What you have entered stays/);
  await type(`Note on ${name}`, 'Three are loose');
  await press('Save');
  await button('Next Location');
  expect((await ask('4')).rooms![0].roomItems[0].notes).toBe('Three are loose');
});

test('saves what others write beside an issue without a photo, and leaves its room open', async () => {
  takePhoto();
  const [deck, ...others] = (await ask('4')).rooms ?? [];
  const [tiles, ...items] = deck.roomItems;
  const roomItems = [{ ...tiles, hasIssue: true, notes: 'Loose' }, ...items];
  await ask('scheduled/4/fill-out', 'POST', [{ ...deck, roomItems }, ...others]);
  await open('Pool before the season');
  await press('Continue Inspection');
  await press('Start Pool deck');
  await press(`${items[0].name}: issue`, 'switch');
  await type(`Note on ${items[0].name}`, 'Torn');
  expect(await button('Save')).toBeDisabled();
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Add photo' })).at(-1)!);
  await press('Take picture');
  await screen.findByRole('image', { name: 'Photo 1' });
  await press('Save');
  await press('Next Location');
  await see('Changing rooms');
  const [left] = (await ask('4')).rooms ?? [];
  expect(left).toMatchObject({ isCheckedByUser: false, roomItems: [{}, { notes: 'Torn' }, {}] });
  jest.restoreAllMocks();
});

test('in a cellar each room keeps what was entered until it is saved, beside what others have done', async () => {
  takePhoto();
  await open('Pool before the season');
  await press('Continue Inspection');
  const rooms = (await ask('4')).rooms ?? [];
  const offline = { isConnected: false, isInternetReachable: false };
  const connection = jest.spyOn(network, 'getStatus').mockResolvedValue(offline);
  for (const { name, roomItems } of rooms) {
    await press(`Start ${name}`);
    await press(`${roomItems[0].name}: issue`, 'switch');
    await type(`Note on ${roomItems[0].name}`, `Broken in: ${name}`);
    await fireEvent.press((await screen.findAllByRole('button', { name: 'Add photo' }))[0]);
    await press('Take picture');
    await screen.findByRole('image', { name: 'Photo 1' });
    await press('Save');
    await see(/^You are offline. What you have entered stays/);
    await button('Next Location');
    await act(NavigationService.goBack);
  }
  expect(await screen.findAllByText('Not saved yet')).toHaveLength(3);
  await waitFor(async () => {
    const kept = await storage.getItem(`draft inspection 4: room ${rooms[2].id}`);
    expect(kept).toContain(`Broken in: ${rooms[2].name}`);
  });

  connection.mockRestore();
  const [first, hers, ...others] = rooms[0].roomItems;
  const issue = { hasIssue: true, notes: 'Hers', images: ['hers.jpg'] };
  const roomItems = [first, { ...hers, ...issue }, ...others];
  await ask('scheduled/4/fill-out', 'POST', [{ ...rooms[0], roomItems }, ...rooms.slice(1)]);
  await press(`Start ${rooms[0].name}`);
  for (const next of ['Next Location', 'Next Location', 'Finish and Submit']) {
    await press('Save');
    await press(next);
  }
  await waitFor(() => expect(screen.queryByText('Not saved yet')).toBeNull());
  const saved = (await ask('4')).rooms ?? [];
  expect(saved.map((room) => room.roomItems[0])).toMatchObject(
    rooms.map(({ name }, index) => ({
      notes: `Broken in: ${name}`,
      images: [`${index + 1}-0_a.jpg`],
    })),
  );
  expect(saved[0].roomItems[1].notes).toBe('Hers');
  await waitFor(async () => expect(await button('Complete Inspection')).toBeEnabled());
  jest.restoreAllMocks();
});

test('in a cellar somebody is led on from item to item, and the next save brings them all', async () => {
  takePhoto();
  await open('Ready to move in');
  await press('Start Inspection');
  await button('Start Kitchen');
  const offline = { isConnected: false, isInternetReachable: false };
  const connection = jest.spyOn(network, 'getStatus').mockResolvedValue(offline);
  await press('Start Kitchen');
  await press('Skip');
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Add photo' }))[0]);
  await press('Take picture');
  await screen.findByRole('image', { name: 'Photo 1' });
  await press('Next Object');
  await see(/^Description: Sink/);
  await press('Good', 'radio');
  // It counts as connected, and nothing comes.
  connection.mockResolvedValue({ isConnected: true });
  sandbox.next({ path: '/api/inspection/1', status: 503 });
  await press('Next Object');
  await see(/^Description: Countertop/);
  connection.mockResolvedValue(offline);
  await press('Go to the main location');
  await press('Refrigerator, not saved yet');
  await press('Next Object');
  await press('Next Location');
  await see('Bathroom');

  connection.mockRestore();
  await act(NavigationService.goBack);
  await press('Start Kitchen');
  await press('Next Location');
  await see('Bathroom');
  const [kitchen] = (await ask('1')).rooms ?? [];
  expect(kitchen).toMatchObject({
    isCheckedByUser: true,
    roomItems: [{ images: ['1-0_a.jpg'] }, { rating: 'Good' }, { isCheckedByUser: true }],
  });
  jest.restoreAllMocks();
});

test('tells who writes about the same as a colleague, and leaves her corrections as they are', async () => {
  takePhoto();
  await open('Pool before the season');
  await press('Continue Inspection');
  await press('Start Pool deck');
  const write = async (notes: string) => {
    const rooms = (await ask('4')).rooms ?? [];
    const [tiles, ...others] = rooms[0].roomItems;
    const roomItems = [{ ...tiles, hasIssue: notes !== '', notes, images: [] }, ...others];
    await ask('scheduled/4/fill-out', 'POST', [
      { ...rooms[0], isCheckedByUser: true, roomItems },
      ...rooms.slice(1),
    ]);
  };
  const { name } = (await ask('4')).rooms![0].roomItems[0];
  await press(`${name}: issue`, 'switch');
  await type(`Note on ${name}`, 'Slippery');
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Add photo' }))[0]);
  await press('Take picture');
  await screen.findByRole('image', { name: 'Photo 1' });
  await write('Two are loose.');
  await press('Save');
  await see(/Somebody else has changed .*Two are loose/);
  expect(await screen.findByLabelText(`Note on ${name}`)).toHaveDisplayValue('Slippery');
  await press('Save');
  await button('Next Location');
  expect((await ask('4')).rooms?.[0].roomItems[0]).toMatchObject({ notes: 'Slippery' });

  await write('');
  await press('Next Location');
  await see('Changing rooms');
  await press('Next Location');
  await see('Entrance');
  expect((await ask('4')).rooms?.[0].roomItems[0]).toMatchObject({ hasIssue: false, images: [] });
  jest.restoreAllMocks();
});

test('keeps a warning that a colleague adds while a photo is sent, and what her slower save undoes', async () => {
  takePhoto();
  await open('Pool before the season');
  await press('Continue Inspection');
  await press('Start Pool deck');
  const [deck, ...rooms] = (await ask('4')).rooms ?? [];
  const [tiles, rail, ...others] = deck.roomItems;
  for (const [index, { name }] of [tiles, rail].entries()) {
    await press(`${name}: issue`, 'switch');
    await type(`Note on ${name}`, 'Slippery');
    await fireEvent.press(screen.getAllByRole('button', { name: 'Add photo' }).at(-1)!);
    await press('Take picture');
    await waitFor(() =>
      expect(screen.getAllByRole('image', { name: 'Photo 1' })).toHaveLength(index + 1),
    );
  }

  sandbox.next({ path: '/api/inspection/scheduled/4/room', delay: 500, times: 2 });
  await press('Save');
  await waitFor(() => expect(asked('/image')).toHaveLength(2));
  const warning = { ...tiles, hasIssue: true, notes: 'Slippery. GAS, do not enter' };
  await ask('scheduled/4/fill-out', 'POST', [
    { ...deck, roomItems: [warning, rail, ...others] },
    ...rooms,
  ]);
  await button('Next Location');
  const notes = (await ask('4')).rooms?.[0].roomItems.map((item) => item.notes);
  expect(notes?.slice(0, 2)).toEqual([warning.notes, 'Slippery']);
  jest.restoreAllMocks();
});

test('moves the date of what has been filled out meanwhile, and takes a refused change back', async () => {
  await open('Ready to move in');
  await see('Luis Herrera');
  const rooms = (await ask('1')).rooms?.map((room) => ({ ...room, isCheckedByUser: true }));
  await ask('scheduled/1/fill-out', 'POST', rooms);

  await press('Select Date');
  await press('Next month');
  await press(/ 15$/);
  await see('Successfully rescheduled inspection');
  const { date, ...latest } = await ask('1');
  expect(new Date(date ?? 0).toISOString()).toMatch(/-15T00:00:00.000Z$/);
  expect(latest.rooms?.every(({ isCheckedByUser }) => isCheckedByUser)).toBe(true);

  sandbox.next({ path: '/api/inspection/scheduled/1', method: 'PUT', status: 409 });
  await press('Assign');
  await press('Ruth Adeyemi', 'checkbox');
  await press('Select');
  await see('Something wrong with update inspection');
  await see('Luis Herrera');
});

test('brings each rating, answer and photo once while the connection comes and goes', async () => {
  takePhoto();
  await open('Ready to move in');
  await press('Start Inspection');
  await press('Start Kitchen');
  await press('Skip');
  await press('Go to the main location');
  await press(/^Sink and faucet/);
  const [place] = await screen.findAllByRole('button', { name: 'Add photo' });
  await fireEvent.press(place);
  await press('Take picture');
  await screen.findByRole('image', { name: 'Photo 1' });
  await press('Good', 'radio');
  await press('Yes', 'radio');

  sandbox.next({ path: '/api/inspection/scheduled/1/fill-out', lose: true });
  sandbox.next({ path: '/api/inspection/scheduled/1/room', delay: 500, lose: true });
  await press('Next Object');
  // Nor can anybody look whether the photo has arrived.
  await waitFor(() => expect(asked('/image')).toHaveLength(1));
  sandbox.next({ path: '/api/inspection/1', status: 500 });
  await see(/no photo is saved twice/);
  await press('Next Object');
  await button('Skip');
  const item = (await ask('1')).rooms?.[0].roomItems[1];
  expect(item).toMatchObject({ isCheckedByUser: true, rating: 'Good', images: ['1-0_a.jpg'] });
  expect(item?.questions?.[0].answer).toBe(true);
  jest.restoreAllMocks();
});

test('goes on with an inspection that a colleague, or a lost try, has started already', async () => {
  await open('Ready to move in');
  await button('Start Inspection');
  await ask('scheduled/1/start', 'POST');
  await press('Start Inspection');
  await see('0% completed');
  expect(asked('/1/start')).toHaveLength(0);
});

test('completes an inspection once, with the note that the first try had', async () => {
  const rooms = (await ask('2')).rooms?.map((room) => ({ ...room, isCheckedByUser: true }));
  await ask('scheduled/2/fill-out', 'POST', rooms);
  await open('Boilers and pumps');
  await press('Continue Inspection');
  await press('Complete Inspection');
  expect(await button('Send')).toBeDisabled();
  await type('Inspection Note', 'All fine.');
  await press('Close');
  await press('Complete Inspection');

  sandbox.next({ path: '/api/inspection/scheduled/2/complete', delay: 500, lose: true });
  await press('Send');
  // Nor can anybody look whether it was done.
  await waitFor(() => expect(asked('/2/complete')).toHaveLength(1));
  sandbox.next({ path: '/api/inspection/2', status: 500, times: Infinity });
  await see('No answer came. Please try again.');
  sandbox.clearTroubles();
  await press('Send');
  await see('"Boilers and pumps" Completed Successfully!');
  expect(asked('/2/complete')).toHaveLength(1);
  expect(await asked('/2/complete')[0].json()).toEqual({ note: 'All fine.', photos: [] });

  await act(() => NavigationService.goBack());
  await see('Pool - Other');
  await waitFor(() => expect(screen.queryByText('Boilers and pumps')).toBeNull());
});

test('opens the inspection that was pressed last', async () => {
  sandbox.next({ path: '/api/inspection/1', delay: 300 });
  await open('Ready to move in');
  await press(/Pool before the season/);
  await see('Continue Inspection');
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  await see('Location: pool');
});

async function beginInspection(place: string) {
  await act(() =>
    NavigationService.push(SCREEN_NAMES.APP_SCHEDULE_INTERNAL_INSPECTION, {
      option: 'template',
      template: { id: 3, name: 'Technical rooms', buildingId: 1 },
    }),
  );
  await press('Common Area', 'radio');
  await type('Enter Common Area Name', place);
}

test('a half-filled schedule is left with a question, one that was sent without', async () => {
  await openScreen('manager', SCREEN_NAMES.APP_INTERNAL_INSPECTIONS);
  await beginInspection('Lobby');
  await act(NavigationService.goBack);
  await press('Stay');

  // It arrives without an answer, and nobody can look whether it did.
  sandbox.next({ path: '/api/inspection', method: 'POST', lose: true });
  sandbox.next({ path: '/api/inspection', method: 'GET', status: 500, times: Infinity });
  await press('Start Inspection');
  await see(/^We don't know whether the inspection was created/);
  sandbox.clearTroubles();
  await press('Start Inspection');
  await see('Creation went successfully');
  expect(asked('/from-template')).toHaveLength(1);
  expect(NavigationService.topScreen()).toBe(SCREEN_NAMES.APP_INTERNAL_INSPECTIONS);
});

test('the next inspection can be created while the last one hangs', async () => {
  await openScreen('manager', SCREEN_NAMES.APP_INTERNAL_INSPECTIONS);
  await beginInspection('Lobby');
  sandbox.next({ path: '/api/inspection', method: 'POST', hang: true });
  await press('Start Inspection');
  await act(NavigationService.goBack);
  await press('Leave');
  await beginInspection('Garage');
  await press('Start Inspection');
  await see('Creation went successfully');
});
