import { watchSession } from '@/core/store';
import { answersTo } from './Answer';
import { whenLost } from './failures';
import type { RecordName } from './records';

type Identified = { id: unknown; [field: string]: unknown };
const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;
const isRecord = (value: unknown): value is Identified => isPlain(value) && 'id' in value;

/** A list that has become empty may come as `null`. */
const merged = (known: Record<string, unknown>, news: object) => {
  const fields = Object.entries(news).map(([name, value]) => [
    name,
    value === null && Array.isArray(known[name]) ? [] : value,
  ]);
  return { ...known, ...Object.fromEntries(fields) } as unknown;
};

type Change = { sets?: Identified[]; drops?: unknown[] };

/** Changes records wherever an answer lists them. What lies inside a record isn't one of them. */
function withChange(value: unknown, { sets = [], drops = [] }: Change): unknown {
  if (Array.isArray(value)) {
    const left = value.filter((one) => !isRecord(one) || !drops.includes(one.id));
    return left.map((one) => withChange(one, { sets }));
  }
  if (isRecord(value)) return merged(value, sets.find(({ id }) => id === value.id) ?? {});
  if (!isPlain(value)) return value;
  const parts = Object.entries(value).map(([name, part]) => [
    name,
    withChange(part, { sets, drops }),
  ]);
  return Object.fromEntries(parts);
}

/**
 * Looks whether somebody has changed such records: what is on the screen loads anew, the rest when it next
 * is. Tells why that failed where the screen doesn't.
 */
export async function lookFor(records: RecordName) {
  const asked = [...answersTo(`["${records}"`), ...answersTo(`["${records}/`)];
  return (await Promise.all(asked.map((answer) => answer.outdate()))).find(Boolean);
}

/** Somebody has changed such records. */
export const outdated = (records: RecordName) => void lookFor(records);

const LOST = "We don't know whether this was done. Please look before you try again.";

/**
 * Each call that changes something says so, in the feature's `api.ts`:
 *
 *   export const updatePackage = (body: FormData, id: number) =>
 *     changes('packages', ApiService.put<PackageRecord>(path`/packages/${id}`, body));
 *
 * All screens take over the records that the server answers with, and then load anew. Where the answer
 * holds no records, `known` tells what has become of them. Neither reaches a slice of the store: its
 * own actions do that.
 *
 * After a lost answer nobody knows whether it was done. The person reads that, and the records load
 * anew, so that there is something to see. What does harm when it is done twice looks itself, by
 * `unlessDone`. Where no screen keeps such records, `records` is null.
 */
export async function changes<Reply extends { data: unknown }>(
  records: RecordName | null,
  request: Promise<Reply>,
  known: Change = {},
): Promise<Reply> {
  const isSameSession = watchSession();
  try {
    const reply = await request.catch(whenLost(LOST));
    const sets = [reply.data, known.sets].flat().filter(isRecord);
    if (records && isSameSession()) {
      answersTo(`["${records}"`).forEach((answer) =>
        answer.change((data) => withChange(data, { ...known, sets })),
      );
    }
    return reply;
  } finally {
    if (records && isSameSession()) outdated(records);
  }
}
