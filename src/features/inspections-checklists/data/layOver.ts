import { withChoices } from '@/core/requests/useSaveOver';
import type { Id } from '../records';

type Part = { id: Id };
type Fields = Record<string, unknown>;

/** Records differ in how they say that there is nothing. Only an answer can be no without being empty. */
const plain = (field: string, value: unknown) => {
  const isEmpty = Array.isArray(value) ? value.length === 0 : !value;
  return JSON.stringify(field === 'answer' ? (value ?? null) : isEmpty ? null : value);
};
const isSameValue = (field: string, one: unknown, other: unknown) =>
  plain(field, one) === plain(field, other);

export const isSame = <Record extends Part>(one: Record, other: Record) =>
  Object.keys({ ...one, ...other }).every((field) =>
    isSameValue(field, (one as Fields)[field], (other as Fields)[field]),
  );

const isParts = (value: unknown): value is Part[] =>
  Array.isArray(value) && value.some((one) => typeof one === 'object' && one !== null);

/** Lays what somebody has changed between `before` and `after` over the record as it is now. */
export function layOver<Record extends Part>(now: Record, before: Record, after: Record): Record {
  const laid = Object.entries(after).map(([field, mine]) => {
    const [held, old] = [now, before].map((record) => (record as Fields)[field]);
    if (isSameValue(field, old, mine)) return [field, held];
    // Photos come and go one by one.
    if (field === 'images') {
      const [has, had, wants] = [held, old, mine].map((list) => (list ?? []) as string[]);
      return [field, withChoices(has, had, wants)];
    }
    if (isParts(held) && isParts(old) && isParts(mine)) {
      return [field, layAllOver(held, old, mine)];
    }
    return [field, mine];
  });
  return { ...now, ...Object.fromEntries(laid) };
}

/** The same for a list of records, told apart by their ids. */
const layAllOver = <Record extends Part>(
  now: Record[],
  before: Record[],
  after: Record[],
): Record[] =>
  now.map((record) => {
    const [old, mine] = [before, after].map((list) => list.find(({ id }) => id === record.id));
    return old && mine ? layOver(record, old, mine) : record;
  });

/** Whether records hold all that was changed between `before` and `after`. */
export const holdsAll = <Record extends Part>(now: Record[], before: Record[], after: Record[]) =>
  layAllOver(now, before, after).every((record, index) => isSame(record, now[index]));

/** `before` with those fields that hold by now what was `sent`. */
export const withArrivedFields = <Record extends Part>(
  before: Record,
  sent: Record,
  now: Record,
) => {
  const arrived = Object.entries(now).filter(([field, value]) =>
    isSameValue(field, value, (sent as Fields)[field]),
  );
  return { ...before, ...Object.fromEntries(arrived) };
};

/** Whether others have changed since `before` what somebody has changed, too, and otherwise. */
export const isOvertaken = <Record extends Part>(
  now: Record,
  before: Record,
  after: Record,
): boolean =>
  Object.entries(after).some(([field, mine]) => {
    const [held, old] = [now, before].map((record) => (record as Fields)[field]);
    if ([old, mine].some((value) => isSameValue(field, held, value))) return false;
    if (isSameValue(field, old, mine) || field === 'images') return false;
    if (!isParts(held) || !isParts(old) || !isParts(mine)) return true;
    return held.some((part) => {
      const [was, wanted] = [old, mine].map((list) => list.find(({ id }) => id === part.id));
      return was && wanted && isOvertaken(part, was, wanted);
    });
  });
