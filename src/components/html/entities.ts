/** From character 160 on, in their order. */
const LATIN =
  'nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr deg plusmn sup2 ' +
  'sup3 acute micro para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest Agrave Aacute ' +
  'Acirc Atilde Auml Aring AElig Ccedil Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml ETH Ntilde ' +
  'Ograve Oacute Ocirc Otilde Ouml times Oslash Ugrave Uacute Ucirc Uuml Yacute THORN szlig agrave ' +
  'aacute acirc atilde auml aring aelig ccedil egrave eacute ecirc euml igrave iacute icirc iuml eth ' +
  'ntilde ograve oacute ocirc otilde ouml divide oslash ugrave uacute ucirc uuml yacute thorn yuml';

/**
 * Names keep their letter case, as Agrave and agrave differ. The Latin ones get their codes by
 * position: nbsp at index 0 is 160, copy at index 9 is 169. A name dropped or moved in that list
 * would shift the ones after it.
 */
const CHARACTERS = new Map([
  ...Object.entries({ amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" }),
  ...Object.entries({ ndash: '–', mdash: '—', lsquo: '‘', rsquo: '’', ldquo: '“', rdquo: '”' }),
  ...Object.entries({ bull: '•', hellip: '…', euro: '€', trade: '™' }),
  ...LATIN.split(' ').map((name, index) => [name, String.fromCharCode(160 + index)] as const),
]);

/**
 * String.fromCodePoint throws above 0x10ffff, so such a number becomes an empty string instead.
 */
const fromCode = (code: number) => (code <= 0x10ffff ? String.fromCodePoint(code) : '');

/** "&amp;", "&#8217;" and "&#x2019;" become their characters; what is none stays. */
export const decodeEntities = (text: string) =>
  text.replace(/&(?:#x([\da-f]+)|#(\d+)|(\w+));/gi, (whole, hex, decimal, name) => {
    // The hex group excludes the "x", so "2019" is read in base 16 as 8217.
    if (hex) return fromCode(parseInt(hex, 16));
    return decimal ? fromCode(Number(decimal)) : (CHARACTERS.get(name) ?? whole);
  });
