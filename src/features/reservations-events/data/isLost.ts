import { RequestFailure } from '@/core/requests/failures';

/** Whether nobody knows what became of a request: it may have been done all the same. */
export const isLost = (failure: unknown) =>
  failure instanceof RequestFailure && ['failed', 'unanswered'].includes(failure.outcome);
