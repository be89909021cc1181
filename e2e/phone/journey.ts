import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Platform } from './native/describe.ts';
import { Phone } from './phone.ts';

const platform = process.env.PLATFORM === 'ios' ? 'ios' : 'android';
/** For what hangs. On a slow machine a journey takes minutes. */
const LIMIT = 600_000;

/** A road through the app on a phone. Nothing may have gone wrong on the way, seen or unseen. */
export const journey = (
  name: string,
  steps: (phone: Phone) => Promise<void>,
  { only = platform }: { only?: Platform } = {},
) =>
  test(name, { skip: only !== platform, timeout: LIMIT }, async () => {
    const phone = new Phone(platform);
    const faults = () => phone.faults.map(({ kind, text, stack }) => `${kind}: ${text}\n${stack}`);
    try {
      await phone.start();
      await steps(phone);
    } catch (error) {
      throw new Error([error, ...faults()].join('\n\n'), { cause: error });
    } finally {
      phone.end();
    }
    assert.deepEqual(faults(), []);
  });
