import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { DemoAccount } from './data/accounts.ts';

/**
 * Who is signed in, by session token. With a file, people stay signed in when the server starts
 * anew, as they do with a real one; the rest of the demo starts afresh.
 */
export class Sessions extends Map<string, DemoAccount> {
  readonly #file?: string;

  constructor(accounts: DemoAccount[], file?: string) {
    super();
    for (const [token, email] of file ? read(file) : []) {
      const person = accounts.find((one) => one.email === email);
      if (person) super.set(token, person);
    }
    this.#file = file;
  }

  set(token: string, person: DemoAccount) {
    super.set(token, person);
    this.#write();
    return this;
  }

  delete(token: string) {
    const isDeleted = super.delete(token);
    this.#write();
    return isDeleted;
  }

  #write() {
    if (!this.#file) return;
    const emails = [...this].map(([token, { email }]) => [token, email]);
    mkdirSync(dirname(this.#file), { recursive: true });
    writeFileSync(this.#file, JSON.stringify(emails), { mode: 0o600 });
  }
}

function read(file: string): [token: string, email: string][] {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return [];
  }
}
