import type { Answer } from './HttpClient';

type ListsIn<Data> = {
  [Field in keyof Data]: NonNullable<Data[Field]> extends unknown[] ? Field : never;
}[keyof Data];

/** What the server sends as a list may be missing, and entries may have lost their record. */
export const listOf = <Item>(list: Item[] | null | undefined): NonNullable<Item>[] =>
  Array.isArray(list) ? list.filter((item) => item != null) : [];

/**
 * Goes around each call of an `api.ts` whose answer is a list, or has lists in the fields named. What
 * the server leaves out is empty then, and no screen has to think of it:
 *
 *   export const getGuests = () => withLists(ApiService.get<GuestRecord[]>('/client/guests'));
 *   export const getVisits = () => withLists(ApiService.get<Visits>('/guest-pass'), 'visits');
 */
export async function withLists<Data>(
  request: Promise<Answer<Data>>,
  ...fields: ListsIn<Data>[]
): Promise<Answer<Data>> {
  const answer = await request;
  if (fields.length === 0) return { ...answer, data: listOf(answer.data as unknown[]) as Data };
  const data = { ...answer.data };
  for (const field of fields) data[field] = listOf(data[field] as unknown[]) as Data[typeof field];
  return { ...answer, data };
}
