import assert from 'node:assert/strict';
import { journey } from './journey.ts';

journey('a stopped server is told, and the app recovers when it is back', async (stage) => {
  await stage.open();
  await stage.button('Login').click();
  await stage.page.getByRole('textbox', { name: 'Email' }).fill('resident@example.com');
  await stage.stopServer();
  await stage.button('Next').click();
  await stage.page.getByText('Something went wrong').waitFor();
  await stage.startServer();
  await stage.button('Next').click();
  await stage.page.getByLabel('Password').waitFor();
});

journey('an outdated app asks for its update, once', async (stage) => {
  stage.sandbox.world.versions.latestAvailableVersion = '99.0.0';
  await stage.open();
  await stage.signIn('resident@example.com');
  await stage.page.getByText('Your app is outdated').waitFor();
  await stage.button('Later').click();
  await stage.signOut();
});

journey('a required update cannot be put off', async (stage) => {
  stage.sandbox.world.versions.minimumRequiredVersion = '99.0.0';
  await stage.open();
  await stage.signIn('resident@example.com');
  const title = stage.page.getByText('Update required');
  await title.waitFor();
  await stage.page.keyboard.press('Escape');
  await stage.page.touchscreen.tap(195, 40);
  await stage.page.waitForTimeout(1000);
  assert.ok(await title.isVisible());
});

journey(
  'an app that started without its server opens its first page when that is back',
  async (stage) => {
    const { page } = stage;
    await stage.open();
    await stage.signIn('resident@example.com');
    await page.waitForURL(`${stage.url}HOME_PAGE`);
    await page.route('**/api/**', (route) => route.abort());
    await page.reload();
    await page.getByText('Failed to retrieve all data. Please try again later.').waitFor();
    await page.unroute('**/api/**');
    await page.waitForURL(`${stage.url}HOME_PAGE`);
  },
);
