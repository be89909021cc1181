import { globSync, mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { chromium, type Browser } from 'playwright-core';
import { getBrowser } from '../tools/browser.ts';
import { buildWeb } from '../tools/buildWeb.ts';
import { atOnce } from '../tools/processors.ts';
import { root } from '../tools/setUp.mjs';
import { journeys, PHONE, Stage } from './journey.ts';

const PICTURES = join(root, 'build/journeys');
/** For what hangs. On a slow machine a journey takes minutes. */
const LIMIT = 600_000;

/** Walks one journey; the text that comes back tells what went wrong, if anything did. */
async function walk(browser: Browser, web: string, { name, steps }: (typeof journeys)[number]) {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  const crashes: string[] = [];
  page.on('pageerror', (error) => crashes.push(error.stack ?? error.message));
  const stage = new Stage(page, web);
  try {
    const limit = AbortSignal.timeout(LIMIT);
    const tooLong = new Promise<never>((_, reject) =>
      limit.addEventListener('abort', () => reject(new Error('This journey does not end.'))),
    );
    await Promise.race([steps(stage), tooLong]);
    if (crashes.length > 0) throw new Error(`The page failed: ${crashes.join('\n')}`);
    return '';
  } catch (error) {
    const picture = join(PICTURES, `${name.replaceAll(/\W+/g, '-')}.png`);
    await page.screenshot({ path: picture }).catch(() => {});
    return `${name}\n${(error as Error).stack}\nPicture: ${picture}`;
  } finally {
    await context.close();
    await stage.stopServer();
  }
}

/** Walks all journeys, or those of a file such as "e2e/chat.journey.ts" whose names hold the text. */
export async function runJourneys(path = 'e2e', text = '') {
  const executablePath = await getBrowser();
  const web = await buildWeb();
  rmSync(PICTURES, { recursive: true, force: true });
  mkdirSync(PICTURES, { recursive: true });
  const files = globSync('e2e/*.journey.ts', { cwd: root }).sort();
  for (const file of files) if (file.startsWith(path)) await import(join(root, file));

  const chosen = journeys.filter(({ name }) => name.includes(text));
  if (chosen.length === 0) throw new Error('There is no such journey.');
  const waiting = chosen.values();
  const failures: string[] = [];
  const browser = await chromium.launch({ executablePath });
  const walkOn = async () => {
    for (const next of waiting) {
      const failure = await walk(browser, web, next);
      if (failure) failures.push(failure);
    }
  };
  await Promise.all(Array.from({ length: atOnce }, walkOn));
  await browser.close();
  return {
    passed: chosen.length - failures.length,
    failed: failures.length,
    output: failures.join('\n\n'),
  };
}
