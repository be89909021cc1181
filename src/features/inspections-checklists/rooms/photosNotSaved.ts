import { failureText, isInDoubt } from '@/core/requests/failures';

/** After the rest was saved, it has to be said that photos weren't, or that nobody knows. */
export const photosNotSaved = (failure: unknown) =>
  new Error(
    isInDoubt(failure)
      ? 'No answer came. Please try again: no photo is saved twice.'
      : `${failureText(failure).replace(/\.$/, '')}. The photos are not saved yet.`,
    { cause: failure },
  );
