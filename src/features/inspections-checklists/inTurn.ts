import { watchSession } from '@/core/store';

const last = new Map<string, Promise<unknown>>();
const done = new Map<string, number>();

/**
 * One after another: work on a record, such as "inspection 5", begins when all that was begun on it
 * before has ended, so that it builds on the answers. What waits when the session ends is dropped.
 */
export async function inTurn<Result>(record: string, work: () => Promise<Result>): Promise<Result> {
  const isSameSession = watchSession();
  const begin = () => {
    if (!isSameSession()) throw new Error('The session has ended.');
    return work();
  };
  const own = (last.get(record) ?? Promise.resolve()).then(begin, begin);
  last.set(record, own);
  try {
    return await own;
  } finally {
    done.set(record, (done.get(record) ?? 0) + 1);
    if (last.get(record) === own) last.delete(record);
  }
}

/** Reads a record without waiting. What was saved meanwhile may be missing, so it is read again. */
export async function readLatest<Result>(record: string, read: () => Promise<Result>) {
  for (;;) {
    const before = done.get(record);
    const result = await read();
    if (done.get(record) === before) return result;
  }
}
