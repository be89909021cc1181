import { readDate } from './readDate';

/** All that the engine of phones reads for sure. */
const STANDARD = /^\d{4}-\d\d-\d\d(T\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:\d\d)?)?$/;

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
