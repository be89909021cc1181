import assert from 'node:assert/strict';
import { journey } from './journey.ts';

journey('after a reload in the middle of a payment the home page tells of it', async (stage) => {
  const { page, sandbox } = stage;
  await stage.open();
  await stage.signIn('resident@example.com');
  await stage.choose('Pay Rent');
  await stage.button('Pay now').click();
  await stage.button('Choose payment method').click();
  await page.getByRole('radio').first().click();
  sandbox.next({ path: '/api/yardi/client/transactions-batch', lose: true, delay: 1000 });
  await stage.button('Submit Payment').click();
  await page.getByText('Sending your payment').waitFor();

  await page.goto(stage.url);
  const warning = page.getByText('Your payment may have gone through');
  await warning.waitFor();
  await stage.button('Close').click();
  await warning.waitFor({ state: 'detached' });
  await page.reload();
  await stage.menu.waitFor();
  await page.waitForTimeout(1000);
  assert.ok(await warning.isHidden());
});
