import type { Sandbox } from '../sandbox/app.ts';

/** So many conversations, work orders and comments under a post. */
const MANY = 300;

const FIRST_NAMES = ['Ada', 'Bruno', 'Clara', 'Dario', 'Edith', 'Farid', 'Greta', 'Hugo', 'Isla'];
const LAST_NAMES = ['Abbott', 'Berger', 'Castro', 'Dunn', 'Eriksen', 'Fontaine', 'Gruber'];

/** Turns the demo community into a large one, before anybody signs in. */
export async function growCommunity({ app, world }: Sandbox) {
  const { accounts, maintenanceRequests, messaging, sessions } = world;
  const neighbour = accounts.find(({ email }) => email === 'neighbour@example.com');
  const order = maintenanceRequests.find(
    ({ status, buildingId }) => status === 'Pending' && buildingId === 1,
  );
  if (!neighbour || !order) throw new Error('The demo community has changed.');

  sessions.set('bench', neighbour);
  for (let number = 0; number < MANY; number += 1) {
    const id = 10_000 + number;
    const firstName = FIRST_NAMES[number % FIRST_NAMES.length];
    const lastName = LAST_NAMES[number % LAST_NAMES.length];
    const resident = {
      ...neighbour,
      ...{ id, firstName, lastName, email: `resident${id}@example.com` },
      record: { ...neighbour.record, id: id + 100, phone: 7735560000 + number },
    };
    accounts.push(resident);

    const dateCreated = new Date(Date.now() - number * 60_000).toISOString();
    const conversation = messaging.open(`${id}_MT`, resident);
    messaging.conversations.add(conversation, { author: String(id), body: 'Hello', dateCreated });
    messaging.mirror.set(messaging.pathOf(`${id}_MT`), { updatedAt: dateCreated });

    maintenanceRequests.push({ ...order, id, createdAt: order.createdAt - number });

    const body = new FormData();
    body.append('message', `Comment ${number}`);
    const headers = { token: 'bench' };
    await app.request('/api/group/1/post/2/comment', { method: 'POST', headers, body });
  }
}
