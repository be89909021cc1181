/**
 * The keychain takes letters, digits, ".", "-" and "_" only. Anything else is written as its code
 * between dots, and so is a dot, so that two keys never meet.
 */
export const secretKey = (key: string) =>
  key.replace(/[^A-Za-z0-9_-]/gu, (sign) => `.${sign.codePointAt(0)?.toString(16)}.`);
