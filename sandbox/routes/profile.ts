/*
 * Lets signed-in people edit their details, delete their account, choose their mail settings and
 * verify a phone number. Bodies pass through check, which returns only fields known to the schema,
 * before anything is assigned to the live account or its record. Verification takes two calls: the
 * first stores a code for the account, the second compares it and marks the number as verified.
 * Codes and mail settings are held in maps here, keyed by the account object.
 */
import { randomInt } from 'node:crypto';
import { Hono, type Context } from 'hono';
import { z } from 'zod';
import type { DemoAccount } from '../data/accounts.ts';
import {
  bodyOf,
  formOf,
  personOf,
  personWithRole,
  refuse,
  roleRecordOf,
  type Routes,
} from '../server.ts';

/** What people may change of themselves. A form sends all of it as texts. */
const accountEdit = z.object({
  firstName: z.string().min(2).max(100).optional(),
  lastName: z.string().min(2).max(100).optional(),
  email: z.email().toLowerCase().optional(),
  avatar: z.string().min(1).optional(),
});
/**
 * The phone is coerced because forms send text: '123' becomes 123, while an empty text becomes 0
 * and fails the positive rule.
 */
const recordEdit = z.object({
  apartment: z.string().min(1).max(100).optional(),
  street: z.string().min(1).max(100).optional(),
  zipCode: z.string().regex(/^\d+$/).optional(),
  phone: z.coerce.number().int().positive().optional(),
  // Only the code of a text message makes a number a verified one.
  phoneVerified: z.union([z.literal(false), z.literal('false').transform(() => false)]).optional(),
});

/**
 * No switch is optional, so a saved value is complete and replaces the former one without merging.
 */
const settings = z.object({
  disable_chat_notifications: z.boolean(),
  disable_check_ins: z.boolean(),
  disable_packages: z.boolean(),
  disable_chat_sms: z.boolean(),
  disable_mass_sms: z.boolean(),
  disable_email_reservations: z.boolean(),
});

/**
 * Derived from the schema, so a switch added there gets its default of false here too.
 */
const NOTHING_DISABLED = Object.fromEntries(
  Object.keys(settings.shape).map((name) => [name, false]),
);

const ROLES = ['Client', 'PropertyManager', 'ShiftManager', 'Staff'] as const;
const ATTEMPTS = 5;

/**
 * Zod drops unknown keys, so callers can assign the result without carrying over other fields of
 * the body.
 */
function check<Schema extends z.ZodType>(schema: Schema, body: unknown): z.infer<Schema> {
  const { data, success } = schema.safeParse(body);
  if (!success) throw refuse(422, 'Please check what you have entered.');
  return data;
}

/** The account of whoever is signed in. */
export const profileRoutes: Routes = (world) => {
  const routes = new Hono();
  const mailSettings = new Map<DemoAccount, z.infer<typeof settings>>();
  // One entry per account: asking again replaces the former code and restores the full number of
  // attempts.
  const codes = new Map<DemoAccount, { phone: string; code: string; attemptsLeft: number }>();

  /** Whoever asks, if the record is their own. */
  function ownerOf(c: Context, ...roles: DemoAccount['role'][]) {
    const person = personWithRole(world, c, ...roles);
    // Compares the id of the role record, as text, with the path; the account's own id would not
    // match here.
    if (String(person.record.id) !== c.req.param('id')) throw refuse(403, 'You may not do this.');
    return person;
  }

  for (const role of ROLES) {
    const path = role[0].toLowerCase() + role.slice(1);
    routes.put(`/${path}/:id`, async (c) => {
      const person = ownerOf(c, role);
      // A profile with a picture can come as a multipart form, anything else is read as JSON.
      const isForm = c.req.header('content-type')?.startsWith('multipart/form-data');
      const body: Record<string, unknown> = await (isForm ? formOf(world, c) : bodyOf(c));
      // Both halves are checked before either is stored, so an invalid record field leaves the
      // account untouched as well.
      const account = check(accountEdit, body);
      const record = check(recordEdit, body);
      // The address was lowercased by the schema before this comparison. Deleted accounts have an
      // empty one, which can't clash because the schema refuses an empty email.
      if (world.accounts.some((one) => one !== person && one.email === account.email)) {
        throw refuse(409, 'An account with this email already exists.');
      }
      Object.assign(person, account);
      Object.assign(person.record, record);
      return c.json(roleRecordOf(world, person));
    });
  }

  // The account's own id, not the one of the role's record.
  routes.delete('/client/:id', (c) => {
    const person = personOf(world, c);
    if (String(person.id) !== c.req.param('id')) throw refuse(403, 'You may not do this.');
    // What they have written stays for the others, and nobody else gets their number.
    Object.assign(person, { email: '', password: null, isDeactivated: true });
    // Ends every session of the account, not just the one that asked. A Map allows removing the
    // current entry while it is being looped over.
    for (const [token, owner] of world.sessions) {
      if (owner === person) world.sessions.delete(token);
    }
    return c.json({});
  });

  routes.get('/client/:id/mails', (c) => {
    const person = ownerOf(c, 'Client', 'PropertyManager', 'ShiftManager');
    return c.json(mailSettings.get(person) ?? NOTHING_DISABLED);
  });

  routes.put('/client/:id/mails', async (c) => {
    const person = ownerOf(c, 'Client', 'PropertyManager', 'ShiftManager');
    mailSettings.set(person, check(settings, await bodyOf(c)));
    return c.json({});
  });

  routes.post('/twilio-sms/verify-send-sms', async (c) => {
    const person = personWithRole(world, c, 'Client');
    const phone = String((await bodyOf(c)).phoneNumber);
    if (!/^\+\d{8,15}$/.test(phone)) throw refuse(422, 'This is not a phone number.');
    // Padding keeps six digits for small numbers: 42 becomes '000042'. The code stays a text,
    // since a number would lose the zeros.
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    codes.set(person, { phone, code, attemptsLeft: ATTEMPTS });
    const text = 'Your verification code:';
    world.sent.push({ to: phone, text, code, at: new Date().toISOString() });
    return c.json({});
  });

  routes.post('/twilio-sms/verify-phone', async (c) => {
    const person = personWithRole(world, c, 'Client');
    const { phoneNumber, code } = await bodyOf(c);
    const sent = codes.get(person);
    // The code belongs to the number it was sent to, so naming another one counts as expired.
    if (!sent || sent.phone !== phoneNumber || sent.attemptsLeft === 0) {
      throw refuse(410, 'This code has expired. Please ask for a new one.');
    }
    // Lowered before the comparison so that each wrong try costs one. Five wrong codes get a 422,
    // the sixth call a 410; the right code still works on the fifth try.
    sent.attemptsLeft -= 1;
    if (sent.code !== code) throw refuse(422, 'The code is incorrect.');
    // Removed on success, so the same code can't be used a second time.
    codes.delete(person);
    // Takes the number stored with the code; Number drops the leading plus, so '+12345678' is kept
    // as 12345678.
    Object.assign(person.record, { phone: Number(sent.phone), phoneVerified: true });
    return c.json({});
  });

  return routes;
};
