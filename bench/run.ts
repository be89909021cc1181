import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { Stage } from '../e2e/journey.ts';
import { getBrowser } from '../tools/browser.ts';
import { buildWeb } from '../tools/buildWeb.ts';
import { root } from '../tools/setUp.mjs';
import { measureLargeCommunity } from './large.ts';
import { measureScroll } from './scroll.ts';
import { measureStart, type Start } from './start.ts';

/*
 * Compares the app with an empty one on the same stack, in the same run, so that a slow or busy
 * machine changes little: only the ratios count.
 */
const PAIRS = 9;
/** A sixth above what is usual: one run differs from the next by less. */
const LIMITS = { signedOut: 2.2, signedIn: 3.4 };
const SCROLLS = 5;
const DROPPED_FRAMES = 1 / 20;
/** In a large community. */
const LARGE = {
  search: { limit: 60, unit: 'requests for a search among 300 conversations' },
  orders: { limit: 1, unit: 'request for the return to 300 work orders' },
  memory: { limit: 1.1, unit: 'times the elements and listeners after 100 pages as after 10' },
  letter: { limit: 50, unit: 'ms for a letter typed under 300 comments' },
};

const blank = {
  folder: join(root, 'bench/blank'),
  sources: ['bench/blank/*', 'package-lock.json', 'tools/{buildWeb,mergeChunks}.ts'],
  output: join(root, 'build/blank'),
};

const list = {
  folder: join(root, 'bench/list'),
  sources: ['bench/list/*', 'src/{components,core}/**/*.ts*', 'package-lock.json'],
  output: join(root, 'build/list'),
};

const sorted = (values: number[]) => values.toSorted((a, b) => a - b);
const median = (values: number[]) => sorted(values)[Math.floor(values.length / 2)];

const web = await buildWeb();
const floor = await buildWeb({ project: blank });
const rows = await buildWeb({ project: list });
const browser = await chromium.launch({ executablePath: await getBrowser() });

const page = await browser.newPage();
const empty = new Stage(page, floor);
await empty.startServer();
const app = new Stage(page, web);
await app.open();
await app.signIn('resident@example.com');
await app.menu.waitFor();
const session = await page.context().storageState();
await page.close();

const pages = {
  empty: () => measureStart(browser, empty.url, 'Ready'),
  signedOut: () => measureStart(browser, app.url, 'Login'),
  signedIn: () => measureStart(browser, app.url, 'Rent', session),
};
type Name = keyof typeof pages;
const names = Object.keys(pages) as Name[];

const runs: Record<Name, Start>[] = [];
for (let pair = 0; pair <= PAIRS; pair += 1) {
  const run = {} as Record<Name, Start>;
  for (const name of names) run[name] = await pages[name]();
  // The first one only warms the machine up.
  if (pair > 0) runs.push(run);
}

/** In rising order. How far they lie apart tells how much the machine disturbs the measurement. */
const ratios = (name: Name) =>
  sorted(runs.map((run) => run[name].milliseconds / run.empty.milliseconds));
const spread = (values: number[]) => `${values[0].toFixed(2)} to ${values.at(-1)?.toFixed(2)}`;

console.table(
  Object.fromEntries(
    names.map((name) => [
      name,
      {
        'usable after (ms)': Math.round(median(runs.map((run) => run[name].milliseconds))),
        'times the empty app': Number(median(ratios(name)).toFixed(2)),
        'single runs': spread(ratios(name)),
        'loaded before (kB)': Math.round(median(runs.map((run) => run[name].kilobytes))),
      },
    ]),
  ),
);

const longList = new Stage(page, rows);
await longList.startServer();
const scrolls: number[] = [];
for (let time = 0; time < SCROLLS; time += 1)
  scrolls.push(await measureScroll(browser, longList.url));
const dropped = median(scrolls);
console.log(`A list of 1,000 rows drops ${(dropped * 100).toFixed(1)} % of its frames.`);

const large = await measureLargeCommunity(browser, web);

await browser.close();
await Promise.all([empty, app, longList].map((stage) => stage.stopServer()));
for (const [name, limit] of Object.entries(LIMITS) as [Name, number][]) {
  if (median(ratios(name)) <= limit) continue;
  console.error(`${name} takes more than ${limit} times as long as the empty app.`);
  process.exitCode = 1;
}
if (dropped > DROPPED_FRAMES) {
  console.error('That is more than one in twenty.');
  process.exitCode = 1;
}
for (const [name, { limit, unit }] of Object.entries(LARGE)) {
  const value = Number(large[name as keyof typeof LARGE].toFixed(1));
  console.log(`${value} ${unit}`);
  if (value <= limit) continue;
  console.error(`That is more than ${limit}.`);
  process.exitCode = 1;
}
