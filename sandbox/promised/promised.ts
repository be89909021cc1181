/**
 * What a record holds for certain: its fields, and those of the records within it. Of a field that has no
 * shape of its own all comes along.
 *
 *   ['id name', { buildingId: 'id name' }]
 *
 * Where records come by their ids, `'*'` stands for each of them.
 */
export type Shape = string | [fields: string, records: Record<string, Shape>];

/** By the call that they answer: `'GET /packages/:id': 'id status'`. A list has the shape of its records. */
export type Promised = Record<string, Shape>;

/** A record, or a list of them, without what nobody has promised. An id in place of a record stays. */
export function onlyPromised(value: unknown, shape: Shape): unknown {
  if (Array.isArray(value)) return value.map((one) => onlyPromised(one, shape));
  if (typeof value !== 'object' || value === null) return value;
  const [fields, records] = typeof shape === 'string' ? [shape, {}] : shape;
  const names = new Set(fields.split(' '));
  return Object.fromEntries(
    Object.entries(value).flatMap(([name, part]) => {
      const inner = records[name] ?? records['*'];
      if (inner !== undefined) return [[name, onlyPromised(part, inner)]];
      return names.has(name) ? [[name, part]] : [];
    }),
  );
}

const isCall = (pattern: string, call: string) => {
  const [parts, given] = [pattern.split('/'), call.split('/')];
  return (
    parts.length === given.length &&
    parts.every((part, place) => part.startsWith(':') || part === given[place])
  );
};

/** `call` is one such as "GET /packages/12". The first line that fits counts. */
export const shapeOf = (promised: Promised, call: string) =>
  Object.entries(promised).find(([pattern]) => isCall(pattern, call))?.[1];
