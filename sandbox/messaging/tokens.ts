import { randomBytes } from 'node:crypto';
import type { DemoAccount } from '../data/accounts.ts';
import { refuse } from '../server.ts';

const MINUTE = 60_000;

/** Lets people into a hosted service for a while. */
export class Tokens {
  readonly #lifetime: number;
  readonly #owners = new Map<string, { person: DemoAccount; until: number }>();

  constructor({ minutes }: { minutes: number }) {
    this.#lifetime = minutes * MINUTE;
  }

  issue(person: DemoAccount) {
    const token = randomBytes(24).toString('hex');
    this.#owners.set(token, { person, until: Date.now() + this.#lifetime });
    return token;
  }

  personOf(token: unknown) {
    const owner = this.#owners.get(String(token));
    if (!owner || owner.until < Date.now()) throw refuse(401, 'The access token has expired.');
    return owner.person;
  }

  /** Milliseconds that it still works. */
  timeLeft = (token: string) => Math.max((this.#owners.get(token)?.until ?? 0) - Date.now(), 0);

  /** As if their time had come: for a person or a test. */
  expire = () => this.#owners.clear();
}
