import type { RoomChanges } from '../data/changes';
import type { InspectionRoom, RoomItem } from '../records';

/** What waits for its photos stays open until they have arrived. */
const isThere = ({ id }: RoomItem, sent: RoomChanges) => !sent[id]?.photos.length;

/** An issue needs a note and a photo. A colleague's may still be on its way, or never have arrived. */
export const isComplete = ({ hasIssue, notes }: RoomItem, photoCount: number) =>
  !hasIssue || (Boolean(notes) && photoCount > 0);

/** A room that is saved as a whole: every item is looked at, and what was sent back and changed is done. */
export const finishRoom = (
  room: InspectionRoom,
  sent: RoomChanges,
  revisionMode: boolean,
): InspectionRoom => ({
  ...room,
  isCheckedByUser:
    room.isCheckedByUser ||
    room.roomItems.every(
      (item) => isThere(item, sent) && isComplete(item, item.images?.length ?? 0),
    ),
  roomItems: room.roomItems.map((item) => ({
    ...item,
    hasIssue: Boolean(item.hasIssue),
    ...(revisionMode && item.id in sent && isThere(item, sent) && { revisionRequested: false }),
  })),
});

/** A room that is saved with one item: that is done, and the room when no other item is open. */
export function finishItem(
  room: InspectionRoom,
  sent: RoomChanges,
  itemId: number | null | undefined,
  revisionMode: boolean,
): InspectionRoom {
  const isDone = (item: RoomItem) =>
    (item.id === itemId || sent[item.id]?.isDone) &&
    isThere(item, sent) &&
    // A colleague may have removed them, or a slower save.
    (!item.requirePhoto || Boolean(item.images?.length));
  return {
    ...room,
    isCheckedByUser: room.roomItems.every((item) => item.isCheckedByUser || isDone(item)),
    roomItems: room.roomItems.map((item) => {
      if (!isDone(item)) return item;
      return {
        ...item,
        ...(revisionMode ? { revisionRequested: false } : { isCheckedByUser: true }),
      };
    }),
  };
}
