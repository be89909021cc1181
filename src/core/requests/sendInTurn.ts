import { onSessionEnd, watchSession } from '@/core/store';
import { RequestFailure } from './failures';

const newest = new Map<string, Promise<unknown>>();
onSessionEnd(() => newest.clear());

/**
 * Sends what is about one thing, such as "inspection 7", after all that was sent about it before, however
 * that ended.
 */
export function sendInTurn<Result>(about: string, send: () => Promise<Result>): Promise<Result> {
  const isSameSession = watchSession();
  const begin = () => {
    // By now somebody else may use the phone.
    if (!isSameSession()) throw new RequestFailure('unsent');
    return send();
  };
  const sent = (newest.get(about) ?? Promise.resolve()).then(begin, begin);
  newest.set(about, sent);
  const forget = () => {
    if (newest.get(about) === sent) newest.delete(about);
  };
  sent.then(forget, forget);
  return sent;
}
