import { PASSWORD_SYMBOLS_AT_LEAST } from './constants';

/** True for a text with a web address anywhere in it. */
export const isUrl = (text: string) => /(ftp|https?):\/\/\S/.test(text);

export const isEmail = (text: string) => /\S@\S+\.\S/.test(text);

export const isPhoneNum = (text: string) => /^[0-9]+$/.test(text);

/** The rules for a new password, each with whether it is met. */
export const getPasswordInfo = (password: string) => ({
  symbolsAtLeast: password.length >= PASSWORD_SYMBOLS_AT_LEAST,
  upperCase: /[A-Z]/.test(password),
  lowerCase: /[a-z]/.test(password),
  oneNumber: /[0-9]/.test(password),
});

// The first rule that matches names the brand.
const CARD_BRANDS: [RegExp, string][] = [
  [/^4/, 'Visa'],
  // 5100 to 5599 and 2221 to 2720, in four groups with the same separator between them.
  [
    /^(5[1-5]\d\d|222[1-9]|22[3-9]\d|2[3-6]\d\d|27[01]\d|2720)([ -]?)\d{4}\2\d{4}\2\d{4}$/,
    'Mastercard',
  ],
  [/^3[47]/, 'AMEX'],
  [/^(6011|65|622(12[6-9]|1[3-9]\d|[2-8]\d\d|9[01]\d|92[0-5]))/, 'Discover'],
  [/^36/, 'Diners'],
  [/^30[0-5]/, 'Diners - Carte Blanche'],
  [/^35(2[89]|[3-8]\d)/, 'JCB'],
];

export const getCreditCardType = (number: string): string | undefined =>
  CARD_BRANDS.find(([pattern]) => pattern.test(number))?.[1];
