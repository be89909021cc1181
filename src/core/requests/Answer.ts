import { onSessionEnd, watchSession } from '@/core/store';
import { appState } from '@/platform/appState';
import { nextPause, pass } from './askAgain';
import { failureText, isPassing, isGone } from './failures';

type Said<Data> = { data?: Data; error: string; isLoading: boolean };
const NOTHING = { data: undefined, error: '', isLoading: true };

/** One request for an answer. */
type Turn<Data> = {
  /** Shows what is there so far, while the rest is on its way. */
  show: (data: Data) => void;
  /** Whether somebody still waits for it. */
  isWanted: () => boolean;
  /** Whether such records are known to have changed since the last answer. */
  hasChanged: boolean;
};
export type Load<Data> = (known: Data | undefined, turn: Turn<Data>) => Promise<Data>;
/** Whether an answer of this age, in milliseconds, loads anew when somebody comes back to it. */
export type IsDue<Data> = (data: Data | undefined, age: number) => boolean;
type Asker<Data> = {
  load: Load<Data>;
  isInFront: () => boolean;
  /** Whether it is, or lies on, a page. What stands beside the pages is always in front. */
  isOnPage: boolean;
};

/** An answer as young as this isn't asked for again when a screen opens or is returned to. */
const FRESH = 2000;
/** After so long an answer may never come, and a return to the screen asks anew. */
const OVERDUE = 20_000;

const answers = new Map<string, Answer<unknown>>();
onSessionEnd(() => {
  const ended = [...answers.values()];
  answers.clear();
  ended.forEach((answer) => answer.say(NOTHING));
});

/** What the server has said to one question. All screens that ask it show the same. */
export class Answer<Data> {
  said: Said<Data> = NOTHING;
  #saidAt = 0;
  #newest = 0;
  /** When the newest request went out, until it ends. */
  #waitsSince = 0;
  /** Counts the times that such records have changed. */
  #changed = 0;
  /** How many of them the newest request, and the last good answer, take in. */
  #askedAt = 0;
  #knownAt = 0;
  /** How long it has waited since the last failure before it asked again. */
  #pause = 0;
  /** What came by itself, or was changed here, while the server was being asked. */
  #changes: ((data: Data) => Data)[] = [];
  readonly #screens = new Set<() => void>();
  /** Those who ask this question now. One who has moved on to another takes its load along. */
  readonly #askers = new Set<Asker<Data>>();

  constructor(
    readonly id: string,
    initial?: Data,
  ) {
    if (initial !== undefined) this.said = { data: initial, error: '', isLoading: false };
  }

  static to<Data>(id: string, initial?: Data) {
    const answer = (answers.get(id) as Answer<Data> | undefined) ?? new Answer<Data>(id, initial);
    answers.set(id, answer as Answer<unknown>);
    return answer;
  }

  /** It is kept as long as a screen shows it, also one that lies below others. */
  subscribe = (notify: () => void) => {
    answers.set(this.id, this as Answer<unknown>);
    this.#screens.add(notify);
    return () => {
      this.#screens.delete(notify);
      if (this.#screens.size === 0 && answers.get(this.id) === this) answers.delete(this.id);
    };
  };

  askBy(asker: Asker<Data>) {
    this.#askers.add(asker);
    return () => void this.#askers.delete(asker);
  }

  say(news: Partial<Said<Data>>) {
    this.said = { ...this.said, ...news };
    this.#screens.forEach((notify) => notify());
  }

  /**
   * Only the newest request counts. A quiet one shows no spinner, and no failure over an answer: whoever
   * has asked for it is handed that.
   */
  async ask({ load = [...this.#askers].at(-1)?.load, isQuiet = false } = {}) {
    if (!load) return;
    const number = ++this.#newest;
    const isSameSession = watchSession();
    const isWanted = () => number === this.#newest && isSameSession();
    const take = (data: Data) => this.#changes.reduce((known, change) => change(known), data);
    const changed = this.#changed;
    const hasChanged = changed !== this.#knownAt;
    this.#changes = [];
    this.#askedAt = changed;
    this.#waitsSince = Date.now();
    if (!isQuiet) {
      // Whoever presses often mustn't wait the longer.
      this.#pause = 0;
      this.say({ isLoading: true });
    }
    try {
      const data = await load(this.said.data, {
        show: (part) => isWanted() && this.say({ data: take(part) }),
        isWanted: () => isWanted() && this.#screens.size > 0,
        hasChanged,
      });
      if (!isWanted()) return;
      this.#waitsSince = 0;
      this.#pause = 0;
      this.#knownAt = changed;
      this.#saidAt = Date.now();
      this.say({ data: take(data), error: '', isLoading: false });
    } catch (failure) {
      if (!isWanted()) return;
      this.#waitsSince = 0;
      const error = failureText(failure);
      if (isPassing(failure)) void this.#askLater(isWanted);
      // Whoever deletes a record is on the way out of its page.
      if (isGone(failure) && this.#isInFront()) {
        this.say({ data: undefined, error, isLoading: false });
        return;
      }
      const isHidden = isQuiet && (this.#saidAt > 0 || this.said.data !== undefined);
      this.say({ isLoading: false, ...(!isHidden && { error }) });
      return isHidden ? error : undefined;
    }
  }

  /**
   * After a passing failure it asks again by itself, more and more rarely, as long as somebody looks at the
   * page. What stands beside the pages does so only while it is missing, or known to have changed.
   */
  async #askLater(isWanted: () => boolean) {
    do {
      this.#pause = nextPause(this.#pause);
      if (await pass(this.#pause)) this.#pause = 0;
      if (!isWanted() || this.#askers.size === 0) return;
    } while (appState.current() !== 'active' || !this.#isMissed());
    void this.ask({ isQuiet: true });
  }

  /** When a screen opens or is returned to. */
  look(isDue: IsDue<Data> = () => true) {
    const { data } = this.said;
    if (this.#newest === 0) return this.ask({ isQuiet: data !== undefined });
    // A clock that was set back in between makes nothing fresh.
    const age = Math.abs(Date.now() - this.#saidAt);
    // The header and its page look at the same time.
    const isAsked = Math.abs(Date.now() - this.#waitsSince) < OVERDUE;
    const isFresh = isAsked || age < FRESH;
    const isOutdated = this.#changed !== (isAsked ? this.#askedAt : this.#knownAt);
    if (isOutdated || (!isFresh && isDue(data, age))) return this.ask({ isQuiet: true });
  }

  /** What lies below other screens loads when somebody returns to it. */
  async outdate() {
    this.#changed += 1;
    return this.#isInFront() ? this.ask({ isQuiet: true }) : undefined;
  }

  #isInFront = () => [...this.#askers].some(({ isInFront }) => isInFront());
  #isMissed() {
    const isMissing = this.said.error !== '' || this.#changed !== this.#knownAt;
    return [...this.#askers].some((one) => one.isInFront() && (one.isOnPage || isMissing));
  }

  change(change: (data: Data) => Data) {
    this.#changes.push(change);
    if (this.said.data !== undefined) this.say({ data: change(this.said.data) });
  }
}

/** The answers that are kept now, to questions that begin like this. */
export const answersTo = (start: string) =>
  [...answers].flatMap(([id, answer]) => (id.startsWith(start) ? [answer] : []));
