import { useEffect, useEffectEvent, useState, type SetStateAction } from 'react';
import { serverNow } from '@/core/time/clock';
import { isSame } from '../utils/isSame';
import { drafts, openForm, put, tellForms, THIS_RUN, write, type Draft } from './draftStore';

export { draftsAreThere, recallDrafts } from './draftStore';

/*
 * The one home of what somebody has written and the server hasn't accepted yet, by what it is about, such
 * as "order 12: summary". It lies on the device, so no passwords, cards or codes.
 *
 * - It stays until it was accepted or given up: emptied, left after the question, or begun anew.
 * - What isn't worth that question goes with its page.
 * - Of a record only what this person has changed waits, each change beside what stood there before.
 * - What was sent without an answer stays, however little it is. `sendIfMissing` looks for it first.
 * - It is its author's. Whoever signs in after them finds nothing (`core/session/signOut.ts`).
 */

export const getDraft = <Value>(about: string) => drafts.get()[about]?.value as Value | undefined;

export function forgetDraft(about: string) {
  if (drafts.get()[about]) put(about);
}
export function keepDraft(
  about: string,
  value: unknown,
  { before, isSlight }: Pick<Draft, 'before' | 'isSlight'> = {},
) {
  if (value === undefined) return forgetDraft(about);
  const written = { value, before, isSlight, changedAt: Date.now(), writtenIn: THIS_RUN };
  put(about, { ...drafts.get()[about], ...written });
}
/** When a record is closed: "order 12" has the draft "order 12: summary", but not "note on order 12". */
export const forgetDraftsOf = (record: string) =>
  Object.keys(drafts.get())
    .filter((about) => about.startsWith(`${record}:`))
    .forEach(forgetDraft);

/** Gives up what was found again. The open form begins with what is saved, or empty. */
export function startAnew(about: string) {
  forgetDraft(about);
  tellForms(about);
}

/** For what isn't drawn by its own form, such as "Not saved yet" in a list. */
export const useDrafts = drafts.usePart;

/** Whether something waits anywhere in the app that its author would miss. */
export const useHasUnsent = () =>
  useDrafts((all) => Object.values(all).some((one) => one?.value !== undefined && !one.isSlight));

/**
 * `follow` is told when the draft has come back late, was sent from elsewhere, or is begun anew. One that
 * says no more than what is saved by now goes: it has arrived after all, or was emptied.
 */
export function useOpenDraft(about: string | null, follow = () => {}, isSaved = () => false) {
  const onFollow = useEffectEvent(follow);
  const onOpen = useEffectEvent((place: string) => {
    if (getDraft(place) !== undefined && !isBeingSent(place) && isSaved()) forgetDraft(place);
  });
  useEffect(() => {
    if (about === null) return;
    onOpen(about);
    return openForm(about, () => onFollow());
  }, [about]);
}

/** The record as whoever has changed it saw it: where others have changed the same since, they are asked. */
export function asSeen<Values extends object>(about: string, record: Values): Values {
  const { value, before } = (drafts.get()[about] ?? {}) as Record<string, Partial<Values>>;
  const names = Object.keys(before ?? {}) as (keyof Values)[];
  const overtaken = names.filter(
    (name) => !isSame(record[name], before[name]) && !isSame(record[name], value[name]),
  );
  return { ...record, ...Object.fromEntries(overtaken.map((name) => [name, before[name]])) };
}

/**
 * `useState` for what somebody writes outside of a `useForm`:
 *
 *   const [note, setNote, isMine] = useDraft(`note on order ${id}`, '');
 *   const { submit } = useSubmit(send, { draft: `note on order ${id}` });
 *
 * Whoever finds it there may leave it there: only what was written here (`isMine`) is asked about. Where a
 * question needs more than that, `isWork` says so.
 */
export function useDraft<Value>(
  about: string,
  initial: Value,
  isWork: (value: Value) => boolean = () => true,
) {
  const [isMine, setIsMine] = useState(false);
  const value = (drafts.usePart((all) => all[about])?.value ?? initial) as Value;
  useOpenDraft(about, undefined, () => isSame(value, initial));

  const setValue = (next: SetStateAction<Value>) => {
    const now = getDraft<Value>(about) ?? initial;
    const written = next instanceof Function ? next(now) : next;
    if (isSame(written, initial)) forgetDraft(about);
    else keepDraft(about, written, { isSlight: !isWork(written) });
    setIsMine(true);
  };
  return [value, setValue, isMine] as const;
}

/** The server's clock is followed as closely as that. */
const SLACK = 5000;
/** The earliest time that the server can give to what it gets now. */
export const justNow = () => serverNow() - SLACK;

/** Since then an earlier try may have arrived; see `sendIfMissing`. */
export const mayBeThereSince = (about: string) => drafts.get()[about]?.lostAt;

export const isBeingSent = (about: string) => drafts.get()[about]?.triedAt !== undefined;

/** Around each try to send it; `useSubmit` does so. Gives what is told the end. */
export function beginTry(about: string) {
  const tried = drafts.get()[about] ?? { changedAt: Date.now(), isSlight: true };
  put(about, { ...tried, lostAt: tried.lostAt ?? tried.triedAt, triedAt: justNow() });
  // Other tabs tell by it that this was sent, and not given up.
  write();
  return (end: 'accepted' | 'refused' | 'lost') => {
    const now = drafts.get()[about];
    if (!now) return;
    const { triedAt, lostAt, ...written } = now;
    if (end !== 'accepted') {
      return put(about, { ...written, lostAt: lostAt ?? (end === 'lost' ? triedAt : undefined) });
    }
    // Somebody may have gone on writing.
    if (!isSame(now.value, tried.value)) return put(about, written);
    forgetDraft(about);
    tellForms(about);
  };
}

/** Where something new is written. While the last one is being sent, the next one begins beside it. */
export function usePlaceOfNew(about: string) {
  const [place] = useState(() => {
    const free = [about, `${about}, next`, `${about}, third`].filter((one) => !isBeingSent(one));
    return free.find((one) => getDraft(one) !== undefined) ?? free.at(0) ?? about;
  });
  return place;
}
