/*
 * Handles what happens before sign-in: checking a community code, signing up, activating and
 * replacing a forgotten password. Signing up adds the account at once but under a random password,
 * while the chosen one waits in memory. A link with a one-time key goes into the world's list of
 * sent messages, and opening it puts the chosen password in place. Password changes use the same
 * keys under another purpose, and only for accounts that are no longer waiting.
 */
import { randomBytes } from 'node:crypto';
import { Hono, type Context } from 'hono';
import { z } from 'zod';
import type { DemoAccount } from '../data/accounts.ts';
import { communityCodes } from '../data/communityCodes.ts';
import { bodyOf, formOf, refuse, roleRecordOf, type Routes } from '../server.ts';

/**
 * Each pattern asks for one kind of character: "Abc123" passes, "abc123" lacks a capital.
 */
const newPassword = z.string().regex(/[a-z]/).regex(/[A-Z]/).regex(/[0-9]/).min(6).max(100);

const signUp = z.object({
  email: z.email().toLowerCase(),
  password: newPassword,
  firstName: z.string().min(2),
  lastName: z.string().min(2),
  street: z.string().min(1),
  apartment: z.string().min(1),
  zipCode: z.string().regex(/^\d+$/),
  phone: z.string().regex(/^\d{10}$/),
  code: z.string().regex(/^\d+$/),
  avatar: z.string().optional(),
});

/**
 * Converts first, so 42, "42" and "0042" all find code 42. A missing code becomes NaN, which
 * equals nothing and ends in the 404.
 */
const byCode = (code: unknown) => {
  const community = communityCodes.find((one) => one.code === Number(code));
  if (!community) throw refuse(404, 'There is no community with this code.');
  return community;
};

/** Signing up, activating and getting back in, before anybody has signed in. */
export const accountsRoutes: Routes = (world) => {
  const routes = new Hono();
  /** The key of the newest link for each purpose and address. It opens once. */
  const keys = new Map<string, string>();
  /** New people's passwords wait here, so that nobody signs in before the activation. */
  const waiting = new Map<DemoAccount, string>();

  // Lowers only the address asked for, so stored addresses must be in lower case already, as
  // signUp makes them.
  function personBy(email: string) {
    const person = world.accounts.find((one) => one.email === email.toLowerCase());
    if (!person) throw refuse(404, 'There is no account with this email.');
    return person;
  }

  type Purpose = 'activate' | 'change-password';
  function send(c: Context, purpose: Purpose, { email }: DemoAccount, text: string, to = email) {
    const key = randomBytes(16).toString('hex');
    // Overwrites the earlier key for this purpose, so a new link makes the older one useless. The
    // name uses the account's address even if the message goes to somebody else.
    keys.set(`${purpose} ${email}`, key);
    // The page that asks may come from another address than this server, as in development.
    const origin = c.req.header('origin') ?? new URL(c.req.url).origin;
    const link = `${origin}/${purpose}/${encodeURIComponent(email)}/${key}`;
    world.sent.push({ to, text, link, at: new Date().toISOString() });
  }

  function useKey(purpose: Purpose, { email }: DemoAccount, key: unknown) {
    const name = `${purpose} ${email}`;
    // The test for a missing key matters: with no key stored either, undefined would equal
    // undefined and pass.
    if (!key || keys.get(name) !== key) {
      throw refuse(410, 'This link has expired. Please ask for a new one.');
    }
    keys.delete(name);
  }

  // With manual approval the link goes to the manager, whose click then activates the resident's
  // account.
  function sendActivation(c: Context, person: DemoAccount) {
    const community = communityCodes.find((one) => one.buildingId === person.record.buildingId);
    if (community?.manualApproval) {
      const text = `${person.firstName} ${person.lastName} asks for an account. Open to approve:`;
      send(c, 'activate', person, text, 'manager@example.com');
    } else {
      send(c, 'activate', person, 'Welcome! Open this link to activate your account:');
    }
  }

  routes.post('/building/code', async (c) => {
    byCode((await bodyOf(c)).code);
    return c.json({});
  });

  routes.post('/client', async (c) => {
    const { data, success } = signUp.safeParse(await formOf(world, c));
    if (!success) throw refuse(422, 'Please check what you have entered.');
    const { buildingId, manualApproval } = byCode(data.code);
    // The schema has lowered the address already, so a different spelling in capitals counts as
    // the same account.
    if (world.accounts.some((one) => one.email === data.email)) {
      throw refuse(409, 'An account with this email already exists.');
    }
    const { email, firstName, lastName, street, apartment, zipCode } = data;
    // One above the highest id in use, not the number of accounts, so gaps in the ids do no harm.
    const id = Math.max(...world.accounts.map((one) => one.id)) + 1;
    const person: DemoAccount = {
      id,
      role: 'Client',
      firstName,
      lastName,
      email,
      avatar: data.avatar || null,
      password: randomBytes(16).toString('hex'),
      record: {
        id: id + 100,
        buildingId,
        phone: Number(data.phone),
        phoneVerified: false,
        apartment,
        zipCode,
        street,
      },
    };
    // The account must be in the list before the link is used, since activation looks it up there
    // by its address.
    world.accounts.push(person);
    waiting.set(person, data.password);
    sendActivation(c, person);
    const record = roleRecordOf(world, person);
    // Adds manualApproval to the nested building, so that the answer tells whether a manager has
    // to act first.
    return c.json({ ...record, buildingId: { ...record.buildingId, manualApproval } }, 201);
  });

  routes.get('/activation/resend/:email', (c) => {
    const person = personBy(c.req.param('email'));
    // Being in the waiting list is the only mark of an inactive account.
    if (!waiting.has(person)) throw refuse(409, 'This account is active already.');
    sendActivation(c, person);
    return c.json({});
  });

  // The app joins this address with two slashes.
  for (const path of ['/activation/:email/:key', '//activation/:email/:key']) {
    routes.get(path, (c) => {
      const person = personBy(c.req.param('email') ?? '');
      // Throws on a wrong or used key, so the password below changes only with a good one.
      useKey('activate', person, c.req.param('key'));
      person.password = waiting.get(person) ?? person.password;
      // From here on a resend is refused and a password change is allowed.
      waiting.delete(person);
      return c.json({});
    });
  }

  routes.get('/password/:email', (c) => {
    const person = personBy(c.req.param('email'));
    // Otherwise a later activation would overwrite the new password with the one from the sign-up.
    if (waiting.has(person)) throw refuse(409, 'Please activate your account first.');
    send(c, 'change-password', person, 'Open this link to choose a new password:');
    return c.json({});
  });

  routes.put('/password/:email', async (c) => {
    const person = personBy(c.req.param('email'));
    const { hash, password } = await bodyOf(c);
    const { data, success } = newPassword.safeParse(password);
    // Checked before the key is used, so a weak password does not spend the link and the person
    // can try again.
    if (!success) throw refuse(422, 'Password too weak');
    useKey('change-password', person, hash);
    person.password = data;
    return c.json({});
  });

  return routes;
};
