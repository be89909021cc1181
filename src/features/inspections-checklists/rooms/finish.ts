import type { InspectionRoom } from '../records';
import type { RoomChanges } from './changes';

/** What was sent back with a wish for photos stays open until they have arrived. */
const isRedone = (changes: RoomChanges, itemId: number) => !changes[itemId]?.photos.length;

/** A room that is saved as a whole: every item is looked at, and what was changed of `redone` is done. */
export const finishRoom = (room: InspectionRoom, redone: RoomChanges): InspectionRoom => ({
  ...room,
  isCheckedByUser: true,
  roomItems: room.roomItems.map((item) => ({
    ...item,
    hasIssue: Boolean(item.hasIssue),
    ...(item.id in redone && isRedone(redone, item.id) && { revisionRequested: false }),
  })),
});

/** A room that is saved with one item: that is done, and the room when no other item is open. */
export const finishItem = (
  room: InspectionRoom,
  sent: RoomChanges,
  itemId: number | null | undefined,
  revisionMode: boolean,
): InspectionRoom => ({
  ...room,
  isCheckedByUser: room.roomItems.every((item) => item.id === itemId || item.isCheckedByUser),
  roomItems: room.roomItems.map((item) => {
    if (item.id !== itemId) return item;
    if (!revisionMode) return { ...item, isCheckedByUser: true };
    return isRedone(sent, item.id) ? { ...item, revisionRequested: false } : item;
  }),
});
