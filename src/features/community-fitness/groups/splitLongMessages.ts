const LONG = 4;
const KEPT = 30;

/** Four lines or more: a list, or a letter. In a list of posts only its beginning shows. */
export const hasManyLines = (message?: string | null) =>
  (message ?? '').split(/\r\n|\r|\n/).length >= LONG;

export function splitLongMessages(message: string) {
  const beginning = Array.from(message.trim()).slice(0, KEPT).join('');
  return `${beginning.split(/\r?\n/).slice(0, LONG).join('\n')}...`;
}
