import { config } from '@/core/config';
import { fingersOf, moved, WHOLE } from '../condition/zoom';
import { amountOf } from './amount';
import { parkingLink } from './parkingLink';
import { momentText, timeAgo } from './vehicle';

test.each([
  [-3000, '0 sec ago'],
  [59_999, '59 sec ago'],
  [60_000, '1 min ago'],
  [3_599_999, '59 min ago'],
  [3_600_000, '1 hour ago'],
  [7_200_000, '2 hours ago'],
  [86_400_000, '1 day ago'],
  [172_800_000, '2 days ago'],
])('%i milliseconds are "%s"', (passed, text) => {
  const now = Date.parse('2027-03-10T12:00:00Z');
  expect(timeAgo(new Date(now - passed).toISOString(), now)).toBe(text);
});

test('a car that came on another day of the building doesn’t seem to have come today', () => {
  const shown = (moment: string) => momentText(moment, 'America/Chicago', '2027-03-10');
  expect(shown('2027-03-11T03:05:00Z')).toBe('9:05 PM');
  expect(shown('2027-03-10T03:05:00Z')).toBe('9:05 PM, Mar 9');
});

test.each([
  ['1,555', '1.55'],
  ['.', '0.'],
  ['05', '5'],
  ['000', ''],
  ['0', '0'],
  ['00.5', '00.5'],
  ['$12.', '12.'],
  ['1.2.3', '1.2'],
])('the amount "%s" becomes "%s"', (typed, amount) => expect(amountOf(typed)).toBe(amount));

test('a picture grows between two fingers, and never leaves its place', () => {
  const size = { width: 400, height: 800 };
  const fingers = (...points: [number, number][]) =>
    fingersOf(
      points.map(([pageX, pageY]) => ({ pageX, pageY })),
      size,
    );
  const apart = moved(
    WHOLE,
    fingers([250, 400], [350, 400]),
    fingers([200, 400], [400, 400]),
    size,
  );
  // What lay a quarter of the way to the right is still under them.
  expect(apart).toEqual({ scale: 2, x: -100, y: 0 });
  const pushed = moved(apart, fingers([0, 0]), fingers([900, 50]), size);
  expect(pushed).toEqual({ scale: 2, x: 200, y: 50 });
  expect(moved(pushed, fingers([0, 0], [400, 0]), fingers([0, 0], [100, 0]), size)).toMatchObject({
    scale: 1,
  });
});

test.each([
  ['Ostrevin', 'pay.example/#/parking/204118'],
  ['CorvanOSStaging', 'try.example/#/parking/204118'],
])('visitors of the edition %s pay at %s', (APP_NAME, link) => {
  const hosts = { PARKING_LINK_HOST: 'pay.example', PARKING_LINK_STAGING_HOST: 'try.example' };
  Object.assign(config, hosts, { APP_NAME });
  expect(parkingLink('204118')).toBe(link);
});
