import type { Browser } from 'playwright-core';
import { SLOWDOWN } from './start.ts';

const SECONDS = 5;
/** In pixels a second: a screen takes a bit more than one. */
const SPEED = 600;

/** Scrolls down the long list, and returns which part of the frames was dropped. */
export async function measureScroll(browser: Browser, url: string): Promise<number> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(url);
  await page.getByText('Apartment 5', { exact: true }).waitFor();
  // What follows the start has ended.
  await page.waitForTimeout(1000);
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });

  const frames = await page.evaluate(
    ([seconds, speed]) =>
      new Promise<number>((resolve) => {
        const list = [...document.querySelectorAll('div')].find(
          (element) => getComputedStyle(element).overflowY === 'auto',
        );
        let start = 0;
        let count = 0;
        const draw = (time: number) => {
          start ||= time;
          const passed = (time - start) / 1000;
          if (list) list.scrollTop = passed * speed;
          if (passed >= seconds) return resolve(count);
          count += 1;
          requestAnimationFrame(draw);
        };
        requestAnimationFrame(draw);
      }),
    [SECONDS, SPEED],
  );
  // Only rows near the screen exist, so this one is there if the list has kept up.
  await page.getByText('Apartment 45', { exact: true }).waitFor({ timeout: 1000 });
  await page.close();
  return Math.max(0, 1 - frames / (SECONDS * 60));
}
