import { useDrafts } from './drafts';

const isEmpty = (value: unknown): boolean =>
  typeof value === 'object' && value !== null
    ? Object.values(value).every(isEmpty)
    : (value ?? '') === '';

/** Whether something waits anywhere in the app to be sent: it goes with the session. */
export const useHasUnsent = () =>
  useDrafts((all) => Object.values(all).some((draft) => !isEmpty(draft?.value)));
