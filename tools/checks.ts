import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { compileForPhone, preparePhone } from '../e2e/phone/prepare.ts';
import { walkOnPhone } from '../e2e/phone/run.ts';
import { runJourneys } from '../e2e/run.ts';
import { getBrowser } from './browser.ts';
import { buildWeb } from './buildWeb.ts';
import { checkPhoneProjects } from './phoneProjects.ts';
import { atOnce, isSmallMachine } from './processors.ts';
import { runPackage } from './run.ts';

/** How many tests a check holds; one that doesn't say is one. */
type Count = { passed: number; failed: number; output?: string };
const total = { passed: 0, failed: 0 };

async function check(name: string, work: () => Promise<unknown>) {
  const start = performance.now();
  const result = await work().then(
    (value) => (isCount(value) ? value : { passed: 1, failed: 0 }),
    (error: Error): Count => ({ passed: 0, failed: 1, output: error.message }),
  );
  total.passed += result.passed;
  total.failed += result.failed;
  const seconds = Math.round((performance.now() - start) / 1000);
  console.log(`${result.failed ? '✗' : '✓'} ${name} (${seconds} s)`);
  if (result.failed) console.log(`\n${result.output}\n`);
  return result.failed === 0;
}
const isCount = (value: unknown): value is Count =>
  typeof value === 'object' && value !== null && 'passed' in value;

const read = (file: string) => {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return undefined;
  }
};

async function jest(...paths: string[]): Promise<Count> {
  // A folder of its own, so that several may run at once.
  const folder = mkdtempSync(join(tmpdir(), 'tests-'));
  const file = join(folder, 'result.json');
  const output = await runPackage(
    'jest/bin/jest.js',
    ['--json', `--outputFile=${file}`, ...paths],
    { NODE_ENV: 'test' },
  ).catch((error: Error) => error.message);
  const result = read(file);
  rmSync(folder, { recursive: true, force: true });
  if (!result) throw new Error(output);
  if (result.numTotalTests === 0) throw new Error('There is no such test.');
  const failed = result.numFailedTests + result.numRuntimeErrorTestSuites;
  return { passed: result.numPassedTests, failed, output };
}

/** What hasn't changed since counts as it did; Prettier's usual file goes with each run without it. */
const remember = (file: string) => ['--cache', '--cache-location', `node_modules/.cache/${file}`];
const LINT = ['.', '--max-warnings', '0', ...remember('eslint/')];
const FORMAT = ['.', '--check', ...remember('checked')];

async function phones(path?: string) {
  for (const platform of ['android', 'ios'] as const) {
    const name = { android: 'Android', ios: 'iPhone' }[platform];
    if (!(await check(`bundle for ${name}`, () => preparePhone(platform)))) continue;
    await check(`journeys on ${name}`, () => walkOnPhone(platform, path));
    if (!path) await check(`compiled for ${name}`, () => compileForPhone(platform));
  }
}

async function everything() {
  const source = async () => {
    await check('types', () => runPackage('typescript/bin/tsc', ['--noEmit']));
    await check('lint', () => runPackage('eslint/bin/eslint.js', LINT));
    await check('format', () => runPackage('prettier/bin/prettier.cjs', FORMAT));
    await check('direction of imports', () =>
      runPackage('dependency-cruiser/bin/dependency-cruise.mjs', [
        'src',
        'sandbox',
        'configs',
        'index.ts',
      ]),
    );
  };
  const tests = async () => {
    // It translates the packages. All tests at once would each do so.
    await jest('src/shell/screens.test.ts').catch(() => {});
    await check('unit and screen tests', () => jest(`--maxWorkers=${atOnce}`));
  };
  const web = async () => {
    const ready = [check('browser', getBrowser), check('bundle for browsers', () => buildWeb())];
    if ((await Promise.all(ready)).every(Boolean)) {
      await check('journeys in a browser', () => runJourneys());
    }
  };
  const phone = async () => {
    await phones();
    await check('phone projects', checkPhoneProjects);
  };
  if (!isSmallMachine) return Promise.all([source(), tests(), web(), phone()]);
  // These two use one processor each for most of their time.
  await Promise.all([source(), tests()]);
  await web();
  await phone();
}

const paths = process.argv.slice(2);
if (paths.length === 0) await everything();
else if (paths[0].startsWith('e2e/phone')) await phones(paths[0]);
else if (paths[0].startsWith('e2e')) {
  await check('journeys in a browser', () => runJourneys(...paths));
} else await check('unit and screen tests', () => jest(...paths));
console.log(`\n${total.passed} passed, ${total.failed} failed`);
// Into a pipe the end would be lost.
process.stdout.write('', () => process.exit(total.failed > 0 ? 1 : 0));
