const LONG = 4;
const KEPT = 30;

/** Four lines or more: a list, or a letter. In a list of posts only its beginning shows. */
export const hasManyLines = (message = '') => message.split(/\r\n|\r|\n/).length >= LONG;

export const splitLongMessages = (message = '') =>
  `${Array.from(message.trim()).slice(0, KEPT).join('').split(/\r?\n/).slice(0, LONG).join('\n')}...`;
