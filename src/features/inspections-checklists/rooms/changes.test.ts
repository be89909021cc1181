import type { Picture } from '@/platform/photos';
import type { RoomItem } from '../records';
import {
  afterPhotos,
  afterSave,
  changeItem,
  hasUnsaved,
  switchIssue,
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
  expect(hasUnsaved(untouched)).toBe(true);
  expect(afterPhotos(untouched, 5, [photo], ['a.jpg', '1-new.jpg'])).toEqual({});
});
