import type { links as phoneLinks } from './links';

/** Only these pages are links into the app; any other address is just where the page was opened. */
const isLink = (path: string) =>
  path.endsWith('/amenities') || /\/(activate|change-password)\/[^/]+\/[^/]+$/.test(path);

/** Lives as long as the tab. */
const KEPT = 'pageLink';

/** Some browsers refuse to store anything; then a reload starts afresh. */
function withTabStore<Result>(step: (store: Storage) => Result): Result | null {
  try {
    return step(window.sessionStorage);
  } catch {
    return null;
  }
}

/**
 * Taken when the app loads, before the navigation writes its own address. An e-mail address and a
 * key must not stay in the address bar or the history.
 */
function takePageLink() {
  if (typeof window === 'undefined') return null;
  const { origin, pathname } = window.location;
  if (!isLink(pathname)) return withTabStore((store) => store.getItem(KEPT));
  window.history.replaceState(null, '', '/');
  return origin + pathname;
}
const pageLink = takePageLink();

/** The page stays, so the browser needn't ask about what isn't saved there. */
function handOver(url: string) {
  const keepQuiet = (event: Event) => event.stopImmediatePropagation();
  window.addEventListener('beforeunload', keepQuiet, true);
  window.location.assign(url);
  setTimeout(() => window.removeEventListener('beforeunload', keepQuiet, true));
}

export const links: typeof phoneLinks = {
  getInitialLink: async () => pageLink,
  keepForReload: (url) =>
    void withTabStore((store) => (url ? store.setItem(KEPT, url) : store.removeItem(KEPT))),
  // A further link opens a page of its own.
  onLink: () => () => {},
  async open(url) {
    // Calls and e-mails are handed to another program; only pages need a tab.
    if (!/^https?:/i.test(url)) {
      handOver(url);
      return;
    }
    const tab = window.open(url, '_blank');
    if (!tab) throw new Error('The browser did not open the page');
    tab.opener = null;
  },
  // A browser lets no page open its settings.
  openSettings: async () => {},
};
