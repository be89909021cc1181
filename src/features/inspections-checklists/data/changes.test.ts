import type { Picture } from '@/platform/photos';
import type { RoomItem } from '../records';
import {
  afterPhotos,
  afterSave,
  afterWarning,
  changeItem,
  findOvertaken,
  hasUnsaved,
  switchIssue,
  withArrived,
  withChanges,
  withTry,
  type RoomChanges,
} from './changes';

const held: RoomItem = {
  id: 5,
  name: 'Shower',
  isCheckedByUser: false,
  hasIssue: true,
  notes: 'Drips',
  images: ['a.jpg'],
};
const photo = { uri: 'new.jpg', name: 'new.jpg' } as Picture;
const changed = (changes: RoomChanges, fields: Partial<RoomItem>, photos: Picture[] = []) =>
  changeItem(changes, held, (now) => ({
    item: { ...now.item, ...fields },
    photos: [...now.photos, ...photos],
  }));

test('an issue that is switched off and on again has its note and photos', () => {
  const first = changed({}, { notes: 'Drips a lot' }, [photo]);
  const off = changeItem(first, held, switchIssue);
  expect(off[5]).toMatchObject({
    item: { hasIssue: false, notes: null, images: null },
    photos: [],
  });
  const on = changeItem(off, held, switchIssue);
  expect(on[5]).toMatchObject({ item: first[5].item, photos: [photo] });
});

test('a change is laid over what a colleague has made of the item meanwhile', () => {
  const questions = [1, 2].map((id) => ({ id, question: 'Clean?', answer: null }));
  const asked = { ...held, questions };
  const answered = (id: number, answer: boolean) =>
    questions.map((one) => (one.id === id ? { ...one, answer } : one));
  const mine = changeItem({}, asked, ({ item }) => ({
    item: { ...item, notes: 'Drips a lot', images: [], questions: answered(1, false) },
  }));
  const theirs = {
    ...asked,
    rating: 'Poor' as const,
    images: ['a.jpg', 'b.jpg'],
    questions: answered(2, true),
  };
  const room = { id: 1, name: 'Bathroom', isCheckedByUser: false, roomItems: [theirs] };
  expect(withChanges(room, mine).roomItems[0]).toEqual({
    ...theirs,
    notes: 'Drips a lot',
    images: ['b.jpg'],
    questions: [
      { ...questions[0], answer: false },
      { ...questions[1], answer: true },
    ],
  });
});

test('a warning about an issue that a colleague switches off meanwhile is told, and then stands', () => {
  const off = { ...held, hasIssue: false, notes: null, images: null };
  const room = { id: 1, name: 'Bathroom', isCheckedByUser: true, roomItems: [off] };
  expect(findOvertaken(room, changed({}, {}, [photo]))).toBe(off);

  const write = (changes: RoomChanges, now: RoomItem, notes: string) =>
    changeItem(changes, now, ({ item }) => ({ item: { ...item, notes } }));
  const mine = write(write({}, held, 'Smells'), off, 'Smells of gas');
  const wanted = { hasIssue: true, notes: 'Smells of gas', images: ['a.jpg'] };
  expect(withChanges(room, mine).roomItems[0]).toMatchObject(wanted);
  expect(findOvertaken(room, mine)).toBe(off);
  const told = afterWarning(mine, off);
  expect(findOvertaken(room, told)).toBeUndefined();
  expect(withChanges(room, told).roomItems[0]).toMatchObject(wanted);
});

test('what was changed during a save, and photos that are to follow, stay unsaved', () => {
  const sent = changed({}, { notes: 'Drips a lot' }, [photo]);
  const answer = { ...held, notes: 'Drips a lot', isCheckedByUser: true };
  const typed = changed(sent, { notes: 'Drips a lot!' });

  const saved = afterSave(typed, sent, [answer]);
  expect(saved[5]).toMatchObject({
    item: { notes: 'Drips a lot!', isCheckedByUser: true },
    photos: [photo],
  });
  const followed = afterPhotos(saved, 5, [photo], ['a.jpg', '1-new.jpg']);
  expect(followed[5]).toMatchObject({
    item: { notes: 'Drips a lot!', images: ['a.jpg', '1-new.jpg'] },
    photos: [],
  });

  const untouched = afterSave(sent, sent, [answer]);
  const arrived = afterPhotos(untouched, 5, [photo], ['a.jpg', '1-new.jpg']);
  expect([untouched, arrived].map(hasUnsaved)).toEqual([true, true]);
  const done = { ...answer, images: ['a.jpg', '1-new.jpg'] };
  expect(afterSave(arrived, arrived, [done])).toEqual({});
});

test.each([
  { images: ['a.jpg', 'hers.jpg'], isRefused: true, left: [photo] },
  { images: ['a.jpg'], left: [photo] },
  { images: ['a.jpg', '1-new.jpg', 'hers.jpg'], left: [] },
])('photos whose answer got lost are sent again only if missing: $images', (now) => {
  const before = now.isRefused ? undefined : ['a.jpg'];
  const failed = withTry(changed({}, {}, [photo]), 5, { photos: [photo], before });
  // The app was ended meanwhile.
  const tried = JSON.parse(JSON.stringify(failed)) as RoomChanges;
  const newest = { ...held, images: now.images };
  const known = withArrived(tried, [newest]);
  expect(known[5]?.photos ?? []).toEqual(now.left);
  const room = { id: 1, name: 'Bathroom', isCheckedByUser: false, roomItems: [newest] };
  expect(withChanges(room, known).roomItems[0].images).toEqual(now.images);
});
