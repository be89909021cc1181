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
  await phone.signIn('staff@example.com');
  await phone.press('Maintenance');
  await phone.press('Details', 0);
  for (const name of ['Chat', 'Go to request', 'Chat', 'Go to request']) await phone.press(name);
  await phone.see('Cancel Request');
});
