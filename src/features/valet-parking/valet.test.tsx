import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { keepDraft } from '@/core/forms/drafts';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { outdated } from '@/core/requests/answers';
import { createFormData } from '@/core/utils/formData';
import { photos } from '@/platform/photos';
import { storage } from '@/platform/storage';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';

let sandbox: ReturnType<typeof startSandbox>;
let taken = 0;
beforeEach(() => {
  sandbox = startSandbox({ isContrary: true });
  photos.pickPhotos = async () => [{ uri: 'raw', width: 9, height: 9 }];
  photos.scalePhoto = async () => {
    const name = `new-${++taken}.jpg`;
    return { uri: `file:///${name}`, path: name, name, size: 9, width: 4, height: 4 };
  };
});
afterEach(leaveApp);

const sentTo = (path: string, method = 'POST') =>
  sandbox.requests.filter((one) => one.method === method && one.url.includes(path));

/** The car as the server knows it. */
async function carOf(plate: string) {
  const { token } = Object.fromEntries(sandbox.requests.at(-1)!.headers);
  const path = `/api/valet/vehicle?licensePlate=${encodeURIComponent(plate)}`;
  return (await (await sandbox.app.request(path, { headers: { token } })).json())[0];
}

async function addPhoto() {
  const count = screen.queryAllByLabelText(/^Photo \d/).length;
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Add photo' }))[0]);
  await press('Choose from library');
  await waitFor(() => expect(screen.queryAllByLabelText(/^Photo \d/)).toHaveLength(count + 1));
}

test('takes in an unknown car, and hands it back once the visitor has paid and asked for it', async () => {
  await openScreen('valet', SCREEN_NAMES.APP_VALET_VEHICLE_CHECK_IN);
  await type('Visitor phone number', '312555019');
  expect(await button('Check In Vehicle')).toBeDisabled();
  await type('Visitor phone number', '3125550199');
  await press('Check In Vehicle');
  await type('License plate number', 'NEW & 1');
  // A second press while it is being checked in does nothing.
  sandbox.next({ path: '/api/valet/vehicle/', method: 'POST', delay: 200 });
  const checkIn = (await screen.findAllByRole('button', { name: 'Check In Vehicle' })).at(-1)!;
  await fireEvent.press(checkIn);
  await fireEvent.press(checkIn);
  await see('Vehicle was successfully checked in!');
  expect(sentTo('/valet/vehicle/')).toHaveLength(1);

  await type('Key Tag', '4a2');
  await press('Assign Key Tag');
  await type('Color', 'Orange');
  await press('Save');
  expect(await screen.findByLabelText('Ticket number')).toBeOnTheScreen();
  const car = await carOf('NEW & 1');
  expect(car).toMatchObject({ keyTag: 42, color: 'Orange', status: 'checked-in' });

  await type('Visitor phone number', '3125550199');
  await press('Check In Vehicle');
  await press(/^NEW & 1/);
  await press('Take Photos 0/9');
  await addPhoto();
  await press('Save');
  await see('Images saved successfully.');
  await see('Take Photos 1/9');

  // Meanwhile a colleague takes another photo: correcting the plate doesn't lose it.
  await press('Edit');
  const body = new FormData();
  body.append('photos', new File(['…'], 'colleague.jpg', { type: 'image/jpeg' }));
  const { token } = Object.fromEntries(sandbox.requests.at(-1)!.headers);
  const path = `/api/valet/ticket/${car.ticketId}/photos`;
  await sandbox.app.request(path, { method: 'POST', headers: { token }, body });
  await type('License Plate Number', 'NEW 2');
  await type('Visitor Phone Number', '(312) 555-0198');
  await press('Done');
  await see('Vehicle profile updated!');
  await see('Take Photos 2/9');
  await see('NEW 2');
  await see('3125550198');
  await press('Reload');
  await see('Key Tag - #42');

  const page = `/sandbox/parking/${car.ticketNumber}`;
  for (const step of ['pay', 'request']) {
    await sandbox.app.request(`${page}/${step}`, { method: 'POST', body: new FormData() });
  }
  await act(() => outdated('vehicles'));
  for (const step of ['In Progress', 'Ready for Pickup', 'Checkout']) {
    await press(step);
    // For a moment the next step can't be taken by a double tap.
    await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  }
  await see('Checked-out');
  // One press too many doesn't bring it back with a new ticket.
  await press('Check In Vehicle');
  await see('NEW 2 has left. Has it come back?');
  expect((await carOf('NEW 2')).status).toBe('checked-out');
  await press('Check in');
  await see('Checked-in');
});

test('whoever has gone on to the next car reads which one has been checked in', async () => {
  await openScreen('valet', SCREEN_NAMES.APP_VALET_ADD_NEW_VEHICLE, { phone: '3125550199' });
  await type('License plate number', 'NEW 1');
  sandbox.next({ path: '/api/valet/vehicle/', method: 'POST', delay: 200 });
  await press('Check In Vehicle');
  await act(() => NavigationService.goBack());
  await see('NEW 1 was successfully checked in!');
});

test('finds a car by its ticket, and says when there is none', async () => {
  await openScreen('valet', SCREEN_NAMES.APP_VALET_VEHICLE_CHECK_IN);
  await type('Ticket number', '999999');
  await press('Check In Vehicle');
  await see('There is no vehicle with this ticket number');
  await type('Ticket number', '');
  await type('Visitor phone number', '3125550170');
  await press('Check In Vehicle');
  // The visitor has another car here: nobody checks this one in by a look at it.
  await press(/^ORTEGA 2/);
  await see('ORTEGA 2 has left. Has it come back?');
  expect((await carOf('ORTEGA 2')).status).toBe('checked-out');
  await press('Cancel');
  // The next visitor comes with a ticket.
  await act(() => NavigationService.goBack());
  await type('Ticket number', '204115');
  await press('Check In Vehicle');
  await see('LX 30016');
  // Not paid yet.
  expect(await button('Checkout')).toBeDisabled();
});

test('a known car without a number gets the one that the visitor came with', async () => {
  await openScreen('valet', SCREEN_NAMES.APP_VALET_ADD_NEW_VEHICLE, { phone: '3125550188' });
  await type('License plate number', 'RD 90577');
  await press('Check In Vehicle');
  await see('3125550188');
  // One that is known stays.
  await act(() => NavigationService.goBack());
  await type('License plate number', 'ORTEGA 2');
  await press('Check In Vehicle');
  await see('3125550170');
});

test('where cars are paid before they are fetched, only an unpaid one has to wait', async () => {
  Object.assign(sandbox.world.settings[1].valet, { paymentRequired: true });
  const fetching = () => button('Request and Assign to me');
  await openScreen('valet', SCREEN_NAMES.APP_VALET_VEHICLE_PROFILE, {
    vehicleLicensePlate: 'DZ 64410',
  });
  await see('Not Paid');
  expect(await fetching()).toBeDisabled();
  // The visitor pays on their own phone.
  await sandbox.app.request('/sandbox/parking/204123/pay', {
    method: 'POST',
    body: new FormData(),
  });
  await press('Reload');
  await see('Paid');
  expect(await fetching()).toBeEnabled();
  await fireEvent.press(await fetching());
  await see('Requested');
});

test('says that no car has the plate', async () => {
  await openScreen('valet', SCREEN_NAMES.APP_VALET_VEHICLE_PROFILE, { vehicleLicensePlate: 'X' });
  await see('There is no vehicle with the license plate X.');
});

test('still finds a car whose plate a colleague has corrected', async () => {
  await openScreen('valet', SCREEN_NAMES.APP_VALET_REQUESTS);
  const correct = async (plate: string, corrected: string) => {
    const { id, photo, ...car } = await carOf(plate);
    const { token } = Object.fromEntries(sandbox.requests.at(-1)!.headers);
    const body = createFormData({ ...car, licensePlate: corrected });
    await sandbox.app.request(`/api/valet/vehicle/${id}`, {
      method: 'PUT',
      headers: { token },
      body,
    });
  };
  await button(/^BV 11902/);
  await correct('BV 11902', 'BV 11920');
  await press(/^BV 11902/);
  await see('BV 11920');
  await correct('BV 11920', 'BW 11920');
  await press('Reload');
  await see('BW 11920');
});

test("a profile that was left half changed asks before it replaces a colleague's newer text", async () => {
  await openScreen('valet', SCREEN_NAMES.APP_VALET_VEHICLE_PROFILE, {
    vehicleLicensePlate: 'BV 11902',
  });
  keepDraft('vehicle 5: profile', { model: 'Mine' }, { before: { model: 'What stood there' } });
  await press('Edit');
  await type('Color', 'Orange');
  // Android may end the app behind the camera.
  await waitFor(async () =>
    expect(await storage.getItem('draft vehicle 5: profile')).toContain('Orange'),
  );
  await press('Done');
  await see(/^Somebody else has changed this meanwhile/);
  await press('Done');
  await see('Vehicle profile updated!');
  expect(await carOf('BV 11902')).toMatchObject({ model: 'Mine', color: 'Orange' });
});

test('deletes exactly the chosen photos, and saves new ones once, though answers get lost', async () => {
  await openScreen('valet', SCREEN_NAMES.APP_VALET_VEHICLE_PROFILE, {
    vehicleLicensePlate: 'CK 48213',
  });
  await press('Take Photos 2/9');
  await addPhoto();
  const remove = async () => {
    await press('Remove photo 1');
    await see('Are you sure you want to delete a photo?');
    await press('Yes');
  };
  sandbox.next({ path: '/api/valet/ticket', method: 'DELETE', status: 409 });
  await remove();
  await see('Failed to remove the image. Please try again.');
  sandbox.next({ path: '/api/valet/ticket', method: 'DELETE', lose: true });
  await remove();
  await waitFor(() => expect(screen.getAllByLabelText(/^Photo \d/)).toHaveLength(2));
  expect(screen.queryByText(/^Failed/)).toBeNull();
  expect((await carOf('CK 48213')).ticketPhotos).toMatchObject([{ photo: 'car-scratch.jpg' }]);

  await act(() => NavigationService.goBack());
  await see("This isn't saved yet. Leave without it?");
  await press('Stay');
  // Neither was it saved, nor does the person read that it failed.
  sandbox.next({ path: '/api/valet/ticket', method: 'POST', status: 502 });
  await press('Save');
  await see(/no photo is saved twice/);
  // It is saved, but nobody can look at once.
  sandbox.next({ path: '/api/valet/ticket', method: 'POST', lose: true });
  sandbox.next({ path: '/api/valet/vehicle', delay: 1 });
  sandbox.next({ path: '/api/valet/vehicle', status: 500, times: Infinity });
  await press('Save');
  await see(/no photo is saved twice/);
  sandbox.clearTroubles();
  await press('Save');
  await see('Images saved successfully.');
  await see('Take Photos 2/9');
});

test('takes no second step with a car, and texts nobody twice, when an answer gets lost', async () => {
  await openScreen('valet', SCREEN_NAMES.APP_VALET_VEHICLE_PROFILE, {
    vehicleLicensePlate: 'BV 11902',
  });
  sandbox.next({ path: '/api/valet/vehicle/5/arrive', status: 502 });
  await press('Ready for Pickup');
  await see(/^We don’t know whether this was done for BV 11902/);
  sandbox.next({ path: '/api/valet/vehicle/5/arrive', lose: true });
  await press('Ready for Pickup');
  await button('Checkout');
  expect(screen.queryByText(/^We don/)).toBeNull();
  expect((await carOf('BV 11902')).status).toBe('arrived');

  sandbox.next({ path: '/api/valet/vehicle/5/send-sms', lose: true });
  await press('Send Payment Link');
  await see(/^We don’t know whether the payment link for/);
});
