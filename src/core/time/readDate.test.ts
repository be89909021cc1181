import { runInNewContext } from 'node:vm';
import { readDate } from './readDate';

/** In these tests `Date` itself reads only what every engine reads. */
const BrowserDate = runInNewContext('Date') as DateConstructor;

test.each([
  '2027-01-02',
  '2027-01-02T10:05:00.000Z',
  '2027-01-02T10:05:00-06:00',
  '2027-01-02 10:05:00',
  '2027-01-02 10:05:00 UTC',
  '01/02/2027',
  '1/2/2027',
  'Jan 2, 2027',
  'January 2, 2027',
])('phones read "%s" as browsers do', (text) => {
  const moment = BrowserDate.parse(text);
  expect(moment).not.toBeNaN();
  expect(readDate(text)).toBe(moment);
});

test.each(['', 'soon', '13/02/2027', '2027-01-02 25:00'])('"%s" is no date', (text) => {
  expect(readDate(text)).toBeNaN();
});
