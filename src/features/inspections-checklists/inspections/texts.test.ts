import { dateText, formatAssigneeText, locationText, renderLocationValue } from './texts';

const places = (...labels: string[]) => labels.map((label) => ({ label }));

test.each([
  ['pool', 'Pool - '],
  [101, '101 - '],
  [places('Studio'), 'Studio - '],
  [places('A1', 'A2', 'A3'), 'A1 (+2) - '],
  [places('Penthouse', 'Loft'), 'Penthous... - '],
  [undefined, ''],
])('a card begins with the place %j', (value, expected) => {
  expect(renderLocationValue(value)).toBe(expected);
});

test.each([
  ['[{"label":"A1"},{"label":"B2"}]', 'A1, B2'],
  ['[1]', '[1]'],
  ['Boiler room', 'Boiler room'],
  [807, '807'],
])('the place %j is written out', (value, expected) => {
  expect(locationText(value)).toBe(expected);
});

test('without the first name in full nobody is named', () => {
  const jordan = { id: 1, firstName: 'Jordan', lastName: 'Whitfield' };
  expect(formatAssigneeText([jordan, { ...jordan, id: 2 }])).toBe('Jordan Whitfield (+1)');
  expect(formatAssigneeText([{ ...jordan, lastName: '' }, jordan])).toBe('-');
});

test('a chosen day is the same in every time zone, another moment that of the phone', () => {
  expect(dateText(Date.UTC(2027, 4, 1))).toBe('05/01/2027');
  expect(dateText(new Date(2027, 3, 30, 23, 59, 59, 999).getTime())).toBe('04/30/2027');
});
