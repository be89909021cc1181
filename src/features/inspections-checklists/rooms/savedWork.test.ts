import type { InspectionRoom, RoomItem } from '../records';
import { forgetSaves, rememberSave, savesOf, withSaves } from './savedWork';

const item = (id: number, more: Partial<RoomItem> = {}) =>
  ({ id, name: `Item ${id}`, isCheckedByUser: false, notes: null, ...more }) as RoomItem;
const rooms = (...roomItems: RoomItem[]): InspectionRoom[] => [
  { id: 1, name: 'Deck', isCheckedByUser: false, roomItems },
  { id: 2, name: 'Entrance', isCheckedByUser: false, roomItems: [item(9)] },
];
const empty = rooms(item(5), item(6));
const mine = rooms(item(5, { isCheckedByUser: true, notes: 'Loose' }), item(6));

afterEach(() => forgetSaves(1));

test.each([
  ['was undone', empty, mine],
  ['is still there', mine, mine],
  [
    'has a newer note of a colleague',
    rooms(item(5, { isCheckedByUser: true, notes: 'Mended' }), item(6)),
    rooms(item(5, { isCheckedByUser: true, notes: 'Mended' }), item(6)),
  ],
])('a save that %s', (_, now, expected) => {
  rememberSave(1, empty, mine);
  expect(withSaves(now, savesOf(1))).toEqual(expected);
});

test('a room is done when the last items are the work of two people', () => {
  rememberSave(1, empty, mine);
  const theirs = rooms(item(5), item(6, { isCheckedByUser: true }));
  expect(withSaves(theirs, savesOf(1))[0].isCheckedByUser).toBe(true);
});

test('what was changed back on this phone stays so, also when the first save is forgotten', () => {
  rememberSave(1, empty, mine);
  rememberSave(1, mine, empty);
  expect(withSaves(empty, savesOf(1))).toBe(empty);
  forgetSaves(1, Date.now());
  expect(savesOf(1)).toHaveLength(2);
  forgetSaves(1, Date.now() + 200_000);
  expect(savesOf(1)).toHaveLength(0);
});
