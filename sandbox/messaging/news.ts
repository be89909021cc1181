type Item = { number: number; to: string; content: unknown };
type Page = {
  waiting: Item[];
  count: number;
  /** What to do when one of its subscriptions ends. */
  subscriptions: Map<string, () => void>;
  wake: () => void;
  isGone?: NodeJS.Timeout;
};

const LONGEST_WAIT = 25_000;
const GIVEN_UP = 60_000;

/** What the pages have yet to hear. Each asks for all of its news over one connection. */
export class News {
  readonly #pages = new Map<string, Page>();

  #pageOf(id: string) {
    const page: Page = this.#pages.get(id) ?? {
      waiting: [],
      count: 0,
      subscriptions: new Map(),
      wake() {},
    };
    this.#pages.set(id, page);
    return page;
  }

  /** Returns how to tell the subscriber something. */
  subscribe(pageId: string, to: string, onLeave: () => void) {
    const page = this.#pageOf(pageId);
    page.subscriptions.get(to)?.();
    page.subscriptions.set(to, onLeave);
    return (content: unknown) => {
      page.waiting.push({ number: ++page.count, to, content });
      page.wake();
    };
  }

  leave(pageId: string, to: string) {
    const page = this.#pages.get(pageId);
    page?.subscriptions.get(to)?.();
    page?.subscriptions.delete(to);
    if (page?.subscriptions.size === 0) {
      page.wake();
      this.#pages.delete(pageId);
    }
  }

  /** Waits for something newer than what the page has seen. */
  async next(pageId: string, seen: number) {
    const isNewPage = !this.#pages.has(pageId);
    const page = this.#pageOf(pageId);
    clearTimeout(page.isGone);
    page.waiting = page.waiting.filter(({ number }) => number > seen);
    if (!isNewPage && page.waiting.length === 0) {
      await new Promise<void>((resolve) => {
        page.wake = resolve;
        setTimeout(resolve, LONGEST_WAIT).unref();
      });
    }
    page.isGone = setTimeout(() => this.giveUp(pageId), GIVEN_UP).unref();
    return { news: page.waiting, isNewPage };
  }

  /** A page that was closed, or hasn't asked for a while. */
  giveUp(pageId: string) {
    this.#pages.get(pageId)?.subscriptions.forEach((leave) => leave());
    this.#pages.delete(pageId);
  }
}
