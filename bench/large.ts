import type { Browser, Page, Request } from 'playwright-core';
import { Stage } from '../e2e/journey.ts';
import { growCommunity } from './community.ts';
import { SLOWDOWN } from './start.ts';

const SEARCH = 'Clar';
const COMMENT = 'See you there';

/** Somebody of a large community, with a sandbox of their own. */
async function enter(browser: Browser, web: string, email: string) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  const stage = new Stage(page, web);
  await growCommunity(stage.sandbox);
  await stage.open();
  await stage.signIn(email);
  await stage.menu.waitFor();
  return stage;
}

/** How many requests a step causes until it is quiet again. */
async function requestsOf(page: Page, step: () => Promise<unknown>) {
  let count = 0;
  const add = (request: Request) => {
    // Pictures and the page's icon aren't asked of the server.
    if (['fetch', 'xhr'].includes(request.resourceType())) count += 1;
  };
  page.on('request', add);
  await step();
  for (let before = -1; before !== count;) {
    before = count;
    await page.waitForTimeout(1500);
  }
  page.off('request', add);
  return count;
}

async function searchConversations(staff: Stage) {
  const { page } = staff;
  await staff.choose('Conversations');
  await page.getByTestId('ChatListItem').first().waitFor();
  // The list itself fills the screen first.
  await requestsOf(page, async () => {});
  return requestsOf(page, async () => {
    const field = page.getByRole('textbox', { name: 'Search by name' });
    await field.pressSequentially(SEARCH, { delay: 400 });
    await page.getByText('Clara Castro').first().waitFor();
  });
}

const details = (page: Page) => page.getByText('Details', { exact: true }).first();

/** Reads the work orders to their end, opens one and comes back. */
async function returnToOrders(staff: Stage) {
  const { page } = staff;
  await staff.choose('Maintenance');
  await details(page).waitFor();
  await page.mouse.move(195, 500);
  await requestsOf(page, async () => {
    for (let turn = 0; turn < 100; turn += 1) {
      await page.mouse.wheel(0, 3000);
      await page.waitForTimeout(60);
    }
  });
  await details(page).click();
  await staff.button('Notes').waitFor();
  // What has just been loaded isn't asked for again at all.
  await page.waitForTimeout(3000);
  return requestsOf(page, () => page.goBack());
}

/** How many elements and listeners the browser holds after so many pages were opened and closed. */
async function measureMemory(staff: Stage) {
  const { page } = staff;
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable');
  const after = async (pages: number) => {
    for (let count = 0; count < pages; count += 1) {
      await details(page).click();
      await staff.button('Notes').waitFor();
      await page.goBack();
      await staff.menu.waitFor();
    }
    await page.waitForTimeout(1000);
    await devTools.send('HeapProfiler.collectGarbage');
    const { metrics } = await devTools.send('Performance.getMetrics');
    return ['Nodes', 'JSEventListeners'].reduce(
      (sum, name) => sum + (metrics.find((metric) => metric.name === name)?.value ?? 0),
      0,
    );
  };
  const few = await after(10);
  return (await after(90)) / few;
}

/** Milliseconds from a key until the letter is drawn: the median under a post with many comments. */
async function typeComment(resident: Stage) {
  const { page } = resident;
  await resident.choose('Groups');
  await page.getByText(/^around the house$/i).click();
  // The home page below announces it, too.
  await page.getByText('Bike room').filter({ visible: true }).click();
  const field = page.getByRole('textbox').filter({ visible: true }).last();
  await field.click();
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.evaluate(() => {
    const times: number[] = [];
    Object.assign(window, { times });
    document.addEventListener(
      'keydown',
      ({ timeStamp }) =>
        requestAnimationFrame(() => setTimeout(() => times.push(performance.now() - timeStamp))),
      true,
    );
  });
  await field.pressSequentially(COMMENT, { delay: 300 });
  const times = await page.evaluate(() => (window as unknown as { times: number[] }).times);
  return times.toSorted((one, other) => one - other)[Math.floor(times.length / 2)];
}

/** What a large community costs the people in it. */
export async function measureLargeCommunity(browser: Browser, web: string) {
  const staff = await enter(browser, web, 'staff@example.com');
  const search = await searchConversations(staff);
  const orders = await returnToOrders(staff);
  const memory = await measureMemory(staff);
  const resident = await enter(browser, web, 'resident@example.com');
  const letter = await typeComment(resident);
  await Promise.all([staff, resident].map((stage) => stage.page.close()));
  await Promise.all([staff, resident].map((stage) => stage.stopServer()));
  return { search, orders, memory, letter };
}
