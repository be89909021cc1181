import { failureText, isInDoubt } from '@/core/requests/failures';

/** After the rest was saved, it has to be said that photos weren't. */
export const photosNotSaved = (failure: unknown) => {
  const reason = isInDoubt(failure) ? 'No answer came' : failureText(failure).replace(/\.$/, '');
  return new Error(`${reason}. The photos are not saved yet.`, { cause: failure });
};
