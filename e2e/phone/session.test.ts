/*
 * Drives the app through sessions, notices, the sign-out and the sign-up, as a person with the
 * phone in hand would. Each journey is a script that runs in order on the `phone` it is given: it
 * acts by the labels on the screen and checks by what can be seen. Where something must not happen
 * it pauses first, since an absence can't be waited for.
 */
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
    // Nothing is pressed after the network is back, so the list has to load by itself.
    await phone.see('View Details');

    // There is no sign-in from here on: each start has to find the session that is already there.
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
    // Gives a wrong turn to the welcome screen time to show, before the next line expects none of
    // it.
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
  // Everything stored and all kept answers are searched as one text, so it doesn't matter under
  // which key something personal was left.
  assert.doesNotMatch(JSON.stringify([stored, kept]), /Maya|resident@/);
});

journey('a start without reception gives up no notices', async (phone) => {
  await phone.signIn('resident@example.com');
  // A function, so that each call reads the notes anew while the wait goes on.
  const topics = () => phone.notes.filter(({ kind }) => kind === 'topic').map(({ text }) => text);
  // A topic must have been taken first, or the check for dropped ones would pass without proving
  // anything.
  await phone.wait(async () => topics().includes('client101 taken'));
  await phone.start({ isOffline: true });
  await phone.see('App support');
  await phone.pause(3000);
  assert.deepEqual(
    topics().filter((text) => text.endsWith('dropped')),
    [],
  );
});

journey('the activation link leads a newcomer to the login', async (phone) => {
  await phone.press('Login');
  await phone.type('Email', 'rosa@example.com');
  await phone.press('Next');
  await phone.press('Self Sign-up');
  await phone.type('Community Code', '3334');
  await phone.press('Next');
  await phone.type('Email', 'rosa@example.com');
  await phone.type('Password', 'Abc123');
  await phone.type('Confirm Password ', 'Abc123');
  await phone.press('Set a Password');
  await phone.press('Cancel');
  await phone.type('First Name', 'Rosa');
  await phone.type('Last Name', 'Blum');
  await phone.type('Address', '1200 West Fulton Market');
  await phone.type('Apt#', '305');
  await phone.type('Zip Code', '60607');
  await phone.type('Phone Number', '3125550199');
  await phone.press('I agree with the Terms of Service');
  await phone.press('Create Account');
  await phone.see('We sent an email to rosa@example.com.');
  // The link is read from the first mail of this sandbox, so no other mail may go out before it.
  await phone.ask('link', phone.sandbox.world.sent[0].link);
  await phone.see('Your account has been activated.');
  // The activation doesn't sign anybody in: the newcomer still has to log in with the new
  // password.
  await phone.type('Email', 'rosa@example.com');
  await phone.press('Next');
  await phone.type('Password', 'Abc123');
  await phone.press('Login');
  await phone.see('Welcome,');
});

journey('a notice about the own car leaves a half-written request as it is', async (phone) => {
  await phone.signIn('resident@example.com');
  await phone.press('Menu');
  await phone.press('Maintenance Request');
  await phone.press('Start New Request');
  await phone.press('Description *');
  await phone.type('Description', 'The sink is blocked.');
  await phone.press('Done');
  // The notice arrives while the request is written but not sent; going back to the text shows
  // whether the form was kept.
  await phone.ask('push', { data: { licensePlate: 'CK 48213' } }, true);
  await phone.see('CK 48213');
  await phone.press('Back');
  await phone.see('The sink is blocked.');
});
