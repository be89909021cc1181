import { RequestFailure } from '@/core/requests/failures';
import { watchSession } from '@/core/store';
import type { RoomsRecord } from './record';

const newest = new Map<string, Promise<unknown>>();

/**
 * Sends what belongs to one record after all that was sent of it before, however that ended: a save
 * with its photos, a signature, a new date, the completion. So each builds on the answers.
 */
export function inTurn<Result>(
  { kind, id }: Pick<RoomsRecord, 'kind' | 'id'>,
  send: () => Promise<Result>,
): Promise<Result> {
  const key = `${kind} ${id}`;
  const isSameSession = watchSession();
  const begin = () => {
    // By now somebody else may use the phone.
    if (!isSameSession()) throw new RequestFailure('unsent');
    return send();
  };
  const sent = (newest.get(key) ?? Promise.resolve()).then(begin, begin);
  newest.set(key, sent);
  const forget = () => {
    if (newest.get(key) === sent) newest.delete(key);
  };
  sent.then(forget, forget);
  return sent;
}
