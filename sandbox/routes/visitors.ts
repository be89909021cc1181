import { randomBytes, randomInt } from 'node:crypto';
import { Hono } from 'hono';
import type { DemoGuest } from '../data/guest-access.ts';
import { bodyOf, refuse, type Routes } from '../server.ts';

const ATTEMPTS = 5;

/** A resident's guests with key access sign in with a code from an e-mail and get a key for the doors. */
export const visitorsRoutes: Routes = (world) => {
  const routes = new Hono();
  const codes = new Map<string, { code: string; attemptsLeft: number }>();
  /** The key of each visitor who is signed in, by session token. */
  const keys = new Map<string, { key: string; email: string }>();
  /** The resident who expects somebody with this address. */
  const hostOf = (email: string) => {
    const isExpected = (guest: DemoGuest) =>
      guest.keyAccess && !guest.banned && guest.email?.toLowerCase() === email;
    const visitor = world.guests.find(isExpected);
    return world.accounts.find(({ record }) => record.id === visitor?.clientId)?.record;
  };

  routes.post('/client/guest/code', async (c) => {
    const email = String((await bodyOf(c)).email).toLowerCase();
    if (!hostOf(email)) throw refuse(404, 'No visitor is expected with this email.');
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    codes.set(email, { code, attemptsLeft: ATTEMPTS });
    const text = 'Your code to open the doors:';
    world.sent.push({ to: email, text, code, at: new Date().toISOString() });
    return c.json({});
  });

  routes.post('/client/guest/verify', async (c) => {
    const body = await bodyOf(c);
    const email = String(body.email).toLowerCase();
    const sent = codes.get(email);
    const host = hostOf(email);
    if (!sent || !host || sent.attemptsLeft === 0) {
      throw refuse(410, 'This code has expired. Please ask for a new one.');
    }
    sent.attemptsLeft -= 1;
    if (sent.code !== body.code) throw refuse(422, 'The code is incorrect.');
    codes.delete(email);
    const token = randomBytes(24).toString('hex');
    const key = randomBytes(48).toString('base64');
    keys.set(token, { key, email });
    world.doors.spaceKeys.set(key, { firstName: 'Visitor', lastName: email });
    const { street, zipCode, apartment } = host;
    return c.json({ token, data: { street, zipCode, apartment } });
  });

  routes.get('/client/guest/keys', (c) => {
    const held = keys.get(c.req.header('token') ?? '');
    if (!held) throw refuse(401, 'Please sign in again.');
    // The resident may have taken it back.
    return c.json(hostOf(held.email) ? [{ BinaryData: held.key }] : []);
  });

  return routes;
};
