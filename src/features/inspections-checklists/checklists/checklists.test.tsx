import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getDraft, keepDraft } from '@/core/forms/drafts';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, sign, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { takePhoto } from '@/testing/takePhoto';
import type { AssignedChecklist } from '../records';
import { getChecklists, getUpdateChecklist } from './api';

/** The phone draws the signature. */
jest.mock('react-native-svg/lib/commonjs/fabric/NativeSvgViewModule', () => ({
  default: {
    toDataURL: (_view: number, _size: object, callback: (data: string) => void) =>
      callback('signed'),
  },
}));

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
  // No points, no congratulation.
  sandbox.world.settings[1].loyalty.isPointsAccumulationEnabled = false;
  takePhoto();
});
afterEach(async () => {
  await leaveApp();
  jest.restoreAllMocks();
});

const open = async (name: string, person = 'resident') => {
  await openScreen(person, SCREEN_NAMES.APP_CHECKLISTS);
  await press(new RegExp(`^(Start|Update) ${name}`));
};
/** As the server has it. */
const held = async (id: number) =>
  (await getChecklists()).data.checklists.find((one) => one.id === id) as AssignedChecklist;
const itemsOf = ({ rooms = [] }: AssignedChecklist) => rooms.flatMap(({ roomItems }) => roomItems);

test('brings each photo of a guided walk to the server once, also after a lost answer', async () => {
  await open('Move-out of apartment 1206', 'neighbour');
  await press('Start Kitchen');
  await press('Skip');
  await press('Add photo');
  await press('Take picture');
  await screen.findByRole('image', { name: 'Photo 1' });

  sandbox.next({ path: '/api/checklist-assigned/12/item', lose: true });
  await press('Next Object');
  await button('Next Location');
  expect(itemsOf(await held(12))[0]).toMatchObject({
    isCheckedByUser: true,
    images: ['1-0_a.jpg'],
  });
});

test('a room keeps what was typed there; nobody signs, or logs out unasked, before it is saved', async () => {
  await open('Move-out of apartment 1204');
  await press('Start Kitchen');
  await press('Refrigerator: issue', 'switch');
  await type('Note on Refrigerator', 'It hums');
  await act(() => NavigationService.goBack());
  await see('Not saved yet');
  expect(await button('Complete Task')).toBeDisabled();
  await press('Start Kitchen');
  expect(await screen.findByLabelText('Note on Refrigerator')).toHaveDisplayValue('It hums');
  await act(() => NavigationService.push(SCREEN_NAMES.APP_PROFILE));
  await press('Log out');
  await see(/Log out without it/);
});

test('saves what was sent back without touching the status, and signs it at the second try', async () => {
  await open('Furniture of the guest suite');
  await press('Start');
  await press('Update Kitchen');
  await press(/^Refrigerator/);
  await press('Next Location');
  await press('Confirm');
  await press(/^Floor/);
  expect(await held(3)).toMatchObject({ status: 'Revision Requested' });
  await press('Finish & Submit');
  await press('Add signature');
  await sign();

  sandbox.next({ path: '/api/checklist-assigned/3', method: 'PUT', status: 500 });
  await press('Finish & Submit');
  await see('No answer came. Please try again.');
  await press('Finish & Submit');
  await see('"Furniture of the guest suite" Task Completed Successfully!');
  expect(await held(3)).toMatchObject({
    status: 'Pending Approval',
    signatures: 'data:image/png;base64,signed',
  });
  await act(() => NavigationService.goBack());
  await waitFor(() => expect(NavigationService.topScreen()).toBe(SCREEN_NAMES.APP_CHECKLISTS));
});

test('changes nothing any more once it was signed elsewhere', async () => {
  await open('Move-out of apartment 1204');
  await press('Start Kitchen');
  await press('Refrigerator: issue', 'switch');
  await press('Refrigerator: issue', 'switch');
  const there = await held(1);
  await getUpdateChecklist({ ...there, status: 'Pending Approval', signatures: 'signed' });
  await press('Next Location');
  await see('This is signed already, and can no longer be changed.');
  expect(await held(1)).toMatchObject({ status: 'Pending Approval', rooms: there.rooms });
});

test('keeps an item open that was sent back until its new photo has arrived', async () => {
  await open('Storage and bathroom');
  await press('Start');
  await press('Update Bathroom');
  await press('Remove photo 1');
  await press('Add photo of Shower');
  await press('Take picture');
  await screen.findByRole('image', { name: 'Photo 1' });
  sandbox.next({ path: '/api/checklist-assigned/4/item', status: 500 });
  await press('Save');
  await press('Confirm');
  await see(/no photo is saved twice/);
  const shower = async () => itemsOf(await held(4)).find(({ name }) => name === 'Shower');
  expect(await shower()).toMatchObject({ revisionRequested: true });

  await press('Save');
  await press('Confirm');
  await waitFor(async () => expect(await shower()).toMatchObject({ revisionRequested: false }));
  expect((await shower())?.images).toEqual(['1-0_a.jpg']);
});

test('what was sent back may stay without an issue', async () => {
  await open('Storage and bathroom');
  await press('Start');
  await press('Update Bathroom');
  await press('Mirror: issue', 'switch');
  await press('Mirror: issue', 'switch');
  await press('Save');
  await press('Confirm');
  await waitFor(async () => {
    const mirror = itemsOf(await held(4)).find(({ name }) => name === 'Mirror');
    expect(mirror).toMatchObject({ hasIssue: false, revisionRequested: false });
  });
});

test('completes a task with all files, though one fails first', async () => {
  await open('Proof of insurance');
  await press(/^Upload/);
  await press('Take picture');
  await see('a.jpg');
  sandbox.next({ path: '/api/checklist-assigned/attachment', status: 413 });
  await press('Complete');
  await see(/^a.jpg: /);
  expect(await held(6)).toMatchObject({ status: 'Past Due' });
  await press('Complete');
  await see('Task Sent for Review!');
  const { status, inputs } = await held(6);
  expect([status, inputs?.[0].answers]).toEqual(['Completed', ['1-a.jpg']]);
});

test('an entry that was left half filled in is open again, and not completed without a question', async () => {
  await open('Get ready to move in');
  await press('Add a pet');
  await press('Edit Pet 1');
  await type('Name', 'Bello');
  const form = (await held(5)).inputs?.at(-1)?.id;
  const drafts = ['answers', `form ${form}: entry 0`].map((one) => `checklist 5: ${one}`);
  const left = drafts.map((about) => getDraft(about));
  // As when the phone has ended the app.
  await act(() => NavigationService.goBack());
  await press('Leave');
  drafts.forEach((about, index) => keepDraft(about, left[index]));
  await press(/^Start Get ready to move in/);
  expect(await screen.findByLabelText('Name')).toHaveDisplayValue('Bello');
  // The header has one, too.
  await fireEvent.press(screen.getAllByRole('button', { name: 'Back' })[0]);
  await see(/^This isn't saved yet/);
});

test('leaves another task alone that lies below, half filled in', async () => {
  await open('Get ready to move in');
  await type('Emergency contact', 'Ana');
  // As a tapped notice does.
  await act(() => NavigationService.push(SCREEN_NAMES.APP_CHECKLISTS));
  await press('Start Choose your internet provider');
  await press('Go to the provider');
  await waitFor(() => expect(NavigationService.topScreen()).toBe(SCREEN_NAMES.APP_WEB_VIEWER));
  await act(() => NavigationService.goBack());
  await act(() => NavigationService.goBack());
  expect(await screen.findByLabelText('Emergency contact')).toHaveDisplayValue('Ana');
});
