import { RequestFailure } from '@/core/requests/failures';
import { sendVerificationCode } from '@/core/session/api';

const isUnanswered = (failure: unknown) =>
  failure instanceof RequestFailure && failure.outcome === 'unanswered';

/**
 * Has a code sent to the phone. When the answer gets lost, the code may come all the same: the person
 * goes on to where it is typed, and can have another one sent there.
 */
export const requestCode = (phoneNumber: string) =>
  sendVerificationCode(phoneNumber).catch((failure) => {
    if (!isUnanswered(failure)) throw failure;
  });
