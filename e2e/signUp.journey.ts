import assert from 'node:assert/strict';
import { fileURLToPath } from 'node:url';
import { journey } from './journey.ts';

const PHOTO = fileURLToPath(new URL('../sandbox/pictures/alma.png', import.meta.url));

journey('somebody with a community code signs up, activates and signs in', async (stage) => {
  const { page, sandbox } = stage;
  const type = (label: string, text: string) =>
    page.getByLabel(label, { exact: true }).last().fill(text);

  await stage.open();
  await stage.button('Login').click();
  await type('Email', 'rosa@example.com');
  await stage.button('Next').click();
  await page.getByRole('link', { name: 'Self Sign-up' }).click();
  await type('Community Code', '3334');
  await stage.button('Next').last().click();

  await page.getByLabel('Confirm Password').fill('Abc123');
  await type('Email', 'rsoa@example.com');
  await type('Password', 'Abc123');
  await stage.button('Set a Password').click();

  const fileWindow = page.waitForEvent('filechooser');
  await stage.button('Choose from library').click();
  await (await fileWindow).setFiles(PHOTO);
  await stage.button('Change the photo').waitFor();
  await type('First Name', 'Rosa');
  await type('Last Name', 'Blum');
  await type('Address', '1200 West Fulton Market');
  await type('Apt#', '305');
  await type('Zip Code', '60607');
  await type('Phone Number', '3125550199');
  await page.getByRole('checkbox', { name: 'I agree with the Terms of Service' }).click();
  await stage.button('Create Account').click();
  await page.getByText('We sent an email to rsoa@example.com.').waitFor();

  // The address was mistyped: two steps back it can be corrected, and the rest is still there.
  await page.goBack();
  await stage.button('Create Account').waitFor();
  await page.goBack();
  await type('Email', 'rosa@example.com');
  await stage.button('Set a Password').click();
  await stage.button('Create Account').click();
  await page.getByText('We sent an email to rosa@example.com.').waitFor();

  // The link opens a page of its own, which leads on to the sign-in.
  await page.goto(String(sandbox.world.sent[1].link));
  await page.getByText('Your account has been activated.').waitFor();
  assert.ok(!page.url().includes('rosa'));
  await type('Email', 'rosa@example.com');
  await stage.button('Next').click();
  await type('Password', 'Abc123');
  await stage.button('Login').click();
  await stage.menu.waitFor();
  assert.match(String(sandbox.world.accounts.at(-1)?.avatar), /\.jpg$/);
});
