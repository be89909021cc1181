import assert from 'node:assert/strict';
import { journey } from './journey.ts';

journey('a voicemail says that it can’t be loaded, and plays alone once it can', async (phone) => {
  const attributes = { status: 'Voicemail', recording: 'voicemail.mp3', duration: 23 };
  phone.sandbox.world.messaging.enter({
    name: '10_MT',
    author: '10',
    text: 'Voicemail',
    attributes,
  });
  await phone.signIn('staff@example.com');
  await phone.press('Conversations');
  await phone.see('Lena Fischer: Voicemail');
  await phone.pause(1500);
  await phone.ask('network', false);
  await phone.press('Lena Fischer: Voicemail');
  await phone.see('Not available');
  await phone.press('Download');
  await phone.see('The recording could not be downloaded.');

  await phone.ask('network', true);
  await phone.press('Play', 0);
  await phone.see('<Pause>');
  await phone.press('Play', 0);
  await phone.see(/<Play>[^]*<Pause>|<Pause>[^]*<Play>/);
  await phone.pause(500);
  assert.equal(await phone.ask('sounds'), 1);
});
