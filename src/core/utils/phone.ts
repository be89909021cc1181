type PhoneText = string | number | null | undefined;

/** The digits of a number from abroad: typed behind a "+", or stored as more than ten without a 1. */
function foreignDigits(text: PhoneText) {
  if (typeof text === 'number') return /^[^1]\d{10,}$/.exec(String(text))?.[0];
  return /\+\s*([02-9].*)/.exec(text ?? '')?.[1].replace(/\D/g, '');
}

/** "5551234567" becomes "+1 - 555 - 123 - 4567"; fewer digits give as much of it as they fill. */
function mask(text: PhoneText) {
  // Behind a "+1" it would be somebody else's number. So it stays short of a whole one.
  // Digits alone are a stored number or a pasted one, whether it comes as a text or not.
  const foreign = foreignDigits(/^\d+$/.test(String(text)) ? Number(text) : text);
  if (foreign) return `+${foreign.slice(0, 15)}`;
  const typed = String(text ?? '').replace(/\D/g, '');
  if (!typed) return '';
  // In "12 - 555", which is left of "+1 - 312 - 555", the 1 belongs to the number.
  let digits = /^\D*\+|^1\b/.test(String(text)) ? typed.replace(/^1/, '') : typed;
  // A whole number pasted behind the "+1" brings its own country code along.
  while (digits.length > 10 && digits.startsWith('1')) digits = digits.slice(1);
  const groups = [digits.slice(0, 3), digits.slice(3, 6), digits.slice(6, 10)];
  return ['+1', ...groups.filter(Boolean)].join(' - ');
}

let masked = '';

/** The one mask of all phone fields. No separator ends its text, so a backspace always deletes. */
export const PHONE_MASK = {
  resolve(text: PhoneText): string {
    masked = mask(text);
    return masked;
  },
  get value(): string {
    return masked;
  },
  set value(text: PhoneText) {
    masked = mask(text);
  },
};

/** For a field while somebody types: what isn't a number stays as it is. */
export const maskPhone = (text: string) => PHONE_MASK.resolve(text) || text;

/** The number behind the "+1" of a masked text, or null when it has no digits or is from abroad. */
export function decodePhoneMask(text: string): number | null {
  if (foreignDigits(text)) return null;
  const number = parseInt(text.slice(2).split(' - ').join(''), 10);
  return Number.isNaN(number) ? null : number;
}

/**
 * For a field that holds the bare number, while somebody types: "+1 (312) 555-0199" is "3125550199", and
 * one from abroad stays as it is. A full number takes no further digit, or it would lose its end.
 */
export function bareNumber(text: string, before: string): string {
  const digits = text.replace(/\D/g, '').replace(/^1(?=\d{10}$)/, '');
  if (!digits || foreignDigits(text)) return text;
  return digits.length > Math.max(10, before.length) ? before : digits;
}
