import { links } from '@/platform/links';

/** The address as it may be opened, or null when it is none of the schemes asked for. */
function toSafeAddress(address: string, schemes: string[]) {
  // Control characters are dropped as browsers do, so that none can hide a scheme.
  const text = address.replace(/[\u0000-\u001f\u007f]/g, '').trim();
  const isHostWithPort = /^(localhost|[\w-]+(\.[\w-]+)+):\d+([/?#]|$)/.test(text);
  const scheme = isHostWithPort ? undefined : /^([a-z][a-z\d+.-]*):/i.exec(text)?.[1].toLowerCase();
  const full = scheme ? text : `https://${text.replace(/^\/\//, '')}`;

  if (!schemes.includes(scheme ?? 'https')) return null;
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
