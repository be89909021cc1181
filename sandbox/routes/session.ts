import { randomBytes } from 'node:crypto';
import { Hono } from 'hono';
import type { DemoAccount } from '../data/accounts.ts';
import { bodyOf, personOf, refuse, type Routes } from '../server.ts';
import type { World } from '../world.ts';

/** The record of a person's role, with the account and the building in it, as the app reads it. */
export function roleRecordOf(world: World, person: DemoAccount) {
  const { id, role, firstName, lastName, email, avatar, record } = person;
  return {
    ...record,
    user: { id, role, firstName, lastName, email, avatar },
    buildingId: world.buildings.find((building) => building.id === record.buildingId),
  };
}

const byEmail = (world: World, email: unknown) =>
  world.accounts.find((person) => person.email === String(email).toLowerCase());

export const sessionRoutes: Routes = (world) => {
  const routes = new Hono();

  routes.post('/user/status', async (c) => {
    const person = byEmail(world, (await bodyOf(c)).email);
    return c.json({ isNotFound: !person, isDeactivated: person?.isDeactivated ?? false });
  });

  routes.post('/session', async (c) => {
    const { email, password } = await c.req.parseBody();
    const person = byEmail(world, email);
    if (!person || person.password !== password) {
      throw refuse(401, 'The email or password is incorrect.');
    }
    if (person.isDeactivated) throw refuse(403, 'User deactivated');
    const token = randomBytes(24).toString('hex');
    world.sessions.set(token, person);
    return c.json({ token, role: person.role });
  });

  for (const role of ['client', 'staff', 'propertymanager', 'shiftmanager', 'valet', 'trainer']) {
    routes.get(`/${role}`, (c) => {
      const person = personOf(world, c);
      if (person.role.toLowerCase() !== role) throw refuse(403, 'You may not see this.');
      return c.json(roleRecordOf(world, person));
    });
  }

  routes.get('/creditcard', (c) => c.json(personOf(world, c).record.card ?? null));

  routes.get('/mobile/version', (c) => c.json(world.versions));

  return routes;
};
