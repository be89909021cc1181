import { links } from '@/platform/links';
import { encodeOnce } from './paths';

const CONTACTS = ['tel', 'sms', 'mailto'];

/** Ten digits, perhaps behind a 1, however they are grouped; or, from its plus, a number from abroad. */
const WHOLE = /(?:^|[^\d+])((?:\+?1\W*)?\d{3}\W*\d{3}\W*\d{4})(?!\d)|(\+\s*[2-9][^a-z,;#+]*)/i;

/** Out of "24/7 desk: (312) 555-0140 ext. 12 or 555-0141", the first whole number. */
function toNumber(text: string) {
  const [, american, foreign] = WHOLE.exec(text) ?? [];
  const number = american ?? foreign ?? /[+\d][^a-z,;#]*/i.exec(text)?.[0] ?? '';
  // The 0 in "+44 (0)20" is for those who call without the country's code.
  return number.replace(/^(\+\d+\s*)\(0\)/, '$1').replace(/(?!^\+)\D/g, '');
}

/** Only a number is dialled; an e-mail address brings a subject at the most, and no further receivers. */
function toContact(scheme: string, text: string) {
  const value = text.slice(scheme.length + 1).trim();
  if (scheme !== 'mailto') return `${scheme}:${toNumber(value)}`;
  const [receiver, ...subject] = value.split(/\?subject=/i);
  const address = `mailto:${encodeOnce(receiver).replace('%40', '@')}`;
  return subject.length > 0
    ? `${address}?subject=${encodeOnce(subject.join('?subject='))}`
    : address;
}

/** The address as it may be opened, or null when it is none of the schemes asked for. */
function toSafeAddress(address: string, schemes: string[]) {
  // Control characters are dropped as browsers do, so that none can hide a scheme.
  const text = address.replace(/[\u0000-\u001f\u007f]/g, '').trim();
  const isHostWithPort = /^(localhost|[\w-]+(\.[\w-]+)+):\d+([/?#]|$)/.test(text);
  const scheme = isHostWithPort ? undefined : /^([a-z][a-z\d+.-]*):/i.exec(text)?.[1].toLowerCase();
  const full = scheme ? text : `https://${text.replace(/^\/\//, '')}`;

  if (!schemes.includes(scheme ?? 'https')) return null;
  if (scheme && CONTACTS.includes(scheme)) return toContact(scheme, text);
  const isWebPage = !scheme || scheme === 'http' || scheme === 'https';
  if (isWebPage && !/^https?:\/\/[^\s/\\?#]+([/?#]|$)/i.test(full)) return null;
  return full.replace(/\s/g, '%20');
}

/**
 * Opens an address that came from outside, and tells whether it opened. Web pages are fine; a screen
 * that means to open something else names its schemes in their place ("tel", "mailto").
 */
export async function openAddress(
  address: string | null | undefined,
  { schemes = ['http', 'https'] }: { schemes?: string[] } = {},
): Promise<boolean> {
  const safe = address ? toSafeAddress(address, schemes) : null;
  if (!safe) return false;
  try {
    await links.open(safe);
    return true;
  } catch {
    return false;
  }
}
