import { openContact } from '@/core/links/openContact';

/** A number as it was stored: ten digits lack the country's code, more have it without its "+". */
export function withCountryCode(phone: string | number) {
  const digits = String(phone).replace(/\D/g, '');
  if (digits.length === 10) return `+1${digits}`;
  return digits.length > 10 ? `+${digits}` : digits;
}

/** Hands a number to the phone's own dialler. */
export const dial = (phone: string | number | null | undefined) => openContact('tel', phone);
