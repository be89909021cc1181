/* Hermes reads dates as the standard writes them, and as `toString` and `toUTCString` do. */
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
