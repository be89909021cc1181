import { secretKey } from './secretKey';

const keys = [
  '@session_token',
  '.40.session_token',
  '@sessionLIVE token',
  '@séssion',
  'plain-Key_1',
];

test('every key fits the keychain and no two of them meet', () => {
  const mapped = keys.map(secretKey);
  mapped.forEach((key) => expect(key).toMatch(/^[A-Za-z0-9._-]+$/));
  expect(new Set(mapped).size).toBe(keys.length);
});
