import { fileURLToPath } from 'node:url';
import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import type { Page } from 'playwright-core';
import { journey, type Stage } from './journey.ts';

const see = ({ page }: Stage, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();

async function addPhoto(stage: Stage, name: string) {
  await stage.button('Add photo').first().click();
  const files = stage.page.waitForEvent('filechooser');
  await stage.button('Choose from library').click();
  const path = new URL(`../sandbox/pictures/${name}.jpg`, import.meta.url);
  await (await files).setFiles(fileURLToPath(path));
}

/** The first one that is free, of days or of times. */
const chooseFree = ({ page }: Stage, name: RegExp) =>
  page.getByRole('button', { name, disabled: false }).first().click();

async function chooseDay(stage: Stage) {
  await stage.button('Next month').click();
  await chooseFree(stage, /^\w+day, /);
}

async function openDoor(resident: Stage) {
  await resident.choose('Keyless Access');
  await resident.button('Login').click();
  await resident.button('Akuvox').click();
  await resident.page.getByLabel('Email').fill('resident@example.com');
  await resident.page.getByLabel('Password').fill('Welcome1');
  await resident.button('Log in').click();
  await resident.button('Close').click();
  await resident.button('OPEN LOCK, Courtyard').click();
  await see(resident, 'Lock opened successfully.');
}

async function bookTerrace(resident: Stage) {
  await resident.choose('Reservations');
  await resident.button('Grill terrace').click();
  await resident.button('Reserve Now').click();
  await chooseDay(resident);
  await resident.button('6:00PM').click();
  await resident.button('Next').click();
  await resident.page.getByRole('textbox').first().fill('6');
  await resident.button('Next').click();
  await resident.button('Reserve').click();
  await resident.button('Close').click();
  await resident.button('Add to calendar').click();
  await resident.button('My Reservations').click();
  await resident.page.getByRole('button', { name: /^Grill terrace.*6:00PM/ }).waitFor();
}

async function inviteGuest(resident: Stage) {
  const { page } = resident;
  await resident.choose('Guest Management');
  await resident.button('Add Guest').click();
  await page.getByRole('button', { name: /^Guest Information/ }).click();
  await page.getByRole('textbox', { name: 'Name' }).fill('Clara Winter');
  await resident.button('Done').click();
  await page.getByRole('button', { name: /^Permission/ }).click();
  await resident.button('Custom').click();
  await page.getByRole('button', { name: /^Start time/ }).click();
  const tomorrow = format(addDays(new Date(), 1), "yyyy-MM-dd'T'10:00");
  await page.getByLabel('Date and time').fill(tomorrow);
  await resident.button('OK').click();
  await page.getByRole('button', { name: /^End time/ }).click();
  await resident.button('OK').click();
  await resident.button('Done').click();
  await resident.button('Add Guest').click();
  await resident.button('Close').click();
  await page.goBack();
  await page.getByRole('button', { name: /^Clara Winter/ }).waitFor();
}

/** The desk lets the resident in with a guest, and hands her the package that she has asked for. */
async function meetAtDesk(resident: Stage, desk: Stage) {
  await resident.choose('Amenity Pass');
  const code = await resident.page.getByText(/^\d{6}$/).innerText();
  await desk.choose('Scan Pass');
  await desk.page.getByLabel('ID Code').fill(code);
  await desk.button('Validate Pass').click();
  await desk.button('One guest more').click();
  await desk.button('Check in').click();
  await see(desk, 'Check-In was successful');

  await desk.choose('Residents List');
  await desk.page.getByRole('button', { name: /^Maya Okafor/ }).click();
  await desk.page.getByRole('checkbox', { name: 'Package #4836' }).click();
  await desk.button('Sign out (1)').click();
  await desk.drawSignature();
  await desk.button('Sign out').click();
  await resident.page.getByText('Your package was handed over').click();
  await see(resident, 'Checked Out');
  await resident.page.goBack();
}

async function mendLeak(resident: Stage, technician: Stage) {
  await resident.choose('Maintenance Request');
  await resident.button('Start New Request').click();
  await resident.page.getByRole('button', { name: /^Category/ }).click();
  await resident.page.getByRole('radio', { name: 'Plumbing' }).click();
  await resident.button('Done').click();
  await resident.page.getByRole('button', { name: /^Description/ }).click();
  await resident.page.getByRole('textbox').fill('The ceiling drips.');
  await resident.button('Done').click();
  await addPhoto(resident, 'ceiling');
  await resident.button('Create Request').click();
  await resident.button('Close').click();

  await technician.page.getByText('Maya Okafor asks for a repair').click();
  await technician.button('Assign').click();
  await technician.button('Luis Herrera').click();
  await technician.button('Schedule').click();
  await chooseDay(technician);
  await chooseFree(technician, /^\d+:\d+AM$/);
  await see(resident, /^Your repair is planned for/);
  await see(resident, 'In Progress');

  await technician.button('Chat').click();
  await technician.button('Close').click();
  await technician.writeInChat('May I come in?');
  await resident.page.getByText('May I come in?').click();
  await resident.writeInChat('Yes, the key is at the desk.');
  await see(technician, 'Yes, the key is at the desk.');

  await technician.button('Go to request').click();
  await technician.button('Add Photo').click();
  await technician.button('Start').click();
  await technician.button('Complete Request').click();
  await technician.page.getByRole('textbox', { name: 'Job Summary' }).fill('The pipe is tight.');
  await technician.button('Save').click();
  await see(resident, 'Your repair is finished');
}

/** In a basement, where the phone loses its connection. */
async function inspect(technician: Stage) {
  const { page } = technician;
  await technician.choose('Inspections');
  await page.getByRole('button', { name: /^Basement/ }).click();
  await technician.button('Continue Inspection').click();
  await technician.button('Start Boiler room').click();
  await page.context().setOffline(true);
  await technician.button('Next Location').click();
  await see(technician, 'You are offline.');
  await page.getByRole('heading', { name: 'Pump room' }).waitFor();
  await page.context().setOffline(false);
  await technician.button('Next Location').click();
  // What waited for the connection.
  await technician.button('Save').click();
  await technician.button('Finish and Submit').click();
  await technician.button('Complete Inspection').click();
  await page.getByRole('textbox', { name: 'Inspection Note' }).fill('All is well.');
  await technician.button('Send').click();
  await see(technician, /Completed Successfully!$/);
  await technician.button('Close').last().click();
}

async function parkCar(valet: Stage, visitor: Page) {
  const { page } = valet;
  await valet.choose('Check In / Out');
  await page.getByLabel('Visitor phone number').fill('3125550166');
  await valet.button('Check In Vehicle').click();
  await page.getByLabel('License plate number').fill('BL 7031');
  await valet.button('Check In Vehicle').click();
  await page.getByLabel('Key Tag').fill('27');
  await valet.button('Assign Key Tag').click();
  await addPhoto(valet, 'car-green');
  await valet.button('Save').click();

  await valet.choose('View Vehicles');
  await page.getByRole('button', { name: /BL 7031/ }).click();
  await page.getByRole('button', { name: /^Take Photos/ }).click();
  await addPhoto(valet, 'car-scratch');
  await valet.button('Save').click();
  await valet.button('Send Payment Link').click();
  await see(valet, 'Payment link sent to 3');

  await visitor.goto(`${valet.url}sandbox/inbox`);
  await visitor.getByRole('link', { name: /parking/ }).click();
  await visitor.getByRole('button', { name: 'Pay' }).click();
  await see(valet, /^Paid$/);
  await visitor.getByRole('button', { name: 'Bring my car' }).click();
  await see(valet, 'Vehicle requested');
  for (const step of ['In Progress', 'Ready for Pickup', 'Checkout']) {
    await valet.button(step).waitFor();
    await valet.button(step).click();
  }
  await see(valet, 'Checked-out');
}

journey('a morning in the building: everybody sees what the others do', async (resident) => {
  await resident.open();
  const [desk, technician, valet] = await Promise.all([
    resident.meet('manager@example.com'),
    resident.meet('staff@example.com'),
    resident.meet('valet@example.com'),
    resident.signIn('resident@example.com'),
  ]);
  const atHome = async () => {
    await openDoor(resident);
    await bookTerrace(resident);
    await inviteGuest(resident);
    await meetAtDesk(resident, desk);
  };
  const visitor = await resident.openPhone();
  await Promise.all([atHome(), inspect(technician), parkCar(valet, visitor)]);
  await mendLeak(resident, technician);
  await Promise.all([desk.page, technician.page, valet.page, visitor].map((page) => page.close()));
});
