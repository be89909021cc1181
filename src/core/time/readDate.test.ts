import { readDate } from './readDate';

/** All that the engine of phones reads for sure. */
const STANDARD = /^\d{4}-\d\d-\d\d(T\d\d:\d\d:\d\d\.\d{3}(Z|[+-]\d\d:\d\d)?)?$/;

test.each([
  '2027-01-02',
  '2027-01-02T10:05:00.000Z',
  '2027-01-02T10:05:00-06:00',
  '2027-01-02T10:05:00.1234567Z',
  '2027-01-02T10:05',
  '2027-01-02 10:05:00',
  '2027-01-02 10:05:00 UTC',
  '2027-01-02 10:05:00 +0530',
  '01/02/2027',
  '1/2/2027 12:05 AM',
  '01/02/2027, 3:05:07 PM',
  'Jan 2, 2027',
  'January 2, 2027 10:05 GMT',
])('phones read "%s" as browsers do', (text) => {
  const moment = Date.parse(text);
  const parse = jest.spyOn(Date, 'parse');
  expect(readDate(text)).toBe(moment);
  expect(moment).not.toBeNaN();
  expect(parse.mock.lastCall?.[0]).toMatch(STANDARD);
  parse.mockRestore();
});

test.each(['', 'soon', '13/02/2027', '2027-01-02 25:00'])('"%s" is no date', (text) => {
  expect(readDate(text)).toBeNaN();
});
