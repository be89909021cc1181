import { changes } from '@/core/requests/answers';
import { isInDoubt } from '@/core/requests/failures';

/** A photo is small, and whatever is saved after it waits. */
const PHOTO_LIMIT = 30_000;

export const limitOf = (form: FormData) => ({ timeout: PHOTO_LIMIT * form.getAll('image').length });

/**
 * Stores a file that a record will name later. After a lost answer it is sent once more: one that no
 * record names does no harm.
 */
export const sendFile = <Reply extends { data: unknown }>(send: () => Promise<Reply>) =>
  changes(
    null,
    send().catch((failure) => {
      if (isInDoubt(failure)) return send();
      throw failure;
    }),
  );
