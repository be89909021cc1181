import type { Browser, BrowserContextOptions } from 'playwright-core';

/** How long one page takes until it can be used, and what it has loaded by then. */
export type Start = { milliseconds: number; kilobytes: number };

export const SLOWDOWN = 4;

/**
 * Opens a page in a fresh browser profile. It can be used once the button with this name is drawn
 * and the browser is ready for a press.
 */
export async function measureStart(
  browser: Browser,
  url: string,
  button: string,
  storageState?: BrowserContextOptions['storageState'],
): Promise<Start> {
  const viewport = { width: 390, height: 844 };
  const context = await browser.newContext({ viewport, storageState });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.goto(url, { waitUntil: 'commit' });
  const start = await page.evaluate(
    (name) =>
      new Promise<Start>((resolve) => {
        const isDrawn = () =>
          [...document.querySelectorAll('[role=button], button')].some(
            (element) =>
              (element.ariaLabel ?? element.textContent) === name && element.checkVisibility(),
          );
        const report = () => {
          const milliseconds = performance.now();
          const files = [
            ...performance.getEntriesByType('navigation'),
            ...performance.getEntriesByType('resource'),
          ] as PerformanceResourceTiming[];
          const bytes = files.reduce((sum, { transferSize }) => sum + transferSize, 0);
          resolve({ milliseconds, kilobytes: bytes / 1000 });
        };
        // The next frame shows it, and a press would be heard right after that.
        const look = () => requestAnimationFrame(isDrawn() ? () => setTimeout(report) : look);
        look();
      }),
    button,
  );
  await context.close();
  return start;
}
