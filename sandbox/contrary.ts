import type { Context, Next } from 'hono';

const AMOUNT = /^(cost|price|tip|.*fee|balanceDue|chargeAmount)$/i;

const isEmpty = (value: unknown) =>
  value === null || value === '' || (Array.isArray(value) && value.length === 0);
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Amounts as text, as some databases hand them out, and nothing where a field is empty. */
function rewritten(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(rewritten);
  if (!isRecord(value)) return value;
  const fields = Object.entries(value).filter(([, part]) => !isEmpty(part));
  return Object.fromEntries(
    fields.map(([name, part]) => {
      const isAmount = typeof part === 'number' && AMOUNT.test(name);
      return [name, isAmount ? part.toFixed(2) : rewritten(part)];
    }),
  );
}

/** The only list whose order the app relies on. */
const ORDERED = '/api/loyalty/levels';

/**
 * Gives the same answer in the manner of another server, which the app must understand as well. A list
 * of records also comes in another order, which is the same for each of its pages.
 */
export async function answerContrarily(c: Context, next: Next) {
  const url = new URL(c.req.url);
  const [skip, limit] = ['skip', 'limit'].map((name) => Number(url.searchParams.get(name)));
  if (limit) {
    url.searchParams.set('skip', '0');
    url.searchParams.set('limit', '100000');
    c.req.raw = new Request(url, c.req.raw);
  }
  await next();
  if (!c.res.headers.get('content-type')?.includes('application/json')) return;
  const data = rewritten(await c.res.json());
  const isList = Array.isArray(data) && data.every(isRecord) && c.req.path !== ORDERED;
  const answer = isList ? data.reverse().slice(skip, limit ? skip + limit : undefined) : data;
  c.res = Response.json(answer, { status: c.res.status });
}
