import type { Picture } from '@/platform/photos';
import type { InspectionRoom, RoomItem } from '../records';
import { isOvertaken, isSame, layOver, withArrivedFields } from './layOver';

/** Photos that were sent, and not accepted yet. */
export type Unsent = {
  photos: Picture[];
  /** As long as they may have arrived: the images that the item had before. */
  before?: string[];
};

/** What is unsaved in one item. */
export type ItemChange = {
  /** As it was when it was first changed, or last saved. */
  before: RoomItem;
  /** As it is now. Only what differs is sent: a colleague may change the rest meanwhile. */
  item: RoomItem;
  /** New ones. They are sent when their room is saved. */
  photos: Picture[];
  /** The last try with them. */
  unsent?: Unsent;
  /** Somebody has gone on from it without a connection: the next save marks it as done. */
  isDone?: boolean;
  /** What belongs to the issue, for as long as there is none: it may have been switched off by mistake. */
  aside?: Pick<RoomItem, 'notes' | 'images'> & Pick<ItemChange, 'photos'>;
};

/** The unsaved changes of one room, by the ids of its items. */
export type RoomChanges = Record<number, ItemChange>;

const isUnsaved = ({ before, item, photos, isDone = false }: ItemChange) =>
  isDone || photos.length > 0 || !isSame(before, item);
export const hasUnsaved = (changes: RoomChanges) => Object.values(changes).some(isUnsaved);
/** Without what was only touched. */
export const unsavedOf = (changes: RoomChanges): RoomChanges =>
  Object.fromEntries(Object.entries(changes).filter(([, change]) => isUnsaved(change)));

/** What is still to be sent of an item. */
export const photosOf = (changes: RoomChanges, itemId: number) => {
  const { photos = [], unsent }: Partial<ItemChange> = changes[itemId] ?? {};
  return { photos, unsent };
};

export const unsavedIn = (changes: RoomChanges, id: number): ItemChange | undefined =>
  changes[id] && isUnsaved(changes[id]) ? changes[id] : undefined;

/** Whether somebody else has switched off an issue that this person goes on with. */
const isSwitchedOff = (now: RoomItem, { before, item }: ItemChange) =>
  Boolean(before.hasIssue && item.hasIssue) && !now.hasIssue;

/** What belongs to an issue stays together: a warning must not end below "NO ISSUE". */
const layChange = (now: RoomItem, change: ItemChange): RoomItem => {
  const { hasIssue, notes, images } = change.item;
  const laid = layOver(now, change.before, change.item);
  return isSwitchedOff(now, change) ? { ...laid, hasIssue, notes, images } : laid;
};

/** The room with the changes laid over what it holds. */
export const withChanges = (room: InspectionRoom, changes: RoomChanges): InspectionRoom => ({
  ...room,
  roomItems: room.roomItems.map((item) => {
    const change = unsavedIn(changes, item.id);
    return change ? layChange(item, change) : item;
  }),
});

export function changeItem(
  changes: RoomChanges,
  held: RoomItem,
  change: (now: ItemChange) => Partial<ItemChange>,
): RoomChanges {
  const unsaved = unsavedIn(changes, held.id);
  let now = unsaved ?? { before: held, item: held, photos: [], aside: changes[held.id]?.aside };
  // Where others have changed the same meanwhile, the next save tells it.
  if (!isSwitchedOff(held, now)) {
    const before = layOver(held, now.item, now.before);
    now = { ...now, before, item: layOver(held, now.before, now.item) };
  }
  return { ...changes, [held.id]: { ...now, ...change(now) } };
}

/** An item in which somebody else has changed the same as this person, since they began with it. */
export const findOvertaken = (room: InspectionRoom, changes: RoomChanges) =>
  room.roomItems.find((item) => {
    const change = unsavedIn(changes, item.id);
    if (!change) return false;
    return isSwitchedOff(item, change) || isOvertaken(item, change.before, change.item);
  });

/** Once that is told, the changes are those of what the item is by now. */
export function afterWarning(changes: RoomChanges, item: RoomItem): RoomChanges {
  const change = changes[item.id];
  return { ...changes, [item.id]: { ...change, before: item, item: layChange(item, change) } };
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
    const item = layOver(before, carried, change.item);
    // What waits for its photos is done with the save that follows them.
    const isDone = change.isDone && change.photos.length > 0;
    return { ...change, before, item, unsent: undefined, isDone };
  });
  return unsavedOf(Object.fromEntries(left.map((change) => [change.item.id, change])));
}

/**
 * The same for photos of an item, which now has these images. The next save carries their names, and
 * marks the item as done with them.
 */
export function afterPhotos(
  changes: RoomChanges,
  itemId: number,
  sent: Picture[],
  images: string[],
): RoomChanges {
  const change = changes[itemId];
  if (!change) return changes;
  const { before, item } = change;
  const left = {
    ...change,
    item: layOver(item, before, { ...before, images }),
    // By their names: the device may have kept them meanwhile.
    photos: change.photos.filter((photo) => !sent.some(({ name }) => name === photo.name)),
    unsent: undefined,
  };
  return { ...changes, [itemId]: left };
}

/** The photos of an item stay unsaved until they are accepted. */
export const withTry = (changes: RoomChanges, itemId: number, unsent: Unsent): RoomChanges =>
  itemId in changes ? { ...changes, [itemId]: { ...changes[itemId], unsent } } : changes;

/** What was sent without an answer, and is in the items now, is nobody else's change. */
export const withOwn = (changes: RoomChanges, sent: RoomChanges, items: RoomItem[]): RoomChanges =>
  items.reduce((now, item) => {
    const [change, lost] = [now[item.id], sent[item.id]];
    if (!change || !lost) return now;
    const before = withArrivedFields(change.before, lost.item, item);
    return { ...now, [item.id]: { ...change, before } };
  }, changes);

/**
 * Photos whose answer got lost have arrived after all where these items have as many new images. They
 * aren't sent twice then, and nobody else's are touched.
 */
export const withArrived = (changes: RoomChanges, items: RoomItem[]): RoomChanges =>
  items.reduce((now, { id, images }) => {
    const { photos = [], before }: Partial<Unsent> = now[id]?.unsent ?? {};
    const news = (images ?? []).filter((name) => before && !before.includes(name));
    return before && news.length >= photos.length
      ? afterPhotos(now, id, photos, images ?? [])
      : now;
  }, changes);
