import { config } from '@/core/config';

const isDotSegment = (segment: string) => /^(\.|%2e){1,2}$/i.test(segment);

/**
 * A path of the server with every value as one segment of it: path`/client/${id}/mails`. A value
 * that is missing or could lead elsewhere throws, so no request goes out.
 */
export function path(
  texts: TemplateStringsArray,
  ...values: (string | number | null | undefined)[]
) {
  return texts.reduce((before, text, index) => {
    const value = values[index - 1];
    const segment = encodeURIComponent(value ?? '');
    if (segment === '' || Number.isNaN(value) || isDotSegment(segment)) {
      // Screens show an error's message, so the details for developers go beside it.
      throw new Error('Something went wrong.', { cause: `No value for ${texts.join('…')}` });
    }
    return before + segment + text;
  });
}

type QueryValue = string | number | boolean | null | undefined;

/** "?a=1&b=2&b=3" for `{ a: 1, b: [2, 3] }`. Absent values are left out, empty texts are not. */
export function query(values: Record<string, QueryValue | QueryValue[]>): string {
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
const encodeOnce = (segment: string) =>
  encodeURIComponent(segment).replace(/%25([\da-f]{2})/gi, '%$1');

/** The address of a stored file: the assets host, folders and name with one slash between them. */
export function assetUrl(...parts: (string | null | undefined)[]): string {
  const stored = parts.join('/');
  const segments = stored.split('/').filter((segment) => segment && !isDotSegment(segment));
  const end = stored.endsWith('/') && segments.length > 0 ? '/' : '';
  return `${config.ASSETS_URL.replace(/\/+$/, '')}/${segments.map(encodeOnce).join('/')}${end}`;
}
