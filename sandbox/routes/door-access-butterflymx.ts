/*
 * Answers the app in the place of the ButterflyMX cloud. A sign-in code is traded for tokens, and
 * the v3 routes find their person by the authorization header. Doors come from doorsOf, while
 * keychains are kept in `made`, in one list per email, which grows with each new keychain. A
 * virtual key needs a keychain from that list and is not stored itself: it only leaves a message
 * in `world.sent`.
 */
import { randomUUID } from 'node:crypto';
import { Hono, type Context } from 'hono';
import { fromZone } from '../../src/core/time/zones.ts';
import { calls, keychains, releases } from '../data/door-access-butterflymx.ts';
import { doorsOf } from '../data/door-access.ts';
import { oauthTokens, VendorTokens } from '../doors.ts';
import { bodyOf, refuse } from '../server.ts';
import type { World } from '../world.ts';
import { signInPages } from './door-access-signIn.ts';

type Resource = { id: string; type: string; attributes: Record<string, unknown> };
type Document = {
  data: {
    attributes: Record<string, unknown>;
    relationships: Record<string, { data: { id: string } }>;
  };
};

/** By the clock of the building. */
const momentOf = (day: unknown, time: unknown) =>
  fromZone(new Date(`${day}T${time}`), 'America/Chicago').toISOString();

/** The cloud of the ButterflyMX intercoms: its sign-in page, doors, visitors' keys and histories. */
export function butterflymxRoutes(world: World) {
  const routes = new Hono();
  const tokens = new VendorTokens();
  const signIn = signInPages(world, 'ButterflyMX');
  const made: Record<string, Resource[]> = {};

  const personOf = (c: Context) => tokens.personOf(c.req.header('authorization'));
  // This account alone starts with sample keychains, calls and releases; the others get empty
  // lists.
  const isMaya = (c: Context) => personOf(c).email === 'resident@example.com';
  // The list is made on first use and then kept, so a keychain put into it by one request is found
  // by the next.
  const keysOf = (c: Context) => (made[personOf(c).email] ??= isMaya(c) ? keychains() : []);

  routes.route('/oauth/authorize', signIn.routes);
  routes.post('/oauth/token', async (c) => {
    const { grant_type, code, refresh_token, client_secret } = await bodyOf(c);
    if (!client_secret) throw refuse(401, 'The client is unknown.');
    const isNew = grant_type === 'authorization_code';
    // Every grant type other than authorization_code is handled as a renewal.
    const issued = isNew ? tokens.issue(signIn.take(code).person) : tokens.renew(refresh_token);
    return c.json(oauthTokens(issued));
  });

  // The vendor's lists have pages.
  routes.get('/v3/devices', (c) => {
    const doors = doorsOf(personOf(c), 'ButterflyMX');
    const start = Number(c.req.query('start') ?? 0);
    // A page has two doors. Of five doors, start=2 gives the third and fourth, and since 4 is less
    // than 5 there is a link to start=4; that page has the fifth door and a null link.
    const next = start + 2;
    const data = doors.slice(start, next).map(({ id, name, more }) => ({
      id,
      type: more?.type,
      attributes: { name },
    }));
    // An address made of a query alone keeps the path of the request and replaces its whole query.
    const address = new URL(`?start=${next}`, c.req.url).href;
    return c.json({ data, links: { next: next < doors.length ? address : null } });
  });
  routes.get('/v3/me', (c) => {
    const { id, record } = personOf(c);
    const unit = { id: `unit-${record.apartment}`, type: 'units', attributes: {} };
    return c.json({ data: { id: String(id), type: 'users', attributes: {} }, included: [unit] });
  });
  routes.get('/v3/keychains', (c) => c.json({ data: keysOf(c) }));
  routes.get('/v3/me/calls', (c) => c.json({ data: isMaya(c) ? calls() : [] }));
  routes.get('/v3/door_releases', (c) => {
    const { origin } = new URL(c.req.url);
    return c.json({ data: isMaya(c) ? releases(origin) : [] });
  });

  routes.post('/v3/me/open_door', async (c) => {
    const person = personOf(c);
    const { relationships } = ((await bodyOf(c)) as Document).data;
    const { unit, panel, device } = relationships;
    // The unit must have the id that /v3/me gives out, built from the apartment in the same way.
    if (unit?.data.id !== `unit-${person.record.apartment}`) throw refuse(403, 'Not your unit');
    const id = (panel ?? device)?.data.id;
    // Some doors are known by the home alone.
    const doors = doorsOf(person, 'ButterflyMX');
    // With an id the match must be exact. Without one, the first door that is neither a panel nor
    // a keypad is opened.
    const door = doors.find((one) => (id ? one.id === id : !/panels|keypads/.test(one.more!.type)));
    if (!door) throw refuse(404, 'Door not found');
    world.doors.open(person, 'ButterflyMX', door.name);
    return c.json({ data: { id: randomUUID(), type: 'open_door' } });
  });

  routes.post('/v3/keychains/:preset{custom|recurring|one_time}', async (c) => {
    const { attributes, relationships } = ((await bodyOf(c)) as Document).data;
    const { end_date, time_from, time_to } = attributes;
    // Those that come back each week have days and hours, and the vendor makes moments of them.
    const ends = end_date && {
      starts_at: momentOf(attributes.start_date, time_from),
      ends_at: momentOf(end_date, time_to),
    };
    // The order of the spreads decides who wins: a `kind` in the request replaces the preset, and
    // the computed moments replace any starts_at and ends_at that were sent. Without an end_date
    // nothing is computed, and the sent attributes stay as they are.
    const keychain = {
      id: randomUUID(),
      type: 'keychains',
      attributes: { kind: c.req.param('preset'), ...attributes, ...(ends || {}) },
      relationships,
    };
    // New keychains go to the front, so the list shows the latest first.
    keysOf(c).unshift(keychain);
    return c.json({ data: keychain });
  });
  routes.post('/v3/keychains/:id/virtual_keys', async (c) => {
    const keychain = keysOf(c).find(({ id }) => id === c.req.param('id'));
    if (!keychain) throw refuse(404, 'Keychain not found');
    const { name, email, sms_number } = ((await bodyOf(c)) as Document).data.attributes;
    // An empty email does not fall back to the phone number, because `??` skips only null and
    // undefined; it is refused by the check below.
    const to = String(email ?? sms_number ?? '');
    // Takes an address with an @ and no spaces, or at least seven digits, spaces, brackets and
    // hyphens after an optional plus: "+1 555 0100" passes, "12345" does not.
    if (!/^\S+@\S+$|^\+?[\d\s()-]{7,}$/.test(to)) throw refuse(422, 'The recipient is not valid.');
    const { firstName } = personOf(c);
    const text = `${firstName} has sent you a key for the doors of "${keychain.attributes.name}": ${name}`;
    // The code follows from the number of messages so far, counted before this one is added: after
    // three messages it is 100003.
    const code = String(100_000 + world.sent.length);
    world.sent.push({ to, text, code, at: new Date().toISOString() });
    return c.json({ data: { id: randomUUID(), type: 'virtual_keys' } });
  });

  return routes;
}
