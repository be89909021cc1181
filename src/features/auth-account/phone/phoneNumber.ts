import { AsYouType, parsePhoneNumberFromString } from 'libphonenumber-js/min';

/** The longest number that is taken, with its separators. */
const MAX_LENGTH = 15;

/** Groups the digits of an international number while it is typed. */
export const formatPhoneNumber = (text: string) => new AsYouType().input(text).slice(0, MAX_LENGTH);

/** "+", the country code and the digits, or nothing when the text is no valid number. */
export function toE164(text: string) {
  const phoneNumber = parsePhoneNumberFromString(text);
  return phoneNumber?.isValid() ? phoneNumber.number : undefined;
}

/** A stored number with a "+". The profile stores the ten digits behind a "+1" alone. */
export function fromStored(phoneNumber?: number | string | null) {
  const digits = String(phoneNumber || '').replace(/\D/g, '');
  return digits.length === 10 ? `+1${digits}` : `+${digits || '1'}`;
}
