import assert from 'node:assert/strict';
import { journey, type Stage } from './journey.ts';

const PAY = '/api/yardi/client/transactions-batch';

const warningOf = ({ page }: Stage) => page.getByText('Your payment may have gone through');

async function submitRent(stage: Stage) {
  await stage.button('Pay now').click();
  await stage.button('Choose payment method').click();
  await stage.page.getByRole('radio').first().click();
  await stage.button('Submit Payment').click();
}

journey('after a reload in the middle of a payment the home page tells of it', async (stage) => {
  const { page, sandbox } = stage;
  await stage.open();
  await stage.signIn('resident@example.com');
  await stage.choose('Pay Rent');
  sandbox.next({ path: PAY, lose: true, delay: 1000 });
  const request = page.waitForRequest((one) => one.url().endsWith(PAY));
  await submitRent(stage);
  await page.getByText('Sending your payment').waitFor();
  await request;

  await page.goto(stage.url);
  const warning = warningOf(stage);
  await warning.waitFor();
  await stage.button('Close').click();
  await warning.waitFor({ state: 'detached' });
  await page.reload();
  await stage.menu.waitFor();
  await page.waitForTimeout(1000);
  assert.ok(await warning.isHidden());
});

journey(
  'while one tab pays, another one pays nothing, however often it is tried',
  async (stage) => {
    const { page, sandbox } = stage;
    await stage.open();
    await stage.signIn('resident@example.com');
    await stage.choose('Pay Rent');
    const tab = await stage.openTab();
    await tab.choose('Pay Rent');

    sandbox.next({ path: PAY, delay: 12_000 });
    await submitRent(stage);
    for (let time = 1; time <= 2; time += 1) {
      await submitRent(tab);
      await warningOf(tab).waitFor();
      await tab.button('Close').click();
    }
    await page.getByText('Operation successful').waitFor();
    assert.equal(sandbox.world.payments.charges.length, 1);
  },
);
