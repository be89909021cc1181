/*
 * Stricter than phones, so that every engine reads what the app writes: as in the standard, or as
 * `toString` and `toUTCString` have it.
 */
const RichDate = Date;
const DATE =
  /^(?:[+-]?\d{4,6}(?:-\d\d(?:-\d\d)?)?(?:T\d\d:\d\d(?::\d\d(?:\.\d+)?)?(?:Z|[+-]\d\d:\d\d)?)?|(?:Mon|Tue|Wed|Thu|Fri|Sat|Sun),? .*)$/;
const readDate = (text) => (DATE.test(text) ? RichDate.parse(text) : NaN);
globalThis.Date = new Proxy(RichDate, {
  construct(_, given, made) {
    const isText = given.length === 1 && typeof given[0] === 'string';
    return Reflect.construct(RichDate, isText ? [readDate(given[0])] : given, made);
  },
  get: (_, name) => (name === 'parse' ? (text) => readDate(String(text)) : RichDate[name]),
});
