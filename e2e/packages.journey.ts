import { fileURLToPath } from 'node:url';
import { journey } from './journey.ts';

const PHOTO = fileURLToPath(new URL('../sandbox/pictures/parcel.jpg', import.meta.url));

/** As the calendar calls it. */
const tomorrow = () => {
  const date = new Date();
  date.setDate(date.getDate() + 1);
  const name = date.toLocaleDateString('en-US', { weekday: 'long', month: 'long', day: 'numeric' });
  return { name, isNextMonth: date.getDate() === 1 };
};

journey(
  'a package is taken in from its label and handed over against a signature',
  async (desk) => {
    await desk.open();
    await desk.signIn('manager@example.com');
    await desk.choose('Residents List');
    const camera = desk.page.waitForEvent('filechooser');
    await desk.button('Quick scan').click();
    await (await camera).setFiles(PHOTO);
    // The label says for whom it is.
    await desk.page.locator('[value="Maya Okafor"]').waitFor();
    await desk.page.getByTestId('residentListItem').filter({ hasText: 'Maya Okafor' }).click();
    await desk.button('Add Package').click();
    await desk.page.getByText('Package registered').waitFor();

    const resident = await desk.meet('resident@example.com');
    await resident.choose('Packages');
    await resident.page.getByRole('checkbox').first().click();
    await resident.button('Request Package').click();
    const { name, isNextMonth } = tomorrow();
    if (isNextMonth) await resident.button('Next month').click();
    await resident.button(name).click();
    await resident.button('Select time range').click();
    await resident.button('As soon as possible').click();
    await resident.page.getByRole('radio', { name: 'Hand it to me' }).click();
    await resident.button('Request Package(s)').click();
    await resident.page.getByText('Package(s) was/were successfully requested').waitFor();

    await desk.page.goBack();
    await desk.page.getByRole('button', { name: /^Maya Okafor/ }).click();
    await desk.page.getByRole('checkbox').nth(1).press(' ');
    // The Enter key of a hand-held scanner doesn't take the tick away again.
    await desk.page.keyboard.type('1Z84F30W0155221047');
    await desk.page.keyboard.press('Enter');
    await desk.button('Sign out (1)').click();
    await desk.drawSignature();
    await desk.button('Sign out').click();
    await desk.page.getByText('Packages were successfully signed out.').waitFor();

    await resident.page.getByText('Your package was handed over').click();
    await resident.page.getByText('1Z84F30W0155221047').waitFor();
    await resident.page.getByText('Checked Out').waitFor();
    await resident.page.close();
  },
);
