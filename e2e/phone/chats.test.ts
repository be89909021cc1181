import assert from 'node:assert/strict';
import { journey } from './journey.ts';
import type { Phone } from './phone.ts';

/** A resident's first chat: with the maintenance team. */
async function openChat(phone: Phone) {
  const { conversations } = phone.sandbox.world.messaging;
  const room = conversations.byName('1_MT');
  assert.ok(room);
  await phone.signIn('resident@example.com');
  await phone.press('Chat');
  await phone.press('I would like to message the maintenance team.');
  await phone.see('[Type a message');
  return {
    texts: () => room.messages.map(({ body }) => body),
    answer: (body: string) => void conversations.add(room, { author: '2', body }),
    async write(text: string) {
      await phone.type('Type a message', text);
      await phone.press('Send');
    },
  };
}

journey('a chat takes a text and a photo, though the service stumbles first', async (phone) => {
  phone.chats.next({ pattern: /GET \/mine$/, status: 500, delay: 500 });
  const { write } = await openChat(phone);
  await write('Hello from a phone');
  await phone.see(/Hello from a phone\nYou at .*CHAT/);
  await phone.press('Attach a photo');
  await phone.press('Take picture');
  await phone.see(/<Photo>\nYou at .*CHAT/);
  // The stumble is reported, and nobody else hears of it.
  assert.deepEqual(
    phone.faults.splice(0).filter(({ kind }) => kind !== 'error'),
    [],
  );
});

journey('a chat goes on when the phone is online again, and after its token', async (phone) => {
  const { write, answer, texts } = await openChat(phone);
  await phone.ask('network', false);
  await write('Is anybody there?');
  // By itself the SDK would look again after 12 seconds at the earliest.
  await phone.pause(8500);
  answer('Yes');
  await phone.ask('network', true);
  await phone.see('Yes', 5);
  await phone.see(/Is anybody there\?\nYou at .*CHAT/);
  assert.deepEqual(texts().slice(-2), ['Yes', 'Is anybody there?']);

  phone.chats.endTokens();
  answer('Are you still there?');
  await phone.see('Are you still there?');
  await write('I am');
  await phone.see(/I am\nYou at .*CHAT/);
});

journey(
  'what was written in a lift waits in its chat when the phone ends the app',
  async (phone) => {
    const { write, texts } = await openChat(phone);
    await phone.ask('network', false);
    await write('The lift is stuck');
    await phone.see('You are offline. This goes out as soon as you are back online');
    await phone.press('Attach a photo');
    await phone.press('Take picture');
    await phone.see(/<Photo>\nYou at .*Sending/);
    // By then it is on the device.
    await phone.pause(500);
    await phone.ask('makeRoom');

    await phone.start();
    await phone.press('Chat');
    await phone.see('2 not sent');
    await phone.press('I would like to message the maintenance team.');
    await phone.press('Resend');
    await phone.see(/The lift is stuck\nYou at .*CHAT/);
    await phone.press('Resend');
    await phone.see(/<Photo>\n(The lift is stuck\n)?You at .*CHAT/);
    assert.equal(texts().filter((text) => text === 'The lift is stuck').length, 1);
  },
);
