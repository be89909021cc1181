import { assetUrl, orEmpty, orNull, path, query, withSlashes } from './paths';

test('keeps every value inside its own segment', () => {
  expect(path`/client/${7}/mails`).toBe('/client/7/mails');
  expect(path`/client/${'7/../8?x=1#y'}`).toBe('/client/7%2F..%2F8%3Fx%3D1%23y');
});

test.each(['', '.', '..', null, undefined, NaN])('refuses %p as a segment', (value) => {
  expect(() => path`/client/${value}/mails`).toThrow('Something went wrong.');
});

test('writes the few segments that may be empty, "null" or have slashes', () => {
  expect(path`/staff/0/15/12/${orEmpty('')}`).toBe('/staff/0/15/12/');
  expect(path`/staff/0/15/12/${orEmpty('4B/2')}`).toBe('/staff/0/15/12/4B%2F2');
  expect(path`/post/${orNull(null)}/${orNull(7)}`).toBe('/post/null/7');
  expect(path`/file/${withSlashes('2026/a b.pdf')}`).toBe('/file/2026/a%20b.pdf');
  expect(() => withSlashes('2026/../key')).toThrow();
});

test('writes a query without the absent values', () => {
  expect(query({ a: 1, b: undefined, c: null, d: '', e: false, f: ['x&y', 2] })).toBe(
    '?a=1&d=&e=false&f=x%26y&f=2',
  );
  expect(query({ b: undefined })).toBe('');
});

test.each([
  [['/folder/', '/a.png'], 'folder/a.png'],
  [['folder', 'sub/a b#1.png'], 'folder/sub/a%20b%231.png'],
  [['folder', 'a%20b 100%.png'], 'folder/a%20b%20100%25.png'],
  [['folder', '../%2E%2e/./secret'], 'folder/secret'],
  [['/folder/', undefined], 'folder/'],
])('joins %j with single slashes', (parts, address) => {
  expect(assetUrl(...parts)).toBe(`https://app.halvardine.example/${address}`);
});
