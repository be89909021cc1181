import { keysOf, placesOf, type Group } from './placesOf';

const group = (vendor: string, ...doors: string[]): Group => ({ vendor, doors });

test.each<[string, Group[], Group[], Group[]]>([
  ['the usual order', [], [group('a', '1'), group('b', '2')], [group('a', '1'), group('b', '2')]],
  [
    'a vendor that comes late',
    [group('b', '2')],
    [group('a', '1'), group('b', '2')],
    [group('b', '2'), group('a', '1')],
  ],
  [
    'late doors of a vendor that is there',
    [group('a', '1'), group('b', '2')],
    [group('a', '3', '1'), group('b', '4', '2')],
    [group('a', '1'), group('b', '2'), group('a', '3'), group('b', '4')],
  ],
  ['more doors at the end', [group('a', '1')], [group('a', '2', '1')], [group('a', '1', '2')]],
  [
    'doors and vendors that have gone',
    [group('a', '1', '2'), group('b', '3'), group('c')],
    [group('a', '2'), group('c', '4')],
    [group('a', '2'), group('c', '4')],
  ],
])('%s', (_, shown, wanted, places) => {
  expect(placesOf(shown, wanted)).toEqual(places);
  expect(placesOf(places, wanted)).toEqual(places);
});

test('doors with the same id are told apart', () => {
  expect(keysOf([{ id: 7 }, { id: 'a' }, { id: 7 }])).toEqual(['7', 'a', '7-1']);
});
