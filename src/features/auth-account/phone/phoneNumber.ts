import {
  AsYouType,
  parsePhoneNumberFromString,
  validatePhoneNumberLength,
} from 'libphonenumber-js/min';

/** The longest number that is taken, with its separators. */
const MAX_LENGTH = 15;

/** Groups the digits of an international number while it is typed, as far as there is room. */
export function formatPhoneNumber(text: string) {
  const grouped = new AsYouType().input(text);
  if (grouped.length <= MAX_LENGTH) return grouped;
  // A number from France or Mexico fits once its blanks are gone; one digit too many never does.
  const hasTooManyDigits = validatePhoneNumberLength(grouped) === 'TOO_LONG';
  return (hasTooManyDigits ? grouped : grouped.replace(/\s/g, '')).slice(0, MAX_LENGTH);
}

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
