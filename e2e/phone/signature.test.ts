import assert from 'node:assert/strict';
import { journey } from './journey.ts';

journey('whoever signs for a package stays on the page, and can read the clock', async (phone) => {
  await phone.signIn('shift@example.com');
  await phone.press('Menu');
  await phone.press('Residents List');
  await phone.press('Maya Okafor');
  await phone.press('Package #4836');
  await phone.press('Sign out (1)');
  await phone.see('Clear Signature');
  await phone.pause(1000);
  if (phone.platform === 'ios') {
    const { isLight, ground } = await phone.ask<{ isLight: boolean; ground: string }>('clock');
    assert.ok(isLight, `The clock is black on ${ground}`);
  }
  await phone.ask('drag', 'Signature. Draw with a finger.', 120, 30);
  await phone.pause(1000);
  await phone.see('Clear Signature', 0);
});
