import assert from 'node:assert/strict';
import { journey } from './journey.ts';
import { HOST } from './phone.ts';

journey('a voicemail says that it can’t be loaded, and plays alone once it can', async (phone) => {
  const path = '/tolvary-images/chat/voicemail.mp3';
  const attributes = { status: 'Voicemail', recordingUrl: HOST + path, duration: 23 };
  const voicemail = { name: '10_MT', author: '10', text: 'Voicemail', attributes };
  for (const one of [voicemail, voicemail]) phone.sandbox.world.messaging.enter(one);
  phone.sandbox.next({ path, status: 500, times: 3 });
  await phone.signIn('staff@example.com');
  await phone.press('Conversations');
  await phone.press('Lena Fischer: Voicemail');
  await phone.see(/Not available[^]*Not available/);

  await phone.ask('network', false);
  await phone.press('Download');
  await phone.see('The recording could not be downloaded.');
  await phone.ask('network', true);

  await phone.press('Play', 0);
  await phone.pause(1000);
  await phone.see(/<Play>[^]*<Play>/);

  // The first one arrives when the second one plays already.
  phone.sandbox.next({ path, delay: 1500 });
  await phone.press('Play', 0);
  await phone.pause(500);
  await phone.press('Play', 0);
  await phone.see('<Pause>');
  await phone.pause(1500);
  assert.equal(await phone.ask('sounds'), 1);
});
