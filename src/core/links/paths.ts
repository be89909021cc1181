import { config } from '@/core/config';

const isDotSegment = (segment: string) => /^(\.|%2e){1,2}$/i.test(segment);

type Value = string | number | null | undefined;

/** One segment of a path. A value that is missing or could lead elsewhere throws. */
function toSegment(value: Value): string {
  const segment = encodeURIComponent(value ?? '');
  if (segment === '' || Number.isNaN(value) || isDotSegment(segment)) {
    // Screens show an error's message, so the details for developers go beside it.
    throw new Error('Something went wrong.', { cause: `"${segment}" is no part of a path` });
  }
  return segment;
}

/** A part of a path that is written in a way of its own. */
class Written {
  constructor(readonly text: string) {}
}

/** For the few addresses whose last part may be empty, as that of a search without a text. */
export const orEmpty = (value: Value) => new Written(value ? toSegment(value) : '');

/** For addresses that say "null" where there is nothing, as that of a post without a group. */
export const orNull = (value: Value) => new Written(toSegment(value ?? 'null'));

/** For stored names with folders in them. */
export const withSlashes = (name: string) => new Written(name.split('/').map(toSegment).join('/'));

/**
 * A path of the server with every value as one segment of it: path`/client/${id}/mails`. With a
 * value that is missing or could lead elsewhere no request goes out.
 */
export const path = (texts: TemplateStringsArray, ...values: (Value | Written)[]) =>
  texts.reduce((before, text, index) => {
    const value = values[index - 1];
    return before + (value instanceof Written ? value.text : toSegment(value)) + text;
  });

type QueryValue = string | number | boolean | null | undefined;
export type QueryValues = Record<string, QueryValue | QueryValue[]>;

/** "?a=1&b=2&b=3" for `{ a: 1, b: [2, 3] }`. Absent values are left out, empty texts are not. */
export function query(values: QueryValues): string {
  const pairs = Object.entries(values).flatMap(([name, value]) =>
    [value].flat().map((single) => [name, single] as const),
  );
  const text = pairs
    .filter(([, value]) => value != null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');
  return text && `?${text}`;
}

/** Stored names may be encoded already; what is, stays as it stands. */
export const encodeOnce = (segment: string) =>
  encodeURIComponent(segment).replace(/%25([\da-f]{2})/gi, '%$1');

/** The address of a stored file: the assets host, folders and name with one slash between them. */
export function assetUrl(...parts: (string | null | undefined)[]): string {
  const stored = parts.join('/');
  const segments = stored.split('/').filter((segment) => segment && !isDotSegment(segment));
  const end = stored.endsWith('/') && segments.length > 0 ? '/' : '';
  return `${config.ASSETS_URL.replace(/\/+$/, '')}/${segments.map(encodeOnce).join('/')}${end}`;
}
