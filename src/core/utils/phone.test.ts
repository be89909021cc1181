import { PHONE_MASK, bareNumber, decodePhoneMask } from './phone';

test.each([
  ['', ''],
  [null, ''],
  ['call me', ''],
  ['1', '+1'],
  ['5', '+1 - 5'],
  [5551234567, '+1 - 555 - 123 - 4567'],
  ['15551234567', '+1 - 555 - 123 - 4567'],
  ['(555) 123-4567 ext', '+1 - 555 - 123 - 4567'],
  ['+1+1 (555) 123-4567', '+1 - 555 - 123 - 4567'],
  ['+1 - 555 - 123 - 45678', '+1 - 555 - 123 - 4567'],
  ['12 - 555 - 0199', '+1 - 125 - 550 - 199'],
  ['1 - 312 - 55', '+1 - 312 - 55'],
  ['+1+44 20 7946 0958', '+442079460958'],
  [442079460958, '+442079460958'],
  ['442079460958', '+442079460958'],
])('masks %j as %j', (text, masked) => {
  expect(PHONE_MASK.resolve(text)).toBe(masked);
  expect(PHONE_MASK.value).toBe(masked);
});

test('lets a number be typed and deleted key by key', () => {
  let field = '';
  for (const key of '5551234567') field = PHONE_MASK.resolve(field + key);
  expect(field).toBe('+1 - 555 - 123 - 4567');

  let presses = 0;
  for (; field && presses < 20; presses++) field = PHONE_MASK.resolve(field.slice(0, -1));
  expect(presses).toBe(11);
});

test.each([
  ['+1 - 555 - 123 - 4567', 5551234567],
  ['+1 - 555 - 12', 55512],
  ['+1', null],
  ['+442079460958', null],
  ['', null],
])('reads %j as %p', (masked, number) => {
  expect(decodePhoneMask(masked)).toBe(number);
});

test.each([
  ['the first digit deleted', '125550199', '125550199'],
  ['the first of two digits deleted before a zero', '025550199', '025550199'],
  ['a further digit in a full number', '43125550199', '3125550199'],
  ['a pasted one', ' +1 (312) 555-0188', '3125550188'],
  ['one with its country code typed', '13125550188', '3125550188'],
  ['the start of one from abroad', '+', '+'],
  ['one from abroad', '+44 20 7946 0958', '+44 20 7946 0958'],
])('a field for the bare number takes %s', (_, text, number) => {
  expect(bareNumber(text, '3125550199')).toBe(number);
});
