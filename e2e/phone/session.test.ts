import assert from 'node:assert/strict';
import { journey } from './journey.ts';
import { HOST } from './phone.ts';

journey(
  'a session comes back by a link and by a notice; offline the app says so',
  async (phone) => {
    await phone.signIn('resident@example.com');
    await phone.see('Welcome,');
    await phone.pause(2000);
    await phone.ask('network', false);
    await phone.press('Menu');
    await phone.press('Packages');
    await phone.see('You are offline.');
    await phone.ask('network', true);
    await phone.see('View Details');

    await phone.start();
    await phone.see('Welcome,');
    await phone.start({ url: `${HOST}/amenities` });
    await phone.see('My Reservations');
    const notice = {
      messageId: '1',
      notification: { title: 'Package' },
      data: { isPackages: 'true' },
    };
    await phone.start({ notice });
    await phone.see('View Details');
    // Android's icon brings back an app that was ended as it was started: with the same notice.
    await phone.start({ notice });
    await phone.pause(2000);
    await phone.see('Welcome,', 0);
  },
);

journey('nothing of a person is left on the phone after the sign-out', async (phone) => {
  await phone.signIn('resident@example.com');
  await phone.see('Welcome,');
  await phone.pause(2000);
  await phone.press('Menu');
  await phone.press('Settings');
  await phone.press('Log out');
  await phone.see('Login');
  await phone.pause(2000);
  const { stored, secrets } = await phone.memory();
  assert.deepEqual(secrets, []);
  const kept = await phone.ask<string[]>('keptAnswers');
  assert.doesNotMatch(JSON.stringify([stored, kept]), /Maya|resident@/);
});
