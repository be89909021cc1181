import type { Picture } from '@/platform/photos';
import type { InspectionRoom, RoomItem } from '../records';

/** What is unsaved in one item. */
export type ItemChange = {
  /** As it was when it was first changed, or last saved. */
  before: RoomItem;
  /** As it is now: sent whole, so that it brings back no photo that a lost answer has left there. */
  item: RoomItem;
  /** New ones. They are sent when their room is saved. */
  photos: Picture[];
  /** What belongs to the issue, for as long as there is none: it may have been switched off by mistake. */
  aside?: Pick<RoomItem, 'notes' | 'images'> & Pick<ItemChange, 'photos'>;
};

/** The unsaved changes of one room, by the ids of its items. */
export type RoomChanges = Record<number, ItemChange>;

/** Records differ in how they say that there is nothing. */
const plain = ({ hasIssue, notes, images, ...rest }: RoomItem) =>
  JSON.stringify([Boolean(hasIssue), notes || null, images ?? [], rest]);
const isSame = (one: RoomItem, other: RoomItem) => plain(one) === plain(other);
export const isUnsaved = ({ before, item, photos }: ItemChange) =>
  photos.length > 0 || !isSame(before, item);
export const hasUnsaved = (changes: RoomChanges) => Object.values(changes).some(isUnsaved);

const unsavedOf = (changes: RoomChanges, id: number): ItemChange | undefined =>
  changes[id] && isUnsaved(changes[id]) ? changes[id] : undefined;

/**
 * The room with the changed items in the place of those that it holds. What was changed back again is
 * that of the room: a colleague may have been there.
 */
export const withChanges = (room: InspectionRoom, changes: RoomChanges): InspectionRoom => ({
  ...room,
  roomItems: room.roomItems.map((item) => unsavedOf(changes, item.id)?.item ?? item),
});

export function changeItem(
  changes: RoomChanges,
  held: RoomItem,
  change: (now: ItemChange) => Partial<ItemChange>,
): RoomChanges {
  const aside = changes[held.id]?.aside;
  const now = unsavedOf(changes, held.id) ?? { before: held, item: held, photos: [], aside };
  return { ...changes, [held.id]: { ...now, ...change(now) } };
}

/** An item without an issue has neither note nor photos. */
export const switchIssue = ({ item, photos, aside }: ItemChange): Partial<ItemChange> =>
  item.hasIssue
    ? {
        item: { ...item, hasIssue: false, notes: null, images: null },
        photos: [],
        aside: { notes: item.notes, images: item.images, photos },
      }
    : {
        item: {
          ...item,
          hasIssue: true,
          ...(aside && { notes: aside.notes, images: aside.images }),
        },
        photos: aside?.photos ?? photos,
        aside: undefined,
      };

/**
 * What is left when the server has accepted the room with the changes `sent` and now holds `items`:
 * what was changed since, and photos that are still to follow.
 */
export function afterSave(changes: RoomChanges, sent: RoomChanges, items: RoomItem[]): RoomChanges {
  const left = Object.values(changes).map((change) => {
    const carried = sent[change.item.id]?.item;
    if (!carried) return change;
    const before = items.find(({ id }) => id === carried.id) ?? carried;
    const since = Object.entries(change.item).filter(
      ([field, value]) => value !== carried[field as keyof RoomItem],
    );
    return { ...change, before, item: { ...before, ...Object.fromEntries(since) } };
  });
  return Object.fromEntries(left.filter(isUnsaved).map((change) => [change.item.id, change]));
}

/** The same for photos of an item, which now has these images. */
export function afterPhotos(
  changes: RoomChanges,
  itemId: number,
  sent: Picture[],
  images: string[],
): RoomChanges {
  const { [itemId]: change, ...others } = changes;
  if (!change) return changes;
  const { before, item } = change;
  const added = images.filter((name) => !before.images?.includes(name));
  const left = {
    ...change,
    before: { ...before, images },
    item: { ...item, images: [...(item.images ?? []), ...added] },
    photos: change.photos.filter((photo) => !sent.includes(photo)),
  };
  return isUnsaved(left) ? { ...others, [itemId]: left } : others;
}
