import { useState, type SetStateAction } from 'react';
import { onSignOut } from '@/core/session/signOut';
import { createShared, onSessionEnd, watchSession } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { appState } from '@/platform/appState';
import { onStoredElsewhere, storage } from '@/platform/storage';

type Draft = {
  value: unknown;
  changedAt: number;
  /** When it was sent last, as long as that goes on. */
  triedAt?: number;
  /** Since then it may have arrived: no answer came, or the app was ended. */
  lostAt?: number;
};

/**
 * The one home of what somebody has written and the server hasn't accepted yet, by what it is about, such
 * as "order 12: summary". It lies on the device, so no passwords, cards or codes.
 */
const drafts = createShared<Record<string, Draft | undefined>>({});

/** Each lies by itself, as other tabs write theirs. */
const KEY = 'draft ';
const MONTH = 30 * 24 * 60 * 60_000;
/** The server's clock is followed as closely as that. */
const SLACK = 5000;

/** What isn't on the device yet. Nobody types as fast as a browser would have to write photos. */
const unwritten = new Set<string>();
const PAUSE = 300;
let timer: ReturnType<typeof setTimeout> | undefined;

function write() {
  clearTimeout(timer);
  timer = undefined;
  for (const about of unwritten) {
    const draft = drafts.get()[about];
    const step = draft
      ? storage.setItem(KEY + about, JSON.stringify(draft))
      : storage.removeItem(KEY + about);
    step.catch(() => {});
  }
  unwritten.clear();
}
// The phone may end an app that isn't in front, and a browser a page.
appState.onChange((state) => void (state !== 'active' && write()));

function put(about: string, draft?: Draft) {
  drafts.set({ ...drafts.get(), [about]: draft });
  unwritten.add(about);
  timer ??= setTimeout(write, PAUSE);
}

const listeners = new Set<(about: string) => void>();
/** Tells an open form that its draft has come back late, was changed in another tab, or sent from anywhere. */
export function onDraftElsewhere(about: string, listener: () => void) {
  const tell = (changed: string) => void (changed === about && listener());
  listeners.add(tell);
  return () => void listeners.delete(tell);
}

const keysOnDevice = async () => (await storage.getKeys()).filter((key) => key.startsWith(KEY));

/** What the last run of the app has left is there again. What nobody has come back to for a month goes. */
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
  Object.keys(found).forEach((about) => listeners.forEach((tell) => tell(about)));
}
export const draftsAreThere = recall().catch(() => {});

// What another tab has sent mustn't stand here, ready to be sent again.
onStoredElsewhere(KEY, (_, text, key) => {
  const about = key.slice(KEY.length);
  drafts.set({ ...drafts.get(), [about]: text ? JSON.parse(text) : undefined });
  listeners.forEach((tell) => tell(about));
});

function forgetAll() {
  unwritten.clear();
  drafts.set({});
}
onSessionEnd(forgetAll);
onSignOut('drafts', {
  async clear() {
    // Else what was typed last would be written after this.
    forgetAll();
    await Promise.all((await keysOnDevice()).map(storage.removeItem));
  },
});

export const getDraft = <Value>(about: string) => drafts.get()[about]?.value as Value | undefined;
export const keepDraft = (about: string, value: unknown) =>
  put(about, { ...drafts.get()[about], value, changedAt: Date.now() });
export function forgetDraft(about: string) {
  if (drafts.get()[about]) put(about);
}
/** When a record is closed: "order 12" has the drafts "order 12: summary" and "order 12: note". */
export const forgetDraftsOf = (record: string) =>
  Object.keys(drafts.get())
    .filter((about) => about.startsWith(`${record}:`))
    .forEach(forgetDraft);

/** For what isn't drawn by its own form, such as "Not saved yet" in a list. */
export const useDrafts = drafts.usePart;

/** Whether something that waits speaks of it, such as the name of a photo. */
export const isInDraft = (text: string) => JSON.stringify(drafts.get()).includes(text);

/** Whoever sends it again must look first whether it has arrived since then. */
export const mayBeThereSince = (about: string) => drafts.get()[about]?.lostAt;

/** Where one thing follows the other, what begins now is the next one: it must not find this one's text. */
export const isBeingSent = (about: string) => drafts.get()[about]?.triedAt !== undefined;

/** Around each try to send it; `useSubmit` does so. Gives what is told the end. */
export function beginTry(about: string) {
  const tried = drafts.get()[about];
  if (!tried) return () => {};
  put(about, { ...tried, lostAt: tried.lostAt ?? tried.triedAt, triedAt: serverNow() - SLACK });
  return (end: 'accepted' | 'refused' | 'lost') => {
    const draft = drafts.get()[about];
    if (!draft) return;
    // Somebody may have gone on writing.
    if (end === 'accepted' && draft.value === tried.value) {
      forgetDraft(about);
      return listeners.forEach((tell) => tell(about));
    }
    const { triedAt, lostAt, ...kept } = draft;
    if (end === 'accepted') return put(about, kept);
    put(about, { ...kept, lostAt: lostAt ?? (end === 'lost' ? triedAt : undefined) });
  };
}

/**
 * `useState` for what somebody writes outside of a `useForm`:
 *
 *   const [note, setNote, isMine] = useDraft(`order ${id}: note`, '');
 *   const { submit } = useSubmit(send, { draft: `order ${id}: note` });
 *
 * It stays until it was sent or given up, whatever becomes of the page or the app. Whoever finds it there
 * may leave it there: only what was written here (`isMine`) is asked about.
 */
export function useDraft<Value>(about: string, initial: Value) {
  const [isMine, setIsMine] = useState(false);
  const value = (drafts.usePart((all) => all[about])?.value ?? initial) as Value;

  const setValue = (next: SetStateAction<Value>) => {
    const now = getDraft<Value>(about) ?? initial;
    keepDraft(about, next instanceof Function ? next(now) : next);
    setIsMine(true);
  };
  return [value, setValue, isMine] as const;
}
