import { onSignOut } from '@/core/session/signOut';
import { createShared, onSessionEnd, watchSession } from '@/core/store';
import { appState } from '@/platform/appState';
import { onStoredElsewhere, storage } from '@/platform/storage';
import { isSame } from '../utils/isSame';

/*
 * Where drafts lie: in memory, and on the device for the next run of the app. What may be done with them
 * stands in `drafts.ts`.
 */

export type Draft = {
  value?: unknown;
  /** What stood in the record where this was written over it. */
  before?: unknown;
  changedAt: number;
  /** In which tab, or run of the app. */
  writtenIn?: string;
  /** Not worth a question on leaving: it goes with its page. */
  isSlight?: boolean;
  /** When it was sent last, as long as that goes on. */
  triedAt?: number;
  /** Since then it may have arrived: no answer came, or the app was ended. */
  lostAt?: number;
};

export const drafts = createShared<Record<string, Draft | undefined>>({});

export const THIS_RUN = Math.random().toString(36).slice(2);

/** What was sent, and may have arrived, stays however little it is. */
const isKept = ({ isSlight, triedAt, lostAt }: Draft) => !isSlight || Boolean(triedAt ?? lostAt);

/** The forms on open pages, by their drafts. */
const openForms = new Set<{ about: string; follow: () => void }>();
const formsOf = (about: string) => [...openForms].filter((one) => one.about === about);
/** Tells them that somebody else has changed it. */
export const tellForms = (about: string) => formsOf(about).forEach(({ follow }) => follow());

export function openForm(about: string, follow: () => void) {
  const one = { about, follow };
  openForms.add(one);
  return () => {
    openForms.delete(one);
    const left = drafts.get()[about];
    if (left && !isKept(left)) put(about, left);
  };
}

/** Each lies by itself, as other tabs write theirs. */
const KEY = 'draft ';
const MONTH = 30 * 24 * 60 * 60_000;

/** What isn't on the device yet. Nobody types as fast as a browser would have to write photos. */
const unwritten = new Set<string>();
const PAUSE = 300;
let timer: ReturnType<typeof setTimeout> | undefined;

export function write() {
  clearTimeout(timer);
  timer = undefined;
  for (const about of unwritten) {
    const draft = drafts.get()[about];
    const step =
      draft && isKept(draft)
        ? storage.setItem(KEY + about, JSON.stringify(draft))
        : storage.removeItem(KEY + about);
    step.catch(() => {});
  }
  unwritten.clear();
}
// The phone may end an app that isn't in front, and a browser a page.
appState.onChange((state) => void (state !== 'active' && write()));

export function put(about: string, draft?: Draft) {
  const stays = draft && (isKept(draft) || formsOf(about).length > 0);
  drafts.set({ ...drafts.get(), [about]: stays ? draft : undefined });
  unwritten.add(about);
  timer ??= setTimeout(write, PAUSE);
}

const keysOnDevice = async () => (await storage.getKeys()).filter((key) => key.startsWith(KEY));

/** What was left on the device is there again. What nobody has come back to for a month goes. */
async function recall() {
  const isSameSession = watchSession();
  const found: Record<string, Draft> = {};
  for (const key of await keysOnDevice()) {
    const { triedAt, ...draft }: Draft = JSON.parse((await storage.getItem(key)) ?? '{}');
    if (draft.changedAt > Date.now() - MONTH) {
      found[key.slice(KEY.length)] = { ...draft, lostAt: draft.lostAt ?? triedAt };
    } else await storage.removeItem(key);
  }
  if (!isSameSession()) return;
  drafts.set({ ...found, ...drafts.get() });
  Object.keys(found).forEach(tellForms);
}
export let draftsAreThere = recall().catch(() => {});
/** For whoever comes back after the server has ended their session. */
export const recallDrafts = () => void (draftsAreThere = recall().catch(() => {}));

/**
 * Two tabs may write two things, and each keeps its own. But what was sent there mustn't stand here, ready
 * to be sent again.
 */
onStoredElsewhere(KEY, (before, after, key) => {
  const about = key.slice(KEY.length);
  const mine = drafts.get()[about];
  const sent: Draft | null = after ? null : JSON.parse(before ?? 'null');
  const isMine = mine?.writtenIn === THIS_RUN && formsOf(about).length > 0;
  if (isMine && !(sent?.triedAt && isSame(sent.value, mine.value))) return;
  drafts.set({ ...drafts.get(), [about]: after ? JSON.parse(after) : undefined });
  tellForms(about);
});

onSessionEnd(() => {
  write();
  drafts.set({});
});
onSignOut('drafts', {
  async clearWork() {
    // Else what was typed last would be written after this.
    unwritten.clear();
    drafts.set({});
    await Promise.all((await keysOnDevice()).map(storage.removeItem));
  },
});
