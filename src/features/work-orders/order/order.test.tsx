import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { hideMessage } from '@/core/flashMessage';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { outdated } from '@/core/requests/answers';
import { selectIsEmergency } from '@/features/maintenance-requests/state/maintenanceRequests';
import { store } from '@/shell/store';
import { endMessaging, startChats } from '@/testing/messaging';
import { openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { setDate } from '@/testing/setDate';
import { takePhoto } from '@/testing/takePhoto';

let sandbox: ReturnType<typeof startChats>;
beforeEach(() => {
  // Ten past noon in Portland, a Wednesday.
  setDate('2027-03-10T20:10:00Z');
  sandbox = startChats();
});
afterEach(async () => {
  await endMessaging();
  await act(hideMessage);
  jest.useRealTimers();
});

const orderOf = (id: number) => sandbox.world.maintenanceRequests.find((one) => one.id === id);

/** As a tapped notice does. */
async function openOrder(person: string, id: number) {
  await openScreen(person, SCREEN_NAMES.APP_MAINTENANCE);
  await act(() =>
    NavigationService.push(SCREEN_NAMES.APP_STAFF_REQUEST_MAINTENANCE, { maintenanceId: `${id}` }),
  );
}

test('a repair goes through its four tasks, each once the server has accepted the last', async () => {
  const path = '/api/v2/maintenance/901';
  sandbox.next({ path, status: 500, message: 'Not now.' });
  await openOrder('staff', 901);
  await see('Not now.');
  await press('Try again');
  await see('Assign somebody');
  expect(await button('Schedule')).toBeDisabled();
  await press('Assign');
  await press('Luis Herrera');
  await see('Choose date and time');

  await press('Schedule');
  await press('Thursday, March 11');
  sandbox.next({ path, method: 'PUT', status: 422, message: 'That hour is taken.' });
  await press('10:00AM');
  await see('That hour is taken.');
  await press('Back');
  await see('Choose date and time');
  await press('Schedule');
  await press('Thursday, March 11');
  await press('10:30AM');
  await see('03/11/2027 10:30 AM');

  await press('Add Photo');
  await press('Start');
  await see('Your request has been started.');
  await press('Complete Request');
  expect(await button('Save')).toBeDisabled();
  await fireEvent.changeText(await screen.findByTestId('CompleteTextArea'), 'A new washer.');
  sandbox.next({ path, method: 'PUT', lose: true });
  await press('Save');
  // Only the answer got lost.
  await see('Your request has been finished.');
  await see('Finished');
  expect(orderOf(901)).toMatchObject({ status: 'Finished', jobSummaryMessage: 'A new washer.' });
  expect(await button('Cancel Request')).toBeDisabled();
});

test('the photos of a damage outlast a new visit, whose start adds to them', async () => {
  const photos = ['door.jpg', 'hinge.jpg', 'frame.jpg'];
  Object.assign(orderOf(902)!, { beforeRepairPhotos: photos, startRepairDate: Date.now() });
  takePhoto();
  await openOrder('staff', 902);
  await press('Reschedule');
  await press('Thursday, March 11');
  await press(/^9:00AM/, 'radio');
  const moved = { beforeRepairPhotos: photos, startRepairDate: null };
  await waitFor(() => expect(orderOf(902)).toMatchObject(moved));

  await press('Edit Photo');
  await press('Add photo');
  await press('Take picture');
  await screen.findByLabelText('Photo 4 of 4');
  await press('Start');
  const more = [...photos, expect.stringMatching(/a\.jpg$/)];
  await waitFor(() => expect(orderOf(902)?.beforeRepairPhotos).toEqual(more));
  jest.restoreAllMocks();
});

test("a visit keeps to the building's clock and to the assignee's time", async () => {
  await openOrder('technician', 980);
  await press('Schedule');
  await press('Wednesday, March 10');
  expect(await button('11:30AM')).toBeDisabled();
  await press('1:00PM');
  await see('03/10/2027 01:00 PM');
  expect(orderOf(980)?.scheduledDate).toBe(Date.UTC(2027, 2, 10, 13));

  // Of the resident's ranges, those that are over can't be chosen. In this building there is no chat.
  Object.assign(orderOf(980)!, { clientTimeframePreference: 'morning' });
  await act(() => outdated('maintenance'));
  await press('Reschedule');
  await press('Wednesday, March 10');
  await see(/^12:00PM/);
  expect(screen.queryByText(/^9:00AM/)).toBeNull();
  await press('Back');
  await button('Call');
  expect(screen.queryByRole('button', { name: 'Chat' })).toBeNull();
});

test('residents can be written to where the server tells no more of a building than its name', async () => {
  const { buildings } = sandbox.world;
  const place = buildings.findIndex(({ id }) => id === 2);
  buildings[place] = { id: 2, name: buildings[place].name };
  await openOrder('technician', 980);
  await button('Chat');
});

test('an emergency asks for somebody until one is assigned', async () => {
  await openOrder('staff', 904);
  await see(/Please assign or cancel the request/);
  await press('Assign');
  await press('Luis Herrera');
  await see('Choose date and time');
  expect(screen.queryByText(/Please assign or cancel/)).toBeNull();
  await button('Set as Non-Emergency');
});

test('an emergency ends when the server agrees, whatever becomes of the reload', async () => {
  await openOrder('staff', 904);
  await waitFor(() => expect(selectIsEmergency(store.getState())).toBe(true));
  sandbox.next({ path: '/api/v2/maintenance/904/deescalate', status: 409, message: 'Not yet.' });
  await press('Set as Non-Emergency');
  await press('Yes, Set as Non-Emergency');
  await see('Not yet.');
  sandbox.next({ path: '/api/v2/maintenance/emergency', status: 500 });
  await press('Yes, Set as Non-Emergency');
  await see('Work request set as non-emergency');
  await waitFor(() => expect(NavigationService.topScreen()).toBe(SCREEN_NAMES.APP_MAINTENANCE));
  expect(selectIsEmergency(store.getState())).toBe(false);
});

test('whoever ends an emergency in the middle of its summary goes on writing', async () => {
  Object.assign(orderOf(904)!, { assignee: 2, startRepairDate: Date.now() });
  await openOrder('staff', 904);
  await press('Complete Request');
  await fireEvent.changeText(await screen.findByTestId('CompleteTextArea'), 'The pipe is tight.');
  await press('Close');
  await press('Set as Non-Emergency');
  await press('Yes, Set as Non-Emergency');
  await see('Work request set as non-emergency');
  await waitFor(() =>
    expect(NavigationService.topScreen()).toBe(SCREEN_NAMES.APP_STAFF_REQUEST_MAINTENANCE),
  );
  expect(screen.queryByText(/Leave without it/)).toBeNull();
  await press('Complete Request');
  expect(await screen.findByDisplayValue('The pipe is tight.')).toBeOnTheScreen();
});

test('a cancelled emergency no longer marks the home page', async () => {
  await openOrder('staff', 904);
  await waitFor(() => expect(selectIsEmergency(store.getState())).toBe(true));
  await press('Cancel Request');
  await press('Proceed');
  await see('Your request has been canceled.');
  await waitFor(() => expect(selectIsEmergency(store.getState())).toBe(false));
});

test('a work order and the card in its chat agree, wherever it has been changed', async () => {
  await openScreen('staff', SCREEN_NAMES.APP_MAINTENANCE);
  const room = { conversationUniqueName: '1_MTRQ_901' };
  await act(() => NavigationService.push(SCREEN_NAMES.APP_CHAT_ROOM, room));
  await press('Show more');
  await press('Assign');
  await press('Luis Herrera');
  await press('Go to request');
  await see('Choose date and time');
  await press('Status: Pending');
  await press('On Hold', 'radio');
  await press('Done');
  await button('Status: On Hold');
  await press('Chat');
  await button('Go to request');
  await see('On Hold');
});

test('an order and its chat lead to each other; nothing piles up, and what is written stays', async () => {
  Object.assign(orderOf(902)!, { startRepairDate: Date.now() });
  await openOrder('staff', 902);
  await press('Chat');
  await press('Go to request');
  await press('Chat');
  await button('Go to request');
  for (const place of ['ChatRooms', 'StaffRequestMaintenance', 'Maintenance']) {
    await act(() => NavigationService.goBack());
    expect(NavigationService.topScreen()).toBe(place);
  }

  await act(() =>
    NavigationService.push(SCREEN_NAMES.APP_STAFF_REQUEST_MAINTENANCE, { maintenanceId: 902 }),
  );
  await press('Chat');
  await press('Go to request');
  await press('Complete Request');
  await fireEvent.changeText(await screen.findByTestId('CompleteTextArea'), 'The door shuts.');
  await press('Close');
  await press('Chat');
  // Nobody asks whether to leave it, and it isn't written twice.
  await press('Go to request');
  await act(() => NavigationService.goBack());
  await press('Stay');
  await button('Cancel Request');
});

test('the status can be set by hand, and the history tells of it', async () => {
  await openOrder('shift', 902);
  await press('Status: In Progress');
  await press('On Hold', 'radio');
  await press('Done');
  await button('Status: On Hold');
  await press('Activity', 'tab');
  await see('On Hold');
  await press('Details', 'tab');

  // A colleague's choice that is on the screen before the own one doesn't stand in its way.
  await press('Status: On Hold');
  orderOf(902)!.status = 'Pending';
  await act(() => outdated('maintenance'));
  await waitFor(() => expect(screen.getByRole('radio', { name: 'Pending' })).toBeChecked());
  await press('In Progress', 'radio');
  await press('Done');
  await button('Status: In Progress');
});

test('what a colleague has done since the page was opened stays, and is told', async () => {
  const begun = { scheduledDate: Date.UTC(2027, 2, 12, 9), startRepairDate: Date.now() };
  await openOrder('staff', 901);
  await see('Assign somebody');
  Object.assign(orderOf(901)!, { assignee: 111 });
  await press('Assign');
  await press('Luis Herrera');
  await see('This request has been assigned to Ruth Adeyemi meanwhile.');
  await see('Choose date and time');

  await press('Reassign');
  Object.assign(orderOf(901)!, begun);
  await press('Luis Herrera');
  await see('This repair has been started meanwhile.');
  await see('03/12/2027 09:00 AM');
  expect(orderOf(901)).toMatchObject({ assignee: 111, ...begun });

  const moved = { scheduledDate: Date.UTC(2027, 2, 13, 9) };
  await press('Reschedule');
  await press('Thursday, March 11');
  Object.assign(orderOf(901)!, moved);
  await press('9:00AM');
  await see('This visit has been scheduled for 03/13/2027 09:00 AM meanwhile.');
  expect(orderOf(901)).toMatchObject(moved);

  await press('Add Photo');
  Object.assign(orderOf(901)!, { beforeRepairPhotos: ['door.jpg'] });
  await press('Save');
  await see('The photos are saved.');
  const { startRepairDate } = begun;
  expect(orderOf(901)).toMatchObject({ beforeRepairPhotos: ['door.jpg'], startRepairDate });

  // Only somebody else plans the visit anew.
  await press('Reassign');
  await press('Ruth Adeyemi');
  await waitFor(() => expect(screen.queryByText('Proposed')).toBeNull());
  expect(orderOf(901)).toMatchObject({ ...moved, startRepairDate });
  await press('Reassign');
  await press('Luis Herrera');
  await see('Staff assigned successfully. Please schedule the visit anew.');
  expect(orderOf(901)?.scheduledDate).toBeNull();
});

test('a job summary stays when a colleague is faster, and hers too', async () => {
  await openOrder('staff', 902);
  const hers = { status: 'Finished', jobSummaryMessage: 'A new door.' };
  Object.assign(orderOf(902)!, { startRepairDate: Date.now() });
  await act(() => outdated('maintenance'));
  await press('Complete Request');
  await fireEvent.changeText(await screen.findByTestId('CompleteTextArea'), 'The door shuts.');
  Object.assign(orderOf(902)!, hers);
  await press('Save');
  await see('This request has been finished meanwhile.');
  expect(screen.getByDisplayValue('The door shuts.')).toBeOnTheScreen();
  expect(await button('Save')).toBeDisabled();
  expect(orderOf(902)).toMatchObject(hers);
});

test('the finished order holds what was written and photographed before, however it is finished', async () => {
  Object.assign(orderOf(902)!, { startRepairDate: Date.now() });
  takePhoto();
  await openOrder('staff', 902);
  await press('Add Photo');
  await press('Add photo');
  await press('Take picture');
  await screen.findByLabelText('Photo 1 of 1');
  await press('Close');
  await press('Complete Request');
  await fireEvent.changeText(await screen.findByTestId('CompleteTextArea'), 'The door shuts.');
  await press('Close');

  await press('Status: In Progress');
  await press('Finished', 'radio');
  await press('Done');
  expect(await screen.findByDisplayValue('The door shuts.')).toBeOnTheScreen();
  await press('Save');
  await see('Your request has been finished.');
  expect(orderOf(902)).toMatchObject({
    status: 'Finished',
    jobSummaryMessage: 'The door shuts.',
    beforeRepairPhotos: [expect.stringMatching(/a\.jpg$/)],
  });
  jest.restoreAllMocks();
});

test('a note whose answer got lost is there once, after another try too', async () => {
  const path = '/api/v2/maintenance/902/note';
  await openOrder('staff', 902);
  await press('Notes');
  await press('Leave a note');
  await type('Note', 'The key is at the desk.');
  sandbox.next({ path, method: 'POST', lose: true });
  sandbox.next({ path, method: 'GET', status: 500, times: Infinity });
  await press('Done');
  await see(/We don't know whether this was done/);
  sandbox.clearTroubles();
  await press('Done');
  await waitFor(() => expect(screen.queryByLabelText('Note')).toBeNull());
  expect(orderOf(902)?.notes).toHaveLength(1);
});

test('the next note can be written while the last one hangs', async () => {
  const write = async (note: string) => {
    await press('Notes');
    await press('Leave a note');
    await type('Note', note);
    await press('Done');
  };
  await openOrder('staff', 902);
  sandbox.next({ path: '/api/v2/maintenance/902/note', method: 'POST', hang: true });
  await write('The key is at the desk.');
  await act(NavigationService.goBack);
  await press('Leave');
  await write('The lamp is on its way.');
  await see('The lamp is on its way.');
});

test("a colleague's note in the same words doesn't stand for one with a photo", async () => {
  takePhoto();
  const note = 'Nobody at home.';
  const hers = {
    id: 1,
    note,
    photos: [],
    author: 'Ruth Adeyemi',
    updatedAt: '2027-03-10T20:10:01Z',
  };
  Object.assign(orderOf(902)!, { notes: [hers] });
  await openOrder('staff', 902);
  await press('Notes');
  await press('Leave a note');
  await type('Note', note);
  await press('Add photo');
  await press('Take picture');
  await button('Remove photo 1');
  sandbox.next({ path: '/api/v2/maintenance/902/note', method: 'POST', status: 500 });
  await press('Done');
  await see(/We don't know whether this was done/);
  await press('Done');
  await waitFor(() => expect(orderOf(902)?.notes).toHaveLength(2));
  jest.restoreAllMocks();
});

test('a technician reads names in place of ids, and what waits at the door', async () => {
  Object.assign(orderOf(982)!, { locationType: 4, commonArea: '52', entryNote: 'Ring twice.' });
  await openOrder('technician', 982);
  await press(/View all/);
  for (const text of ['Plumbing', 'Toilet', 'Keeps running', 'Bathroom', 'Gym', 'Ring twice.']) {
    expect((await screen.findAllByText(text)).length).toBeGreaterThan(0);
  }
  expect(sandbox.requests.filter(({ url }) => url.includes('/real-page/config'))).toHaveLength(1);
});

test.each([
  ['Entrata', 983, ['Dead outlet', 'Bedroom', 'The cat may not leave the flat.', 'Pets']],
  ['Yardi', 984, ['Ants in the kitchen', 'cedar-north', 'Please ring twice.', 'Pets']],
  ['Salesforce', 985, ['Leak under the sink', 'Kitchen', 'Tested positive for Covid', 'Photos']],
  ['ResMan', 986, ['Hallway', 'Urgent']],
])('a technician reads what %s asks residents, and nothing else', async (system, id, texts) => {
  await openOrder('technician', id);
  await press(/View all/);
  for (const text of texts) {
    expect((await screen.findAllByText(text)).length).toBeGreaterThan(0);
  }
  expect(screen.queryByText('Pets') === null).toBe(system === 'ResMan');
});

test('of two chat buttons, the one pressed last opens its chat', async () => {
  await openScreen('staff', SCREEN_NAMES.APP_MAINTENANCE);
  const [first, second] = await screen.findAllByRole('button', { name: 'Chat' });
  sandbox.next({ path: '/api/twilio-chat', delay: 200 });
  await fireEvent.press(first);
  await fireEvent.press(second);
  await button('Go to request');
  expect(await screen.findAllByText('Maya Okafor')).not.toHaveLength(0);
  expect(screen.queryByText('Lena Fischer')).toBeNull();
});

test('an order from years ago, whose lists are null, opens all the same', async () => {
  const lists = { photos: null, beforeRepairPhotos: null, jobSummaryPhotos: null };
  Object.assign(orderOf(901) ?? {}, lists, { comments: null, createdAt: null });
  await openOrder('staff', 901);
  await see('Assign somebody');
});
