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

function completed(value: unknown, missing: unknown) {
  if (Array.isArray(missing)) return listOf(value as unknown[]);
  // An amount may come as text, such as "12.50"; an empty one is none.
  if (typeof missing === 'number' && typeof value === 'string' && !Number.isNaN(Number(value))) {
    return value.trim() ? Number(value) : missing;
  }
  return value ?? missing;
}

/**
 * A record with these values where it has none. Its lists also lose their empty entries, and where a
 * number belongs, a text that is one becomes it.
 */
export function complete<Item extends object>(record: Item, missing: Partial<Item>): Item {
  const whole = { ...record };
  for (const field of Object.keys(missing) as (keyof Item)[]) {
    whole[field] = completed(record[field], missing[field]) as Item[typeof field];
  }
  return whole;
}

type ItemOf<Data> = Data extends (infer Item)[] ? Item : Data;

/**
 * Goes around a call whose records have been kept for years and may lack what newer ones have: each
 * record of a list, or the only one, gets these values in the place of missing ones.
 *
 *   withFields(withLists(ApiService.get<EventRecord[]>('/training')), { duration: 0, clients: [] });
 */
export async function withFields<Data extends object>(
  request: Promise<Answer<Data>>,
  missing: Partial<ItemOf<Data>>,
): Promise<Answer<Data>> {
  const answer = await request;
  const { data } = answer;
  const whole = Array.isArray(data)
    ? data.map((record: object) => complete(record, missing))
    : data && complete(data, missing as Partial<Data>);
  return { ...answer, data: whole as Data };
}
