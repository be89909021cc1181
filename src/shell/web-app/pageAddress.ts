import { config } from '@/core/config';

const parse = (address: string) => {
  try {
    return new URL(address);
  } catch {
    return null;
  }
};

/** Plain http is for the sandbox alone: there the pages come from the server that the app uses. */
const isSecure = ({ protocol, origin }: URL) =>
  protocol === 'https:' || (protocol === 'http:' && origin === parse(config.API_URL)?.origin);

/** The address at which a page of a room or a market may be shown; null when there is none. */
export function toPageAddress(url: string | null | undefined): string | null {
  const text = url?.trim();
  if (!text) return null;
  const page = parse(/^[a-z][a-z\d+.-]*:\/\//i.test(text) ? text : `https://${text}`);
  if (!page) return null;
  if (isSecure(page)) return page.href;
  return page.protocol === 'http:' ? page.href.replace(/^http/, 'https') : null;
}

/** Whether a link leads to another place of the same page, and just as safely. */
export function isSamePlace(url: string, address: string): boolean {
  const next = parse(url);
  return next !== null && isSecure(next) && next.host === parse(address)?.host;
}
