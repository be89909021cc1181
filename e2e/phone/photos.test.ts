import assert from 'node:assert/strict';
import { journey } from './journey.ts';
import type { Phone } from './phone.ts';

async function openRequest(phone: Phone) {
  await phone.press('Menu');
  await phone.press('Maintenance Request');
  await phone.press('Start New Request');
}
const filesIn = async (phone: Phone, folder: string) =>
  (await phone.memory()).files.filter(([uri]) => uri.includes(`/${folder}/`));
/** Photos as they were taken or chosen, in their full size. */
const originalsOn = (phone: Phone) => filesIn(phone, 'ImagePicker');

journey('a repair waits for its photo, which is still in the cloud', async (phone) => {
  await phone.signIn('resident@example.com');
  await openRequest(phone);
  await phone.press('Category *');
  await phone.press('Plumbing');
  await phone.press('Done');
  await phone.press('Description *');
  await phone.type('Description', 'The sink is blocked.');
  await phone.press('Done');
  await phone.ask('photos', 4000);
  await phone.press('Add photo');
  await phone.press('Choose from library');
  await phone.see('<Remove photo>');
  await phone.press('Create Request');
  await phone.see('Maintenance request has been created.');
  const sent = phone.sandbox.world.maintenanceRequests.find(
    ({ description }) => description === 'The sink is blocked.',
  );
  assert.equal(sent?.photos?.length, 1);
  assert.deepEqual(await originalsOn(phone), [], 'The original stays on the phone');
  // The draft goes from the device a moment later.
  await phone.pause(1000);
  await phone.start();
  await phone.wait(async () => (await filesIn(phone, 'photos')).length === 0);
});

journey(
  'a photo behind which the phone has ended the app comes back to its form with the text, and to nobody else',
  async (phone) => {
    await phone.signIn('resident@example.com');
    await openRequest(phone);
    await phone.press('Description *');
    // It counts before "Done", too.
    await phone.type('Description', 'The sink is blocked.');
    await phone.press('Back');
    await phone.ask('photos', 'ended');
    await phone.press('Add photo');
    await phone.press('Take picture');
    await phone.wait(async () => (await originalsOn(phone)).length > 0);

    await phone.start();
    await openRequest(phone);
    await phone.see('Photo 1 of 1');
    await phone.see('The sink is blocked.');
    await phone.ask('photos', 'ended');
    await phone.press('Add photo');
    await phone.press('Take picture');
    await phone.wait(async () => (await originalsOn(phone)).length > 0);

    await phone.start();
    await phone.press('Menu');
    await phone.press('Settings');
    await phone.press('Log out');
    await phone.see('Log out without it?');
    await phone.press('Log out');
    await phone.see('Login');
    await phone.wait(async () => (await originalsOn(phone)).length === 0);
  },
  { only: 'android' },
);

journey(
  'photos and documents that wait to be sent are still there when the phone has made room',
  async (phone) => {
    await phone.signIn('resident@example.com');
    await phone.press('Menu');
    await phone.press('Social Feed');
    await phone.press('What do you want to say?');
    await phone.type('Title', 'Hello');
    await phone.type('Message', 'From a phone');
    await phone.press('Add photo');
    await phone.press('Choose from library');
    await phone.see('Photo 1 of 1');
    await phone.ask('makeRoom');
    await phone.press('Done');
    await phone.see('Post has been submitted');

    const openTask = async () => {
      await phone.start();
      await phone.press('Menu');
      await phone.press('Tasks');
      await phone.press('Start Proof of insurance');
    };
    await openTask();
    await phone.press('Upload: Insurance certificate');
    await phone.press('Upload documents');
    await phone.see('Insurance no. 7 – Müller [new]');
    // By then the draft is on the device.
    await phone.pause(500);
    await openTask();
    await phone.see('Insurance no. 7 – Müller [new]');
    await phone.ask('makeRoom');
    await phone.press('Complete');
    await phone.see('pending approval');
  },
);

journey(
  'a dialog takes a photo, and has it again with its text after a new start',
  async (phone) => {
    const order = phone.sandbox.world.maintenanceRequests.find(({ id }) => id === 902);
    Object.assign(order!, { startRepairDate: Date.now() });
    const openSummary = async () => {
      await phone.start({ notice: { data: { maintenanceId: '902' } } });
      await phone.see('Complete Request');
      await phone.press('Complete Request');
      await phone.see('Job Summary*');
    };
    await phone.signIn('staff@example.com');
    await phone.see('Welcome,');
    await openSummary();
    await phone.type('Job Summary', 'The door shuts.');
    await phone.press('Add photo');
    await phone.press('Take picture');
    await phone.see('Photo 1 of 1');
    // By then it is on the device.
    await phone.pause(500);
    await openSummary();
    await phone.see('The door shuts.');
    await phone.see('Photo 1 of 1');
  },
);

journey('photos of an inspection wait in their item when the app has ended', async (phone) => {
  const openRoom = async () => {
    await phone.press('Menu');
    await phone.press('Inspections');
    await phone.press('807 - Unit');
    await phone.press('Continue Inspection');
    await phone.press('Start Balcony');
  };
  await phone.signIn('staff@example.com');
  await openRoom();
  await phone.see('0 Photo(s)');
  // The camera takes a moment to start.
  for (let tries = 0; tries < 40 && (await phone.read()).includes('0 Photo(s)'); tries += 1) {
    await phone.press('Take photo');
    await phone.pause(500);
  }
  await phone.start();
  await openRoom();
  await phone.see('Photo 1');
});

journey('the camera starts, and looks for the code on a package', async (phone) => {
  await phone.signIn('shift@example.com');
  await phone.press('Residents list');
  await phone.press('Add package for Maya Okafor');
  await phone.press('SCAN BARCODE/QR');
  // Until it has started, "Loading" stands between them.
  await phone.see('Scan Label\n(Wait until scan is complete)');
});
