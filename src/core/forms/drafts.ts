import { useEffect, useEffectEvent, useState, type SetStateAction } from 'react';
import { onSignOut } from '@/core/session/signOut';
import { createShared, onSessionEnd, watchSession } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { appState } from '@/platform/appState';
import { onStoredElsewhere, storage } from '@/platform/storage';
import { isSame } from '../utils/isSame';

type Draft = {
  value?: unknown;
  /** What stood in the record where this was written over it. */
  before?: unknown;
  changedAt: number;
  /** Not worth a question on leaving, so it goes with its page. That it was sent is remembered all the same. */
  isSlight?: boolean;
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

/** What outlives its page. */
function lasting(draft?: Draft): Draft | undefined {
  if (!draft?.isSlight) return draft;
  const { changedAt, triedAt, lostAt } = draft;
  return triedAt || lostAt ? { changedAt, isSlight: true, triedAt, lostAt } : undefined;
}

/** What isn't on the device yet. Nobody types as fast as a browser would have to write photos. */
const unwritten = new Set<string>();
const PAUSE = 300;
let timer: ReturnType<typeof setTimeout> | undefined;

function write() {
  clearTimeout(timer);
  timer = undefined;
  for (const about of unwritten) {
    const draft = lasting(drafts.get()[about]);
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

/** The forms on open pages, by their drafts. */
const openForms = new Set<{ about: string; follow: () => void }>();
const openOnes = (about: string) => [...openForms].filter((one) => one.about === about);
const tell = (about: string) => openOnes(about).forEach(({ follow }) => follow());
/** Where somebody has written since the page opened, and not only found what they had left. */
const writtenHere = new Set<string>();

/** `follow` is told when the draft has come back late, or was sent from elsewhere. */
export function useOpenDraft(about: string | null, follow = () => {}) {
  const onFollow = useEffectEvent(follow);
  useEffect(() => {
    if (about === null) return;
    const one = { about, follow: () => onFollow() };
    openForms.add(one);
    return () => {
      openForms.delete(one);
      writtenHere.delete(about);
      const draft = drafts.get()[about];
      if (draft?.isSlight) put(about, lasting(draft));
    };
  }, [about]);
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
  Object.keys(found).forEach(tell);
}
export let draftsAreThere = recall().catch(() => {});
/** For whoever comes back after the server has ended their session. */
export const recallDrafts = () => void (draftsAreThere = recall().catch(() => {}));

onStoredElsewhere(KEY, (before, after, key) => {
  const about = key.slice(KEY.length);
  const mine = drafts.get()[about];
  const sent: Draft | null = after ? null : JSON.parse(before ?? 'null');
  // Two tabs may write two things. Only what was sent there mustn't stand here, ready to be sent again.
  const isOwn = writtenHere.has(about) && openOnes(about).length > 0;
  if (isOwn && !(sent?.triedAt && isSame(sent.value, mine?.value))) {
    if (!after) put(about, mine);
    return;
  }
  drafts.set({ ...drafts.get(), [about]: after ? JSON.parse(after) : undefined });
  tell(about);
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

const isNothing = (value: unknown): boolean =>
  value === undefined ||
  value === null ||
  value === '' ||
  (typeof value === 'object' && Object.values(value).every(isNothing));

export const getDraft = <Value>(about: string) => drafts.get()[about]?.value as Value | undefined;
/** What was emptied was given up. In a record, whose text lies `before` it, that is a change. */
export function keepDraft(
  about: string,
  value: unknown,
  { before, isSlight }: Pick<Draft, 'before' | 'isSlight'> = {},
) {
  writtenHere.add(about);
  if (!before && isNothing(value)) return forgetDraft(about);
  put(about, { ...drafts.get()[about], value, before, isSlight, changedAt: Date.now() });
}
export function forgetDraft(about: string) {
  if (drafts.get()[about]) put(about);
}
/** When a record is closed: "order 12" has the drafts "order 12: summary" and "order 12: note". */
export const forgetDraftsOf = (record: string) =>
  Object.keys(drafts.get())
    .filter((about) => about.startsWith(`${record}:`))
    .forEach(forgetDraft);

/** The record as whoever has changed it saw it: where others have changed the same since, they are asked. */
export function asSeen<Values extends object>(about: string, record: Values): Values {
  const { value, before } = (drafts.get()[about] ?? {}) as Record<string, Partial<Values>>;
  const names = Object.keys(before ?? {}) as (keyof Values)[];
  const overtaken = names.filter(
    (name) => !isSame(record[name], before[name]) && !isSame(record[name], value[name]),
  );
  return { ...record, ...Object.fromEntries(overtaken.map((name) => [name, before[name]])) };
}

/** For what isn't drawn by its own form, such as "Not saved yet" in a list. */
export const useDrafts = drafts.usePart;

/** Since then an earlier try may have arrived; see `sendIfMissing`. */
export const mayBeThereSince = (about: string) => drafts.get()[about]?.lostAt;

export const isBeingSent = (about: string) => drafts.get()[about]?.triedAt !== undefined;

function freePlace(about: string): string {
  const next = `${about}, next`;
  if (isBeingSent(about)) return freePlace(next);
  return getDraft(next) && !getDraft(about) && !isBeingSent(next) ? next : about;
}
/** Where something new is written: while the last one is being sent, the next one begins. */
export const usePlaceOfNew = (about: string) => useState(() => freePlace(about))[0];

/** Around each try to send it; `useSubmit` does so. Gives what is told the end. */
export function beginTry(about: string) {
  const tried = drafts.get()[about] ?? { isSlight: true, changedAt: Date.now() };
  put(about, { ...tried, lostAt: tried.lostAt ?? tried.triedAt, triedAt: serverNow() - SLACK });
  // Other tabs tell by it that this was sent, and not given up.
  write();
  return (end: 'accepted' | 'refused' | 'lost') => {
    const draft = drafts.get()[about];
    if (!draft) return;
    // Somebody may have gone on writing.
    if (end === 'accepted' && (draft.value === tried.value || draft.value === undefined)) {
      forgetDraft(about);
      return tell(about);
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
 * may leave it there: only what was written here (`isMine`) is asked about. Where a question needs more
 * than that, `isWork` says so, and the rest goes with the page.
 */
export function useDraft<Value>(
  about: string,
  initial: Value,
  isWork: (value: Value) => boolean = () => true,
) {
  const [isMine, setIsMine] = useState(false);
  const value = (drafts.usePart((all) => all[about])?.value ?? initial) as Value;
  useOpenDraft(about);

  const setValue = (next: SetStateAction<Value>) => {
    const now = getDraft<Value>(about) ?? initial;
    const written = next instanceof Function ? next(now) : next;
    keepDraft(about, written, { isSlight: !isWork(written) });
    setIsMine(true);
  };
  return [value, setValue, isMine] as const;
}
