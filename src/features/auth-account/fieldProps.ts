import { Platform } from 'react-native';

/* What the fields of the account tell the phone: which keyboard they want, and what to fill in. */

/** Phones offer the addresses of stored accounts for it, and store a new one with its password. */
export const EMAIL = {
  placeholder: 'name@example.com',
  inputMode: 'email',
  autoComplete: 'email',
  textContentType: 'username',
  autoCapitalize: 'none',
  autoCorrect: false,
  maxLength: 100,
} as const;

const PASSWORD = { secureTextEntry: true, autoCapitalize: 'none', autoCorrect: false } as const;

/** For the password of an account: phones offer the one that they have stored. */
export const CURRENT_PASSWORD = {
  ...PASSWORD,
  autoComplete: 'current-password',
  textContentType: 'password',
} as const;

/** For a password that is being chosen: phones propose one and store it. */
export const NEW_PASSWORD = {
  ...PASSWORD,
  autoComplete: 'new-password',
  textContentType: 'newPassword',
  maxLength: 100,
} as const;

export const FIRST_NAME = {
  autoComplete: 'given-name',
  textContentType: 'givenName',
  autoCapitalize: 'words',
  autoCorrect: false,
  maxLength: 100,
} as const;

export const LAST_NAME = {
  autoComplete: 'family-name',
  textContentType: 'familyName',
  autoCapitalize: 'words',
  autoCorrect: false,
  maxLength: 100,
} as const;

const isAndroid = Platform.OS === 'android';

// Android doesn't know the web's names for the lines of an address: React Native would offer the
// state for the first and the city for the second.
export const STREET = {
  autoComplete: isAndroid ? 'street-address' : 'address-line1',
  textContentType: 'streetAddressLine1',
  autoCapitalize: 'words',
} as const;

export const APARTMENT = {
  autoComplete: isAndroid ? 'postal-address-unit' : 'address-line2',
  textContentType: 'streetAddressLine2',
  autoCapitalize: 'characters',
  autoCorrect: false,
  maxLength: 100,
} as const;

export const PHONE = {
  placeholder: '+1 - 541 - 754 - 3010',
  inputMode: 'tel',
  autoComplete: 'tel',
  textContentType: 'telephoneNumber',
} as const;
