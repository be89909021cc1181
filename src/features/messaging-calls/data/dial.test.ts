import { withCountryCode } from './dial';

test.each([
  [3125550101, '+13125550101'],
  ['(312) 555-0101', '+13125550101'],
  [13125550101, '+13125550101'],
  ['+49 151 23456789', '+4915123456789'],
  ['311', '311'],
])('%s is dialled as %s', (stored, expected) => {
  expect(withCountryCode(stored)).toBe(expected);
});
