import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { File, Paths } from 'expo-file-system';
import { Keyboard } from 'react-native';
import { ApiService } from '@/core/api/ApiService';
import { keepDraft, recallDrafts } from '@/core/forms/drafts';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { createFormDataWithImageArrays, createFormData } from '@/core/utils/formData';
import { photos } from '@/platform/photos';
import { settings } from '@/platform/settings';
import { storage } from '@/platform/storage';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';

/** What the camera hands over. */
function takenPhoto(name = 'a.jpg') {
  const file = new File(Paths.cache, name);
  file.write('a photo');
  return { uri: file.uri, path: file.uri, name, size: 7, width: 8, height: 6 };
}

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
  settings.LABELS_URL = 'http://sandbox.example/sandbox/labels';
  jest.spyOn(photos, 'takePhoto').mockResolvedValue(takenPhoto());
  jest.spyOn(photos, 'scalePhoto').mockResolvedValue(takenPhoto());
});
afterEach(async () => {
  jest.useRealTimers();
  await leaveApp();
  jest.restoreAllMocks();
});

const sent = (method: string, path: string) =>
  sandbox.requests.filter(
    (request) => request.method === method && new URL(request.url).pathname === path,
  );
/** A form as the server gets it. */
async function fieldsOf(request: Request) {
  const form: unknown = await request.formData();
  return [...(form as Iterable<[string, unknown]>)];
}

/** Packages at the desk, with the photo that proves where they went. */
async function photographHandOver(resident = /^Lena Fischer/, ids = [4835]) {
  await openScreen('manager', SCREEN_NAMES.APP_RESIDENTS_LIST);
  await press(resident);
  for (const id of ids) await press(`Package #${id}`, 'checkbox');
  await press(`Sign out (${ids.length})`);
  await press('Add photo');
  await press('Take picture');
  await waitFor(async () => expect(await button('Sign out')).toBeEnabled());
}

test('keeps the photo of a hand-over that is left by a slip or has failed, and sends it again', async () => {
  await photographHandOver();
  await act(() => NavigationService.goBack());
  await press('Stay');
  // The phone may end the app, or the server the session.
  await waitFor(async () =>
    expect(await storage.getItem('draft packages 4835: proof')).toContain('a.jpg'),
  );
  sandbox.next({ path: '/api/packages/sign-out', status: 409 });
  await press('Sign out');
  await see('There was some problem with signing out.');
  await press('Sign out');
  await see('Packages were successfully signed out.');

  const [, second] = sent('PUT', '/api/packages/sign-out');
  expect(await fieldsOf(second)).toEqual([
    ['ids', '4835'],
    ['deliveryImage', expect.objectContaining({ name: 'a.jpg' })],
  ]);
  // The list is that of the server again.
  await waitFor(() => expect(screen.getAllByText('Received')).toHaveLength(2));
});

const colleagueSignsOut = (id: number) =>
  ApiService.put(
    '/packages/sign-out',
    createFormDataWithImageArrays({ ids: [id], signature: 'hers' }),
  );

test("keeps a colleague's proof of a hand-over", async () => {
  await photographHandOver();
  await colleagueSignsOut(4835);
  await press('Sign out');
  await see('Received meanwhile: DHL 4287650913');
  await screen.findByRole('checkbox', { name: 'All packages' });
  expect(sent('PUT', '/api/packages/sign-out')).toHaveLength(1);
});

test("a colleague's proof of a hand-over isn't deleted with the package", async () => {
  await openScreen('manager', SCREEN_NAMES.APP_RESIDENTS_LIST);
  await press(/^Lena Fischer/);
  await press(/Pending/);
  await colleagueSignsOut(4835);
  await press('Delete package');
  await see(/^Received meanwhile/);
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Delete package' })).toBeNull());
  expect(sent('DELETE', '/api/packages')).toHaveLength(0);
});

test('hands over what a colleague has left, with the photo that is there', async () => {
  await photographHandOver(/^Maya Okafor/, [4837, 4838]);
  await colleagueSignsOut(4838);
  await press('Sign out');
  await see(/^Received meanwhile/);
  await press('Sign out');
  await see('Packages were successfully signed out.');
  expect(await fieldsOf(sent('PUT', '/api/packages/sign-out')[1])).toEqual([
    ['ids', '4837'],
    ['deliveryImage', expect.objectContaining({ name: 'a.jpg' })],
  ]);
});

test("never mixes the packages of two residents, even of the same name, on a day's round", async () => {
  await openScreen('manager', SCREEN_NAMES.APP_DELIVERY_SCHEDULE);
  await press('Package #4827', 'checkbox');
  expect(screen.getByRole('checkbox', { name: 'Package #4828' })).toBeDisabled();
  sandbox.next({ path: '/api/packages/reschedule', status: 409 });
  await press('Reschedule (1)');
  await press('Confirm');
  await see('Something went wrong during the rescheduling.');
  sandbox.next({ path: '/api/packages/reschedule', lose: true });
  await press('Confirm');
  await see('Packages were successfully rescheduled.');
  await see(/#1511/);
  expect(screen.queryByText(/#208/)).toBeNull();

  // A colleague hands another one over.
  await press('Package #4828', 'checkbox');
  await press('Reschedule (1)');
  await colleagueSignsOut(4828);
  await press('Confirm');
  await see('This delivery has been changed meanwhile.');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull());
});

test('the schedule that lies open on the desk shows what residents ask for meanwhile', async () => {
  const every = jest.spyOn(globalThis, 'setInterval');
  await openScreen('manager', SCREEN_NAMES.APP_DELIVERY_SCHEDULE);
  await see(/#1511/);
  const looks = () => sent('GET', '/api/packages/').length;
  const before = looks();
  await act(() =>
    every.mock.calls.filter(([, time]) => time === 60_000).forEach(([look]) => look()),
  );
  await waitFor(() => expect(looks()).toBe(before + 1));
});

test('takes a package in from its label; only a refusal by the server locks the button', async () => {
  await openScreen('manager', SCREEN_NAMES.APP_RESIDENTS_LIST);
  await press('Quick scan');
  await waitFor(() => expect(screen.getByDisplayValue('Maya Okafor')).toBeOnTheScreen());
  expect(screen.getByDisplayValue('1Z84F30W0155221047')).toBeOnTheScreen();
  expect(await button('Add Package')).toBeDisabled();
  await press(/^Maya Okafor/);

  sandbox.next({ path: '/api/packages', method: 'POST', lose: true });
  sandbox.next({ path: '/api/packages/', method: 'GET', status: 500 });
  await press('Add Package');
  await see(/We don't know whether the package was registered/);
  await press('Add Package');
  await see('A package with this tracking number is here already.');
  expect(await button('Add Package')).toBeDisabled();
  await type('Tracking Number', '1Z84F30W0155221048');
  sandbox.next({ path: '/api/packages', method: 'POST', delay: 300, lose: true });
  await press('Add Package');
  // The next package would be wiped with this one.
  expect(screen.queryByRole('button', { name: 'Retake Photo' })).toBeNull();
  await see('Package registered');
  expect(await button('Retake Photo')).toBeEnabled();

  const [, , accepted] = sent('POST', '/api/packages');
  const fields = Object.fromEntries(await fieldsOf(accepted));
  expect(fields).toMatchObject({ clientId: '101', location: '', carrier: 'ups' });
  expect(Object.keys(fields)).not.toContain('comment');
  const readers = sandbox.requests.filter(({ url }) => url.includes('/sandbox/labels/'));
  expect(readers.map(({ headers }) => headers.get('token'))).toEqual([null, null]);
});

test('a package whose label nobody can read is taken in once, though the answer gets lost', async () => {
  await openScreen('manager', SCREEN_NAMES.APP_RESIDENTS_LIST);
  sandbox.next({ path: '/sandbox/labels', status: 500, times: Infinity });
  await press('Quick scan');
  await press(/^Maya Okafor/);
  sandbox.next({ path: '/api/packages', method: 'POST', lose: true });
  await press('Add Package');
  await see(/We don't know whether the package was registered/);
  await press('Add Package');
  await see('Package registered');
  expect(sent('POST', '/api/packages')).toHaveLength(1);
});

test('a label that names nobody is not for whoever got the package before', async () => {
  await openScreen('manager', SCREEN_NAMES.APP_RESIDENTS_LIST);
  await press('Quick scan');
  for (const name of ['Maya Okafor', 'Lena Fischer']) {
    await waitFor(() => expect(screen.getByDisplayValue(name)).toBeOnTheScreen());
    await press(new RegExp(`^${name}`));
    expect(await button('Add Package')).toBeEnabled();
    await press('Retake Photo');
    await press('Take picture');
  }
  await see("Sorry. Resident information couldn't be found");
  expect(screen.getByDisplayValue('TBA771204558310')).toBeOnTheScreen();
  expect(await button('Add Package')).toBeDisabled();
});

test('says which stored number is not valid, and keeps the photo of the package', async () => {
  const path = '/api/packages/4835';
  sandbox.world.sessions.set('key', sandbox.world.accounts[2]);
  const body = createFormData({ trackingNumber: '7946-1235', image: 'parcel.jpg' });
  await sandbox.app.request(path, { method: 'PUT', headers: { token: 'key' }, body });
  // The desk corrects packages also where nothing is brought to the door.
  sandbox.world.settings[1].packages.d2dMode = false;

  await openScreen('manager', SCREEN_NAMES.APP_RESIDENTS_LIST);
  await press(/^Lena Fischer/);
  await press(/6-1235/);
  await press('Edit');
  await type('Comment (optional)', 'Heavy');
  await press('Update Package');
  await see('Tracking number is not valid');
  await type('Tracking number', '7946-1235 8');
  // A colleague puts it elsewhere.
  const moved = createFormData({ location: 'Cold Storage' });
  await sandbox.app.request(path, { method: 'PUT', headers: { token: 'key' }, body: moved });
  await press('Update Package');
  await see('Package updated');
  expect(Object.fromEntries(await fieldsOf(sent('PUT', path)[0]))).toMatchObject({
    image: 'parcel.jpg',
    location: 'Cold Storage',
    trackingNumber: '794612358',
    comment: 'Heavy',
    clientId: '110',
  });
});

test('explains why it needs the camera, and fills the form from the first code with a number', async () => {
  const permission = jest.spyOn(photos.cameraPermission, 'get').mockResolvedValue(false);
  jest.spyOn(photos.cameraPermission, 'request').mockResolvedValue(false);
  await openScreen('manager', SCREEN_NAMES.APP_RESIDENTS_LIST);
  await press('Add package for Lena Fischer');
  await press('SCAN BARCODE/QR');
  await see(/which this app may not use yet/);
  permission.mockResolvedValue(true);
  await press('Allow camera');
  const camera = await screen.findByTestId('scanner');
  for (const data of ['', '42060607', 'TBA 305512340987', '4287650913']) {
    await fireEvent(camera, 'barcodeScanned', { nativeEvent: { data, type: 'qr' } });
  }
  await waitFor(() => expect(screen.getByDisplayValue('TBA305512340987')).toBeOnTheScreen());
  expect(screen.getByRole('radio', { name: 'Amazon' })).toBeChecked();
});

test('a photographed package is registered once, and the next one begins empty meanwhile', async () => {
  await openScreen('manager', SCREEN_NAMES.APP_RESIDENTS_LIST);
  await press('Add package for Lena Fischer');
  await press('TAKE A PICTURE');
  await press('Take picture');
  await screen.findByLabelText('Photo');
  await press('UPS', 'radio');
  await type('Comment (optional)', 'Heavy');
  sandbox.next({ path: '/api/packages', method: 'POST', lose: true });
  await press('Register Package');
  await see(/We don't know whether the package was registered/);

  sandbox.next({ path: '/api/packages/', method: 'GET', delay: 1000 });
  await press('Register Package');
  await act(() => NavigationService.goBack());
  await press('Leave');
  await press('Add package for Lena Fischer');
  expect(await screen.findByLabelText('Comment (optional)')).toHaveDisplayValue('');
  await see('Package registered');
  expect(sent('POST', '/api/packages')).toHaveLength(1);
});

test("the next package by the same carrier isn't taken for one whose answer got lost", async () => {
  await openScreen('manager', SCREEN_NAMES.APP_RESIDENTS_LIST);
  await press('Add package for Lena Fischer');
  await press('UPS', 'radio');
  for (const name of ['first.jpg', 'second.jpg']) {
    jest.spyOn(photos, 'scalePhoto').mockResolvedValue(takenPhoto(name));
    await press('TAKE A PICTURE');
    await press('Take picture');
    await screen.findByLabelText('Photo');
    sandbox.next({ path: '/api/packages', method: 'POST', lose: true });
    await press('Register Package');
    await see(/We don't know whether the package was registered/);
    await press('Remove photo');
  }
  expect(sent('POST', '/api/packages')).toHaveLength(2);
});

test('a photo that the device hands out late stays with the package that it shows', async () => {
  jest.spyOn(photos.cameraPermission, 'get').mockResolvedValue(true);
  await openScreen('manager', SCREEN_NAMES.APP_RESIDENTS_LIST);
  await press('Add package for Lena Fischer');
  const left = { trackingNumber: 'TBA305512340987', image: takenPhoto().uri };
  const draft = JSON.stringify({ value: left, changedAt: Date.now() });
  await storage.setItem('draft package for resident 110', draft);
  await act(recallDrafts);
  await screen.findByLabelText('Photo');
  await press('SCAN BARCODE/QR');
  const code = { nativeEvent: { data: '4287650913', type: 'qr' } };
  await fireEvent(await screen.findByTestId('scanner'), 'barcodeScanned', code);
  await waitFor(() => expect(screen.getByDisplayValue('4287650913')).toBeOnTheScreen());
  expect(screen.queryByLabelText('Photo')).toBeNull();
});

/** A hand-held scanner types as a keyboard does, a letter every few milliseconds by its own clock. */
async function scanInto(label: string, code: string) {
  const field = await screen.findByLabelText(label);
  for (const letter of code) {
    jest.advanceTimersByTime(10);
    const text = String(field.props.value) + letter;
    await fireEvent(field, 'change', { nativeEvent: { text } });
    await fireEvent.changeText(field, text);
  }
  // The next code goes there, too.
  expect(field.props).toMatchObject({ submitBehavior: 'submit', blurOnSubmit: false });
  await fireEvent(field, 'submitEditing');
}

test("a hand-held scanner's code takes the place of the one before; what is typed stays", async () => {
  await openScreen('manager', SCREEN_NAMES.APP_RESIDENTS_LIST);
  // An earlier run of the app has ended before the mistyped number was corrected.
  const left = {
    trackingNumber: 'TBA30551234098',
    image: takenPhoto().uri,
    comment: 'It stands behind the door',
  };
  keepDraft('package for resident 110', left);
  await press('Add package for Lena Fischer');
  expect(await screen.findByLabelText('Photo')).toBeOnTheScreen();
  const close = jest.spyOn(Keyboard, 'dismiss');
  jest.useFakeTimers();
  jest.advanceTimersByTime(1000);
  // The shelf's.
  await scanInto('Tracking number', 'A12');
  jest.advanceTimersByTime(1000);
  await scanInto('Tracking number', '1Z999AA10123456784');
  await waitFor(() => expect(screen.getByRole('radio', { name: 'UPS' })).toBeChecked());
  await scanInto('Tracking number', '(420)606071204(94)00110200881234567890');
  await waitFor(() => expect(screen.getByDisplayValue('9400110200881234567890')).toBeOnTheScreen());
  expect(screen.getByRole('radio', { name: 'USPS' })).toBeChecked();
  expect(screen.getByDisplayValue(left.comment)).toBeOnTheScreen();
  // It may show another package.
  expect(screen.queryByLabelText('Photo')).toBeNull();
  await scanInto('Tracking number', '42060607');
  await see(/holds no tracking number/);
  expect(screen.getByDisplayValue('9400110200881234567890')).toBeOnTheScreen();
  expect(close).not.toHaveBeenCalled();
  // People close the keyboard by the same key.
  jest.advanceTimersByTime(1000);
  await fireEvent(await screen.findByLabelText('Tracking number'), 'submitEditing');
  expect(close).toHaveBeenCalled();
});
