import assert from 'node:assert/strict';
import { journey, type Stage } from './journey.ts';

const path = ({ page }: Stage) => new URL(page.url()).pathname;
const isAt = ({ page }: Stage, name: string) => page.waitForURL((url) => url.pathname === name);

async function choose(stage: Stage, entry: string) {
  await stage.choose(entry);
  await stage.page.getByRole('heading', { name: entry }).waitFor();
}

journey('the way back goes page by page and ends at the first one', async (stage) => {
  const { page } = stage;
  await page.goto('about:blank#before');
  await stage.open();
  await stage.signIn('resident@example.com');
  await isAt(stage, '/HOME_PAGE');

  await choose(stage, 'Reservations');
  await choose(stage, 'Packages');
  await page.goBack();
  await page.getByRole('heading', { name: 'Reservations' }).waitFor();

  // "Home" returns to the page that is there, and the sign-in is no part of the way back.
  await stage.menu.click();
  await stage.button('Home').click();
  await isAt(stage, '/HOME_PAGE');
  await page.goBack();
  assert.equal(page.url(), 'about:blank#before');
});

journey('the way back closes an open menu and stays on the page', async (stage) => {
  const { page } = stage;
  await stage.open();
  await stage.signIn('resident@example.com');
  await choose(stage, 'Reservations');
  await stage.menu.click();
  await stage.button('Close menu').waitFor();
  await page.goBack();
  await stage.button('Close menu').waitFor({ state: 'detached' });
  assert.equal(path(stage), '/Amenities');
  await page.goBack();
  await isAt(stage, '/HOME_PAGE');
});

async function swipe({ page }: Stage, from: number, to: number) {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...x: number[]) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: x.map((position) => ({ x: position, y: 300 })),
    });
  await touch('touchStart', from);
  for (let step = 1; step <= 8; step += 1)
    await touch('touchMove', from + ((to - from) * step) / 8);
  await touch('touchEnd');
}

journey('a swipe opens the menu only from the edge', async (stage) => {
  await stage.open();
  await stage.signIn('resident@example.com');
  // The menu is loaded after the first page.
  await stage.page.getByTestId('SideMenu').waitFor({ state: 'attached' });
  await swipe(stage, 100, 300);
  await stage.page.waitForTimeout(500);
  assert.equal(await stage.button('Close menu').count(), 0);
  await swipe(stage, 5, 250);
  await stage.button('Close menu').waitFor();
  // For a moment nothing takes the second tap of a double tap, nor a swipe.
  await stage.page.waitForTimeout(400);
  await swipe(stage, 300, 60);
  await stage.button('Close menu').waitFor({ state: 'detached' });
});

journey('a double tap on the menu button or the back arrow counts once', async (stage) => {
  const { page } = stage;
  await stage.open();
  await stage.signIn('resident@example.com');
  await stage.menu.waitFor();
  // Right after "Login" a tap may be the second one on that, and goes nowhere.
  await page.waitForTimeout(500);
  // Sent together, so that the machine's pace has no say.
  const tapTwice = () => Promise.all([page.touchscreen.tap(22, 32), page.touchscreen.tap(22, 32)]);
  await tapTwice();
  await stage.button('Close menu').waitFor();
  await page.getByRole('menuitem', { name: 'Settings' }).click();
  await page.getByText('Phone number').click();
  await isAt(stage, '/ChangePhone');
  await page.waitForTimeout(500);
  await tapTwice();
  await page.waitForTimeout(500);
  assert.equal(path(stage), '/Profile');
  assert.equal(await stage.button('Close menu').count(), 0);
});

journey('a double tap on "Delete account" leaves its question standing', async (stage) => {
  const { page } = stage;
  await stage.open();
  await stage.signIn('resident@example.com');
  await stage.choose('Settings');
  const button = stage.button('Delete account');
  await button.scrollIntoViewIfNeeded();
  // A page that has just opened takes no presses for a moment.
  await page.getByTestId('pressShield').waitFor({ state: 'detached' });
  const { x, y } = (await button.boundingBox()) ?? assert.fail();
  // Sent together, so that the machine's pace has no say.
  await Promise.all([page.touchscreen.tap(x + 9, y + 9), page.touchscreen.tap(x + 9, y + 9)]);
  await page.getByText('This action cannot be undone.').waitFor();
  await stage.button('Cancel').click();
});
