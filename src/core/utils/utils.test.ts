import { atLeast, matches } from '@/core/forms/rules';
import { classNames } from './classNames';
import { conditionalValidate } from './conditionalValidate';
import hex2Rgb from './hex2Rgb';
import { calculateTotalPrice } from './price';
import { getMaintenanceRequestTypeFromTab, getTrimmedString } from './text';
import { getCreditCardType, isEmail, isPhoneNum, isUrl } from './validators';

test.each([
  ['#14255B', '20, 37, 91'],
  ['abc', '170, 187, 204'],
  ['#abcf', '170, 187, 204'],
  ['14255B80', '20, 37, 91'],
])('reads the colour %s', (hex, channels) => {
  expect(hex2Rgb(hex)).toBe(channels);
});

test.each(['#12345g', '12345', ''])('refuses the colour "%s"', (hex) => {
  expect(() => hex2Rgb(hex)).toThrow('Expected a valid hex string');
});

test('lays the styles on top whose condition is exactly true', () => {
  const styles = { wide: { width: 2, height: 2 }, tall: { height: 3 }, off: { width: 9 } };
  const conditions = { wide: true, tall: true, off: 1 };
  expect(classNames(styles, { width: 1, top: 1 }, conditions)).toEqual({
    width: 2,
    height: 3,
    top: 1,
  });
});

test.each([
  ['12345678901234567890', '12345678901234567890'],
  ['123456789012345678901', '12345678901234567890...'],
  ['1234567890123456789🎉!', '1234567890123456789🎉...'],
  [undefined, undefined],
])('trims %s', (text, trimmed) => {
  expect(getTrimmedString(text)).toBe(trimmed);
});

test.each([
  ['Completed', 'maintenanceRequestsCompleted'],
  ['Scheduled', 'maintenanceRequestsScheduled'],
  ['Pending', 'maintenanceRequestsPending'],
  ['', 'maintenanceRequestsPending'],
])('finds the list of the tab "%s"', (tab, list) => {
  expect(getMaintenanceRequestTypeFromTab(tab)).toBe(list);
});

test('tells addresses and numbers from other texts', () => {
  expect([isUrl('see https://a.example now'), isUrl('a.example')]).toEqual([true, false]);
  expect([isEmail('a@b.example'), isEmail('a@b')]).toEqual([true, false]);
  expect([isPhoneNum('555'), isPhoneNum('555-12'), isPhoneNum('')]).toEqual([true, false, false]);
});

test.each([
  ['4111111111111111', 'Visa'],
  ['5555555555554444', 'Mastercard'],
  ['2250 0000 0000 0000', 'Mastercard'],
  ['2720-0000-0000-0000', 'Mastercard'],
  ['5555 5555-5555 4444', undefined],
  ['2721000000000000', undefined],
  ['371449635398431', 'AMEX'],
  ['6221260000000000', 'Discover'],
  ['6229260000000000', undefined],
  ['36700102000000', 'Diners'],
  ['30569309025904', 'Diners - Carte Blanche'],
  ['3530111333300000', 'JCB'],
])('knows the card %s as %s', (number, brand) => {
  expect(getCreditCardType(number)).toBe(brand);
});

test('gives one message per wrong field, the last one, while the rules apply', () => {
  const name = [atLeast(3, 'Too short'), matches(/^[A-Z]/, 'Needs a capital')];
  const schema = { guests: { each: { name } }, email: [matches(/@/, 'Wrong')] };
  const values = { guests: [{ name: 'al' }], email: 'x' };
  expect(conditionalValidate(schema, values)).toEqual({
    'guests.0.name': 'Needs a capital',
    email: 'Wrong',
  });
  expect(conditionalValidate(schema, values, false)).toEqual({});
});

const answer = (discount: number, ...prices: (number | string)[]) => ({
  costs: prices.map((value, index) => ({ customId: `${index}`, value })),
  discount,
});

test.each([
  [{ a: answer(10, 50), b: answer(0, 30), totalPrice: 999 }, 72],
  [{ a: answer(15, 10, 5) }, '12.75'],
  [{ a: answer(60, 50), b: answer(60, 50) }, 0],
  [{ a: answer(0, 0.1), b: answer(0, 0.2), c: answer(0, 0.7) }, 1],
  [{ a: answer(0, 50), b: answer(0, 0, 'On request'), c: answer(0, 'Free') }, 'On request'],
  [{ a: answer(0, 50, 'On request') }, 'On request'],
  [{ a: {} }, 0],
])('adds up %j', (values, total) => {
  expect(calculateTotalPrice(values)).toBe(total);
});
