import type { Context, Next } from 'hono';
import { PROMISED } from './promised/all.ts';
import { onlyPromised, shapeOf } from './promised/promised.ts';

const AMOUNT = /(^amount|^discount|^tip|balance|balanceDue|chargeAmount|cost|fee|price)$/i;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const mapFields = (record: object, change: (value: unknown, name: string) => unknown) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, change(value, name)]));

/** Amounts as text, as some databases hand them out; null for what is empty, and nothing for null. */
function rewritten(value: unknown, name = ''): unknown {
  if (value === null) return undefined;
  if (value === '' || (Array.isArray(value) && value.length === 0)) return null;
  if (Array.isArray(value)) return value.map((part) => rewritten(part));
  if (typeof value === 'number' && AMOUNT.test(name)) return value.toFixed(2);
  return isRecord(value) ? mapFields(value, rewritten) : value;
}

/** The only list whose order the app relies on. */
const ORDERED = '/api/loyalty/levels';

/**
 * Gives the same answer in the manner of another server, which the app must understand as well: with no
 * more of each record than is promised. A list of records also comes in another order, which is the same
 * for each of its pages.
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
  const call = `${c.req.method} ${c.req.path.replace(/^\/api/, '')}`;
  const shape = c.res.ok ? shapeOf(PROMISED, call) : undefined;
  const whole: unknown = await c.res.json();
  const data = rewritten(shape ? onlyPromised(whole, shape) : whole) ?? null;
  const turned = (part: unknown) =>
    Array.isArray(part) && part.every(isRecord) && c.req.path !== ORDERED
      ? part.reverse().slice(skip, limit ? skip + limit : undefined)
      : part;
  // Some pages come beside the number of all records.
  const answer = limit && isRecord(data) ? mapFields(data, turned) : turned(data);
  c.res = Response.json(answer, { status: c.res.status });
}
