import { failureText } from '@/core/requests/failures';

/** After the rest was saved, it has to be said that photos weren't. */
export const photosNotSaved = (failure: unknown) =>
  new Error(`${failureText(failure).replace(/\.$/, '')}. The photos are not saved yet.`, {
    cause: failure,
  });
