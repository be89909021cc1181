/*
 * Signs accounts in and hands each signed-in one the record of its role. A sign-in looks the
 * account up by address, compares the password and stores the account in the world's sessions
 * under a random token; the other personal routes get the account back from the request through
 * personOf.
 */
import { randomBytes } from 'node:crypto';
import { Hono } from 'hono';
import { bodyOf, personOf, refuse, roleRecordOf, type Routes } from '../server.ts';
import type { World } from '../world.ts';

/**
 * Only the given address is lowercased, so an account can be found only if its own address is
 * stored in lower case.
 */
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
    // Asked after the password, so a wrong password gets 401 even when the account is deactivated.
    if (person.isDeactivated) throw refuse(403, 'User deactivated');
    const token = randomBytes(24).toString('hex');
    world.sessions.set(token, person);
    return c.json({ token, role: person.role });
  });

  for (const role of ['client', 'staff', 'propertymanager', 'shiftmanager', 'valet', 'trainer']) {
    routes.get(`/${role}`, (c) => {
      const person = personOf(world, c);
      // Paths are in lower case and roles are not: "PropertyManager" has to match
      // "propertymanager".
      if (person.role.toLowerCase() !== role) throw refuse(403, 'You may not see this.');
      return c.json(roleRecordOf(world, person));
    });
  }

  routes.get('/creditcard', (c) => c.json(personOf(world, c).card ?? null));

  routes.get('/mobile/version', (c) => c.json(world.versions));

  return routes;
};
