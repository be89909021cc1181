/*
 * Takes a person from the Salto KS sign-in page to an open lock. The token route trades the
 * sign-in code and its verifier for an access token, with which the app registers a phone, renews
 * its certificate and asks for a digital key. The key is stored with its owner, and openLock needs
 * nothing else: it takes no access token.
 */
import { createHash, randomUUID } from 'node:crypto';
import { Hono, type Context } from 'hono';
import { html } from 'hono/html';
import type { DemoAccount } from '../data/accounts.ts';
import { locks } from '../data/door-access-locks.ts';
import { VendorTokens } from '../doors.ts';
import { bodyOf, refuse } from '../server.ts';
import type { World } from '../world.ts';
import { signInPages } from './door-access-signIn.ts';
import { page } from './webApp.ts';

type Phone = { id: string; device_uid: string; public_key: string; mkey: { expiry_date: string } };
/**
 * Thirty days in milliseconds, 2,592,000,000, whatever the length of the calendar month.
 */
const MONTH = 30 * 24 * 60 * 60_000;
const inAMonth = () => ({ expiry_date: new Date(Date.now() + MONTH).toISOString() });

/** Salto KS: its sign-in page, its cloud, and the module that holds a digital key to a lock. */
export function saltoKs(world: World) {
  const cloud = new Hono();
  const signIn = signInPages(world, 'Salto KS');
  const tokens = new VendorTokens();
  // The account object itself is the key, so a copy with the same fields would find no phones.
  const phones = new Map<DemoAccount, Phone[]>();
  /** Whom each digital key belongs to. */
  const keys = new Map<string, DemoAccount>();

  const personOf = (c: Context) => tokens.personOf(c.req.header('authorization'));
  const phonesOf = (person: DemoAccount) => phones.get(person) ?? [];
  // Looks only among the person's own phones, so the id of somebody else's phone is a 404.
  const phoneOf = (c: Context) => {
    const phone = phonesOf(personOf(c)).find(({ id }) => id === c.req.param('id'));
    if (!phone) throw refuse(404, 'This device does not exist.');
    return phone;
  };
  const locksOf = ({ email }: DemoAccount) =>
    locks().filter(({ vendor, emails }) => vendor === 'Salto KS' && emails.includes(email));

  cloud.route('/connect/authorize', signIn.routes);
  cloud.get('/connect/endsession', (c) => c.html(page('Salto KS', html`<h1>Signed out</h1>`)));
  cloud.post('/connect/token', async (c) => {
    const { code, code_verifier } = await c.req.parseBody();
    const { person, given } = signIn.take(code);
    // The sign-in kept a challenge, and the SHA-256 of the verifier in base64url has to equal it.
    // This ties the code to the app that began the sign-in.
    const proof = createHash('sha256').update(String(code_verifier)).digest('base64url');
    if (proof !== given.code_challenge) throw refuse(400, 'The verifier does not fit.');
    return c.json({ access_token: tokens.issue(person).accessToken });
  });

  cloud.get('/v1.1/sites', (c) => {
    personOf(c);
    return c.json({ items: [{ id: 'site-1' }] });
  });
  cloud.get('/v1.1/sites/:id/locks', (c) =>
    c.json({
      items: locksOf(personOf(c)).map(({ id, name }) => ({ id, customer_reference: name })),
    }),
  );
  cloud.get('/v1.1/me/devices', (c) => c.json({ items: phonesOf(personOf(c)) }));
  cloud.post('/v1.1/me/devices', async (c) => {
    const person = personOf(c);
    // The id and expiry come after the body, so values sent under these names are overwritten.
    const phone = { ...(await bodyOf(c)), id: randomUUID(), mkey: inAMonth() } as Phone;
    phones.set(person, [...phonesOf(person), phone]);
    return c.json(phone);
  });
  cloud.put('/v1.1/me/devices/:id/certificate', async (c) => {
    // Changes the stored phone in place, so the list of devices shows the new certificate too. The
    // new expiry comes last and wins over one in the body.
    const phone = Object.assign(phoneOf(c), await bodyOf(c), { mkey: inAMonth() });
    return c.json(phone);
  });
  cloud.get('/v1.1/me/devices/:id/mkey', (c) => {
    // The random part makes each answer a new key, even for the same phone. Earlier keys stay in
    // `keys` and go on working.
    const key = `${phoneOf(c).public_key}.${randomUUID()}`;
    keys.set(key, personOf(c));
    return c.json({ mkey_data: key });
  });

  const SaltoModule = {
    getPublicKey: (phone: string, installation: string) => `public-${phone}-${installation}`,
    async openLock(_phone: string, key: string) {
      const person = keys.get(key);
      if (!person) throw refuse(403, 'This key opens nothing.');
      await world.doors.meetLock();
      // The call names no lock, so the first of the person's locks is opened; the owner of a key
      // must have at least one.
      world.doors.open(person, 'Salto KS', locksOf(person)[0].name);
    },
  };
  return { cloud, modules: { SaltoModule } };
}
