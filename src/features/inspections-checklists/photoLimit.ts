/** A photo is small, and whatever is saved after it waits. */
const PHOTO_LIMIT = 30_000;

export const limitOf = (form: FormData) => ({ timeout: PHOTO_LIMIT * form.getAll('image').length });
