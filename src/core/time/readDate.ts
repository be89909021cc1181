const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];
const NAMED = new RegExp(`^(${MONTHS.join('|')})[a-z]* (\\d\\d?),? (\\d{4})`);
const NUMBERED = /^(\d\d?)\/(\d\d?)\/(\d{4})/;
const WITH_TIME =
  /^(\d{4}-\d\d-\d\d)[T, ]+(\d\d?)(:\d\d)(:\d\d)?(?:\.(\d+))? ?([AP]M)? ?(Z|UTC|GMT|[+-]\d\d:?\d\d)?$/;

const two = (number: string | number) => String(number).padStart(2, '0');

/**
 * The moment that a text from outside names, or NaN. Browsers read "01/02/2027", "Jan 2, 2027" and
 * "2027-01-02 10:00:00 UTC", and phones don't. So what the engine gets is always "2027-01-02" or
 * "2027-01-02T10:00:00.000Z"; without a zone it is the phone's own time, as in browsers.
 */
export function readDate(text: string): number {
  const day = text
    .trim()
    .replace(NAMED, (_, name, date, year) => `${MONTHS.indexOf(name) + 1}/${date}/${year}`)
    .replace(/^\d+\/\d+\/\d+$/, '$& 00:00')
    .replace(NUMBERED, (_, month, date, year) => `${year}-${two(month)}-${two(date)}`);
  const parts = WITH_TIME.exec(day);
  if (!parts) return Date.parse(day);

  const [, date, hour, minute, second = ':00', fraction = '', half, zone = ''] = parts;
  const hours = half ? (Number(hour) % 12) + (half === 'PM' ? 12 : 0) : hour;
  const thousandths = fraction.padEnd(3, '0').slice(0, 3);
  const offset = zone.replace(/UTC|GMT/, 'Z').replace(/(\d\d)(\d\d)$/, '$1:$2');
  return Date.parse(`${date}T${two(hours)}${minute}${second}.${thousandths}${offset}`);
}
