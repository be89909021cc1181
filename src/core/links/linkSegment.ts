const decoded = (segment: string) => {
  try {
    return decodeURIComponent(segment);
  } catch {
    return '';
  }
};

const isSegment = (text: string) => /^[^\s/\\]+$/.test(text) && !/^\.{1,2}$/.test(text);

/** Whether the e-mail address and key of a link are what they claim, however they are encoded. */
export const isValidLink = (email = '', hash = '') =>
  isSegment(decoded(hash)) &&
  isSegment(decoded(email)) &&
  /^[^@]+@[^@]+\.[^@]+$/.test(decoded(email));

/**
 * A part of a link as a part of a path: it stays as it stands, only what a path can't carry is
 * encoded. So nothing is encoded twice.
 */
export const linkSegment = (text: string) =>
  text.replace(/%(?![\da-f]{2})|[^\w\-.~!$&'()*+,;=:@%]/giu, encodeURIComponent);
