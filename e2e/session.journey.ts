import assert from 'node:assert/strict';
import { accounts } from '../sandbox/data/accounts.ts';
import { journey } from './journey.ts';

for (const { role, email, firstName, password, isDeactivated, record } of accounts()) {
  if (!password || isDeactivated) continue;
  journey(`${role} ${email} signs in, and out without a trace`, async (stage) => {
    await stage.open();
    await stage.signIn(email);
    if (record.phoneVerified === false) await stage.button('Skip').click();
    await stage.menu.waitFor();
    const [token] = stage.sandbox.world.sessions.keys();
    await stage.page.waitForFunction((text) => JSON.stringify(localStorage).includes(text), token);

    await stage.signOut();
    await stage.button('Login').waitFor();
    await stage.page.waitForFunction(
      (traces) => traces.every((text) => !JSON.stringify(localStorage).includes(text)),
      [token, email, firstName],
    );
  });
}

journey('a reload keeps the session', async (stage) => {
  await stage.open();
  await stage.signIn('resident@example.com');
  await stage.menu.waitFor();
  await stage.page.reload();
  await stage.menu.waitFor();
});

journey('what was read stays read after a reload', async (stage) => {
  const { page } = stage;
  await stage.open();
  await stage.signIn('resident@example.com');
  await stage.button('Announcements, unread ones').click();
  await page.getByText('The roof terrace opens on Friday').click();
  await page.getByText('Message:').waitFor();
  await page.goto(stage.url);
  await stage.button('Announcements, unread ones').click();
  await page.getByText('Water off on Tuesday morning').waitFor();
  assert.equal(await page.getByText('NEW', { exact: true }).count(), 2);
});

journey('a reload asks before it drops half a post', async (stage) => {
  const { page } = stage;
  await stage.open();
  await stage.signIn('resident@example.com');
  await stage.choose('Social Feed');
  await stage.button('What do you want to say?').click();
  await page.getByPlaceholder('Enter message').fill('Half');
  await page.waitForTimeout(500);
  const asked = page.waitForEvent('dialog');
  const reload = page.reload();
  const question = await asked;
  assert.equal(question.type(), 'beforeunload');
  await question.accept();
  await reload;
});

journey(
  'a reload on a page that was told what to show leads home, and on from there',
  async (stage) => {
    const { page } = stage;
    await stage.open();
    const { url } = stage;
    await stage.signIn('resident@example.com');
    await stage.choose('Packages');
    await page.getByText('View Details').first().click();
    await page.waitForURL(`${url}PreviewPackage`);
    await page.reload();
    await stage.menu.waitFor();
    await page.waitForURL(`${url}HOME_PAGE`);

    // The browser still lists the pages from before the reload; the app no longer knows them.
    await page.goBack();
    await stage.choose('Packages');
    await page.getByText('View Details').first().click();
    await page.waitForURL(`${url}PreviewPackage`);
    await page.goBack();
    await page.getByText('View Details').first().waitFor();
  },
);

journey(
  'a reload comes back to the new password, also after a way back and forward',
  async (stage) => {
    const { page } = stage;
    await stage.open();
    await page.goto(`${stage.url}change-password/maya%40example.com/k3y`);
    const form = page.getByText('Choose new Password');
    await form.waitFor();
    await page.reload();
    await form.waitFor();
    await page.goBack();
    await stage.button('Next').waitFor();
    await page.goForward();
    await form.waitFor();
    await page.reload();
    await form.waitFor();
  },
);

journey('a resident who is deactivated meanwhile is signed out on return', async (stage) => {
  await stage.open();
  await stage.signIn('resident@example.com');
  await stage.menu.waitFor();
  for (const person of stage.sandbox.world.accounts) person.isDeactivated = true;
  // What notices a return loads after the first page.
  const login = stage.button('Login');
  for (let tries = 0; tries < 100 && !(await login.isVisible()); tries += 1) {
    await stage.leave();
    await stage.comeBack();
    await stage.page.waitForTimeout(500);
  }
  await login.waitFor();
});

journey(
  'who signs in or out in one tab does so in all, and pays for nobody else',
  async (stage) => {
    const { page, sandbox } = stage;
    await stage.open();
    await stage.signIn('resident@example.com');
    await stage.choose('Pay Rent');
    await stage.button('Pay now').click();
    await stage.button('Choose payment method').click();
    await page.getByRole('radio').first().click();
    await stage.button('Submit Payment').waitFor();

    const tab = await stage.openTab();
    await tab.signOut();
    await stage.button('Login').waitFor();
    await tab.signIn('neighbour@example.com');
    for (const { page: each } of [tab, stage])
      await each.getByText('Lena', { exact: true }).waitFor();
    assert.deepEqual(sandbox.world.payments.charges, []);

    await stage.signOut();
    await tab.button('Login').waitFor();
  },
);
