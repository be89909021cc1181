import type { pageBuild as phone } from './pageBuild';

/** Somebody waits for the code itself, which may come where this look fails. */
const LIMIT = 5000;

/** The file that the page began with is named after what is in it. */
const firstFile = document.querySelector('body script[src]')?.getAttribute('src');

/**
 * After a release the server may no longer have the code of a page that was opened before. Then the
 * page loads anew; false if it is up to date.
 */
export const pageBuild: typeof phone = {
  async renew() {
    const look = { cache: 'no-store', signal: AbortSignal.timeout(LIMIT) } as const;
    const page = await fetch('/', look).then((answer) => answer.text());
    if (!firstFile || !page.includes('<script') || page.includes(firstFile)) return false;
    window.location.reload();
    return true;
  },
};
