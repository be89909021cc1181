import assert from 'node:assert/strict';
import axe from 'axe-core';
import { journey, type Stage } from './journey.ts';

/** The brand's colours are given, and some of them are pale. */
const SETTINGS = { rules: { 'color-contrast': { enabled: false } } };

/** What keeps people with a screen reader or without a mouse from using the page. */
async function check({ page }: Stage) {
  // A page on its way in is still half transparent, or has its predecessor beside it.
  await page.waitForTimeout(500);
  await page.evaluate(axe.source);
  const problems = await page.evaluate(async (settings) => {
    const { violations } = await (window as unknown as { axe: typeof axe }).axe.run(settings);
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html.slice(0, 300)}`));
  }, SETTINGS);
  assert.deepEqual(problems, [], `at ${page.url()}`);
}

journey('everybody can sign in and sign up', async (stage) => {
  const { page } = stage;
  await stage.open();
  await stage.button('Login').waitFor();
  await check(stage);

  const email = page.getByRole('textbox', { name: 'Email' });
  await stage.button('Login').click();
  await email.fill('resident@example.com');
  await check(stage);
  await stage.button('Next').click();
  await page.getByLabel('Password').waitFor();
  await check(stage);

  await page.goBack();
  await email.fill('newcomer@example.com');
  await stage.button('Next').click();
  await page.getByRole('link', { name: 'Self Sign-up' }).click();
  await page.getByLabel('Community Code').waitFor();
  await check(stage);
});

journey('everybody can use the menu and the profile', async (stage) => {
  const { page } = stage;
  await stage.open();
  await stage.signIn('resident@example.com');
  await stage.menu.click();
  await stage.button('Close menu').waitFor();
  await check(stage);

  await page.getByRole('menuitem', { name: 'Settings' }).click();
  await page.getByText('Notifications settings').waitFor();
  await check(stage);
  await stage.button('Delete account').click();
  await page.getByText('This action cannot be undone.').waitFor();
  await check(stage);
});

journey('everybody can use the rewards', async (stage) => {
  const { page } = stage;
  await stage.open();
  await stage.signIn('resident@example.com');
  await stage.choose('Rewards');
  // The first visit brings congratulations, one after the other.
  for (const hasText of ['First year at Larkspur House', 'Summer flea market stall']) {
    const dialog = page.getByRole('dialog').filter({ hasText });
    await dialog.getByRole('button', { name: 'Close' }).click();
  }
  await check(stage);
  await page.getByText('My History', { exact: true }).click();
  await page.waitForURL(`${stage.url}APP_ACTIVITY_HISTORY`);
  await check(stage);
});

for (const who of ['resident', 'manager']) {
  journey(`everybody can use each page in the menu of a ${who}`, async (stage) => {
    const { page } = stage;
    await stage.open();
    await stage.signIn(`${who}@example.com`);
    await stage.menu.click();
    await page.getByRole('menuitem', { name: 'Settings' }).waitFor();
    const entries = await page.getByRole('menuitem').allTextContents();
    await page.keyboard.press('Escape');
    // Rewards are congratulated on, whatever page is open. One may be leaving while it is closed.
    const news = page.getByRole('dialog', { name: 'Congratulations' });
    const close = () =>
      news
        .getByRole('button', { name: 'Close' })
        .click({ timeout: 1000 })
        .catch(() => {});
    await page.addLocatorHandler(news, close, { noWaitAfter: true });
    for (const entry of entries) {
      await stage.choose(entry);
      await page.getByLabel('Loading').first().waitFor({ state: 'hidden' });
      await check(stage);
      // A conversation list leads back, not to the menu.
      if (!(await stage.menu.isVisible())) await page.goBack();
    }
  });
}
