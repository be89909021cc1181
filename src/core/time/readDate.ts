const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];
const two = (number: number | string) => String(number).padStart(2, '0');

/**
 * The moment that a text from outside names, or NaN. Browsers read "01/02/2027", "Jan 2, 2027" and
 * "2027-01-02 10:00:00 UTC", too, but phones don't.
 */
export function readDate(text: string): number {
  const [, month, day, year] = /^(\w+)[ /](\d+)(?:\/|, )(\d{4})$/.exec(text) ?? [];
  if (year) {
    const number = MONTHS.indexOf(month.slice(0, 3)) + 1 || month;
    return Date.parse(`${year}-${two(number)}-${two(day)}T00:00`);
  }
  return Date.parse(text.replace(/^(\d\S+) (\d\d:\S+)/, '$1T$2').replace(/ UTC$/, 'Z'));
}
