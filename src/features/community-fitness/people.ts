import type { Person } from './records';

/** Both names; of an account that is gone, what is left of them. */
export const nameOf = (person: Partial<Person> | null | undefined) =>
  [person?.firstName, person?.lastName].filter(Boolean).join(' ');
