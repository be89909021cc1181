import { RequestFailure } from '@/core/requests/failures';
import { sendVerificationCode } from '@/core/session/api';

const isUnanswered = (failure: unknown) =>
  failure instanceof RequestFailure && failure.outcome === 'unanswered';

/**
 * When the answer gets lost, a code may come all the same: the person goes on to where it is typed, and
 * can have another one sent there.
 */
export const codeMayCome = (failure: unknown) => {
  if (!isUnanswered(failure)) throw failure;
};

export const requestCode = (phoneNumber: string) =>
  sendVerificationCode(phoneNumber).catch(codeMayCome);
