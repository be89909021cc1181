import { isWork } from './isWork';

test.each([
  ['Please call before you come', true],
  ['Leaking tap', false],
  ['+1 - 555 - 123 - 4567', false],
  ['blob:http://localhost/photo', true],
])('whether "%s" is asked about before it is left: %s', (text, expected) =>
  expect(isWork({ text }, { text: '' })).toBe(expected),
);
