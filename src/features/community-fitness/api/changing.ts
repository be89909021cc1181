import { outdated } from '@/core/requests/answers';

/**
 * Goes around each call that changes posts, which the store keeps: the lists on screen load anew, also
 * after a failure, when nobody knows whether it was done all the same.
 */
export const changing = <Reply>(records: string, request: Promise<Reply>): Promise<Reply> =>
  request.finally(() => outdated(records));
