import type { pageBuild as phone } from './pageBuild';

/** The file that the page began with is named after what is in it. */
const firstFile = document.querySelector('body script[src]')?.getAttribute('src');

/**
 * After a release the server may no longer have the code of a page that was opened before. Then the
 * page loads anew; false if it is up to date.
 */
export const pageBuild: typeof phone = {
  async renew() {
    const page = await fetch('/', { cache: 'no-store' }).then((answer) => answer.text());
    if (!firstFile || !page.includes('<script') || page.includes(firstFile)) return false;
    window.location.reload();
    return true;
  },
};
