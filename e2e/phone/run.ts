import { globSync } from 'node:fs';
import { atOnce } from '../../tools/processors.ts';
import { run } from '../../tools/run.ts';
import { root } from '../../tools/setUp.mjs';
import type { Platform } from './native/describe.ts';

const countIn = (output: string, word: string) =>
  Number(new RegExp(`^ℹ ${word} (\\d+)$`, 'm').exec(output)?.[1] ?? 0);

/** Walks all journeys of the phones, or those of a file such as "e2e/phone/calls.test.ts". */
export async function walkOnPhone(platform: Platform, path = '') {
  const files = globSync('e2e/phone/*.test.ts', { cwd: root }).filter((file) =>
    file.startsWith(path),
  );
  // Each file is a program of its own; a phone is as busy as a browser.
  const options = ['--test', '--test-reporter=spec', `--test-concurrency=${atOnce}`];
  const output = await run(process.execPath, [...options, ...files], { PLATFORM: platform }).catch(
    (error: Error) => error.message,
  );
  const [passed, failed] = [countIn(output, 'pass'), countIn(output, 'fail')];
  if (passed + failed === 0) throw new Error(output);
  return { passed, failed, output: output.slice(output.indexOf('✖ failing tests:')) };
}
