import { config } from '@/core/config';
import { isSamePlace, toPageAddress } from './pageAddress';

beforeAll(() => {
  config.API_URL = 'http://localhost:4100/api/';
});

test.each([
  ['https://rooms.example/a', 'https://rooms.example/a'],
  ['rooms.example/a', 'https://rooms.example/a'],
  ['http://rooms.example/a', 'https://rooms.example/a'],
  ['http://localhost:4100/sandbox/a', 'http://localhost:4100/sandbox/a'],
  ['http://localhost:4101/a', 'https://localhost:4101/a'],
  ['javascript:alert(1)', null],
  ['file:///etc/hosts', null],
  ['', null],
])('a page at "%s" is shown at %s', (given, expected) => {
  expect(toPageAddress(given)).toBe(expected);
});

test.each([
  ['https://rooms.example/b', true],
  ['http://rooms.example/b', false],
  ['https://rooms.example.evil.example/', false],
  ['https://evil.example\\@rooms.example/', false],
  ['tel:911', false],
])('a link to "%s" stays in the page: %s', (url, expected) => {
  expect(isSamePlace(url, 'https://rooms.example/a')).toBe(expected);
});
