import { outdated } from '@/core/requests/answers';
import type { RecordName } from '@/core/requests/records';

/**
 * Goes around each call that changes posts, which the store keeps: the lists on screen load anew, also
 * after a failure, when nobody knows whether it was done all the same.
 */
export const changing = <Reply>(records: RecordName, request: Promise<Reply>): Promise<Reply> =>
  request.finally(() => outdated(records));
