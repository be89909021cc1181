import assert from 'node:assert/strict';
import { journey } from './journey.ts';

journey(
  'the teams’ inbox opens among 3,000 conversations, and outlasts an outage',
  async (phone) => {
    const { messaging } = phone.sandbox.world;
    for (let request = 1; request <= 3000; request += 1) {
      const id = `30_MTRQ_${request}`;
      const updatedAt = new Date(Date.UTC(2020, 0, 1, request)).toISOString();
      const team = { teamType: 'MTRQ', clientId: '30' };
      const state = { isRead: request > 100, closedAt: updatedAt };
      messaging.mirror.set(messaging.pathOf(id), { id, updatedAt, ...team, ...state });
    }
    await phone.signIn('staff@example.com');
    await phone.press('Conversations');
    await phone.see(/^Maintenance\n.*\n106\n/);
    const whole = phone.database.asked.filter((query) => /"MTRQ"(?!.*"limit")/.test(query));
    assert.deepEqual(whole, []);

    await phone.press('Felix Brandt');
    await phone.type('Type a message', 'On my way');
    await phone.press('Send');
    await phone.see(/On my way\nYou at/);
    await phone.back();
    await phone.see('You: On my way');

    phone.database.turnAway();
    await phone.ask('network', false);
    messaging.enter({ name: '30_MT', author: '30', text: 'Is it safe?', attributes: {} });
    await phone.pause(1000);
    await phone.ask('network', true);
    await phone.see(/^Maintenance\n.*\n107\n[\s\S]*Is it safe\?/);
  },
);

journey('an order and its chat lead to each other, turn after turn', async (phone) => {
  const tapNotice = () => phone.ask('push', { data: { maintenanceId: '902' } }, true);
  await phone.signIn('staff@example.com');
  // Notices come from then on.
  await phone.wait(async () => phone.notes.some(({ text }) => text === 'user2 taken'));
  await tapNotice();
  await phone.press('Chat');
  await phone.see('Go to request');
  const open = await phone.ask('screens');
  for (let turn = 1; turn <= 10; turn += 1) {
    await phone.press('Go to request');
    await phone.press('Chat');
    await phone.see('Go to request');
  }
  await tapNotice();
  await phone.press('Chat');
  await phone.type('Type a message', 'The part');

  // The next chat that calls takes the place of this one, where the text waits.
  await phone.ask('push', { data: { conversationSid: '1_MTRQ_901' } }, true);
  await phone.see('[Type a message: ]');
  assert.equal(await phone.ask('screens'), open);
  await phone.back();
  await phone.see('Conversations');
  await phone.back();
  await phone.press('Chat');
  await phone.see('[Type a message: The part]');
  for (const place of ['Conversations', 'Cancel Request', 'Welcome,']) {
    await phone.back();
    await phone.see(place);
  }
});

journey('a visit is planned on a phone', async (phone) => {
  const order = phone.sandbox.world.maintenanceRequests.find(({ id }) => id === 902);
  Object.assign(order!, { clientTimeframePreference: null });
  const now = new Date();
  const day = new Date(now.getFullYear(), now.getMonth() + 1, 15);
  await phone.signIn('staff@example.com');
  await phone.see('Welcome,');
  await phone.start({ notice: { data: { maintenanceId: '902' } } });
  await phone.press('Reschedule');
  await phone.press('Next month');
  const name = { weekday: 'long', month: 'long', day: 'numeric' } as const;
  await phone.press(day.toLocaleDateString('en-US', name));
  await phone.press('7:00AM');
  await phone.see('07:00 AM');
  assert.equal(order?.scheduledDate, Date.UTC(day.getFullYear(), day.getMonth(), 15, 7));
});
