import { randomInt, randomUUID } from 'node:crypto';
import type { DemoAccount } from './data/accounts.ts';
import { refuse } from './server.ts';
import type { World } from './world.ts';

/** What the simulated phone meets when it is held to a door. */
export const PHONE_TROUBLES = [
  'none',
  'no lock near',
  'failing lock',
  'Bluetooth off',
  'Bluetooth refused',
] as const;
export type PhoneTrouble = (typeof PHONE_TROUBLES)[number];

type Person = Pick<DemoAccount, 'firstName' | 'lastName'>;
/** A phone and a lock need a moment. */
const HANDSHAKE = 500;

export type Opening = { vendor: string; door: string; person: string; at: string };

/** Every door that somebody has opened, whichever vendor it is from. */
export class Doors {
  readonly openings: Opening[] = [];
  phoneMeets: PhoneTrouble = 'none';
  /** Whom each Salto Space key belongs to, also those of visitors. */
  readonly spaceKeys = new Map<string, Person>();

  open({ firstName, lastName }: Person, vendor: string, door: string) {
    const person = `${firstName} ${lastName}`;
    this.openings.unshift({ vendor, door, person, at: new Date().toISOString() });
  }

  /** For the vendors whose doors the phone itself opens: refuses as their locks would. */
  async meetLock() {
    await new Promise((resolve) => setTimeout(resolve, HANDSHAKE));
    if (this.phoneMeets === 'no lock near') throw refuse(409, 'Lock not found');
    if (this.phoneMeets === 'failing lock') throw refuse(409, 'The lock reports an error');
    if (this.phoneMeets !== 'none') {
      throw refuse(409, 'Bluetooth is not activated or is not ready yet');
    }
  }
}

const TEN_MINUTES = 10 * 60_000;

/** The tokens of one vendor's cloud. They expire, and each refresh token serves once. */
export class VendorTokens {
  readonly #access = new Map<string, { person: DemoAccount; until: number }>();
  readonly #refresh = new Map<string, DemoAccount>();
  readonly #lifetime: number;

  constructor(lifetime = TEN_MINUTES) {
    this.#lifetime = lifetime;
  }

  issue(person: DemoAccount) {
    const tokens = { accessToken: randomUUID(), refreshToken: randomUUID() };
    this.#access.set(tokens.accessToken, { person, until: Date.now() + this.#lifetime });
    this.#refresh.set(tokens.refreshToken, person);
    return tokens;
  }

  renew(refreshToken: unknown) {
    const person = this.#refresh.get(String(refreshToken));
    if (!person) throw refuse(401, 'This token is not valid.');
    this.#refresh.delete(String(refreshToken));
    return this.issue(person);
  }

  personOf(accessToken = '') {
    const held = this.#access.get(accessToken.replace(/^Bearer /, ''));
    if (!held || held.until < Date.now()) throw refuse(401, 'This token is not valid.');
    return held.person;
  }

  /** All access tokens end now, as they would by themselves after a while. */
  expire() {
    this.#access.clear();
  }
}

/** As most vendors write them. */
export const oauthTokens = ({ accessToken, refreshToken }: ReturnType<VendorTokens['issue']>) => ({
  access_token: accessToken,
  refresh_token: refreshToken,
});

/** Somebody's account at a vendor: it has the demo's e-mail address and password. */
export function vendorAccount(
  { accounts }: Pick<World, 'accounts'>,
  email: unknown,
  password: unknown,
) {
  const person = accounts.find((one) => one.email === email && one.password === password);
  if (!person) throw refuse(401, 'The e-mail address or the password is wrong.');
  return person;
}

/** Codes that a vendor sends by e-mail. Each serves once. */
export class MailedCodes {
  readonly #codes = new Map<DemoAccount, string>();
  readonly #sent: World['sent'];
  readonly #text: string;

  constructor({ sent }: Pick<World, 'sent'>, text: string) {
    this.#sent = sent;
    this.#text = text;
  }

  send(person: DemoAccount) {
    const code = String(randomInt(100_000, 1_000_000));
    this.#codes.set(person, code);
    this.#sent.push({ to: person.email, text: this.#text, code, at: new Date().toISOString() });
  }

  check(person: DemoAccount, code: unknown) {
    if (this.#codes.get(person) !== code) throw refuse(422, 'The code is incorrect.');
    this.#codes.delete(person);
  }
}
