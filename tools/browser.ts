import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';
import { run, runPackage } from './run.ts';

const COMMANDS = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];
const ELSEWHERE = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  `${process.env.PROGRAMFILES}\\Google\\Chrome\\Application\\chrome.exe`,
];

function findBrowser() {
  const folders = String(process.env.PATH).split(delimiter);
  const onPath = folders.flatMap((folder) => COMMANDS.map((command) => join(folder, command)));
  return [...onPath, ...ELSEWHERE, chromium.executablePath()].find(existsSync);
}

/** The browser of this machine, or else a freshly installed one. CHROMIUM names another. */
export async function getBrowser() {
  const present = process.env.CHROMIUM || findBrowser();
  if (present) return present;
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    await run('apt-get', ['update']);
    const install = ['install', '--yes', '--no-install-recommends', 'chromium'];
    await run('apt-get', install, { DEBIAN_FRONTEND: 'noninteractive' });
  } else {
    await runPackage('playwright-core/cli.js', ['install', 'chromium']);
  }
  const installed = findBrowser();
  if (!installed) throw new Error('No browser: install Chromium or name one in CHROMIUM.');
  return installed;
}
