import { useRef } from 'react';
import { unlessDone } from './failures';

type Save<Values extends object> = {
  /** What the person has seen, and what they want in its place. */
  shown: Values;
  wanted: Values;
  /** The record as it is by now, in the same form. */
  read: () => Promise<Values>;
  send: (record: Values) => Promise<unknown>;
  /** They agree to the whole as it stands on their screen: what they left as it was is theirs, too. */
  isAgreement?: boolean;
};

const OVERTAKEN =
  'Somebody else has changed this meanwhile. Press again to put yours in the place of it.';

/** What is empty may come as null, as an empty text or not at all. */
const isSame = (one: unknown, other: unknown) =>
  JSON.stringify(one ?? '') === JSON.stringify(other ?? '');

/** A list of names or numbers, such as who is invited, of which one can be added while others leave. */
const isSelection = (value: unknown): value is unknown[] =>
  Array.isArray(value) && value.every((item) => typeof item !== 'object');

/** Lays what somebody has added and removed over such a list as it is now. */
export function withChoices<Item>(now: Item[], shown: Item[], wanted: Item[]) {
  const added = wanted.filter((item) => !shown.includes(item) && !now.includes(item));
  return [...now.filter((item) => wanted.includes(item) || !shown.includes(item)), ...added];
}

/**
 * Saves a record that others may be changing at the same time. Only what this person has changed is
 * laid over the newest record, so nothing that came meanwhile is undone. Where both have changed the
 * same field, the person reads so, what they typed stays, and the next press sends it.
 *
 *   const saveOver = useSaveOver<VisitValues>();
 *   await saveOver({ shown, wanted: form.values, read: () => readVisit(id), send });
 *
 * Fields that only make sense together, like the start and end of a time, are one value of the record.
 * Resolves to the record as it was saved, also when the answer got lost.
 */
export function useSaveOver<Values extends object>() {
  /** What others had made of it when the person was last told so. */
  const told = useRef<Values>(undefined);

  return async ({ shown, wanted, read, send, isAgreement }: Save<Values>): Promise<Values> => {
    const now = await read();
    const known = told.current ?? shown;
    const mine: Partial<Values> = {};
    let isOvertaken = false;
    for (const field of Object.keys(wanted) as (keyof Values)[]) {
      const [was, want, is] = [shown[field], wanted[field], now[field]];
      if (isSame(was, want) && !isAgreement) continue;
      if (isSelection(was) && isSelection(want) && isSelection(is)) {
        mine[field] = withChoices(is, was, want) as Values[typeof field];
        continue;
      }
      isOvertaken ||= !isSame(is, known[field]) && !isSame(is, want);
      mine[field] = want;
    }
    if (isOvertaken) {
      told.current = now;
      throw new Error(OVERTAKEN);
    }
    const record = { ...now, ...mine };
    const fields = Object.keys(mine) as (keyof Values)[];
    // What can't be read back, such as a new signature alone, can't be told by a look.
    const isSaved = (after: Values) =>
      fields.length > 0 && fields.every((field) => isSame(after[field], mine[field]));
    await send(record).catch(unlessDone(async () => isSaved(await read())));
    told.current = undefined;
    return record;
  };
}
