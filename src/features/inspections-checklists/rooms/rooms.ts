import type { InspectionRoom, RoomItem } from '../records';

export const MAX_PHOTOS = 3;
/** Letters of a note. */
export const MAX_NOTE = 100;
/** Photos are scaled to fit into a square of this size. */
export const PHOTO_SIZE = 600;

/** With `revisionMode` an item or a room is open when the property management has sent it back. */
export const isOpenItem = (
  { isCheckedByUser, revisionRequested }: RoomItem,
  revisionMode = false,
) => (revisionMode ? Boolean(revisionRequested) : !isCheckedByUser);
export const isOpenRoom = ({ isCheckedByUser, roomItems }: InspectionRoom, revisionMode = false) =>
  revisionMode ? roomItems.some((item) => isOpenItem(item, true)) : !isCheckedByUser;

type Walk = { rooms: InspectionRoom[]; isGuided?: boolean; revisionMode?: boolean };

/** How much is done, in per cent. Where there is nothing to do, everything is done. */
export function progressOf({ rooms, isGuided, revisionMode }: Walk) {
  const open = isGuided
    ? rooms.flatMap(({ roomItems }) => roomItems).map((item) => isOpenItem(item, revisionMode))
    : rooms.map((room) => isOpenRoom(room, revisionMode));
  const done = open.filter((isOpen) => !isOpen).length;
  return open.length === 0 ? 100 : Math.round((done * 100) / open.length);
}

/** After the last room comes the first one; a room that isn't among them is followed by that, too. */
export const roomAfter = (rooms: InspectionRoom[], roomId: number): InspectionRoom | undefined =>
  rooms[(rooms.findIndex(({ id }) => id === roomId) + 1) % rooms.length];
export const roomBefore = (rooms: InspectionRoom[], roomId: number) =>
  rooms.at(
    Math.max(
      0,
      rooms.findIndex(({ id }) => id === roomId),
    ) - 1,
  );

/** A photo that is required is taken before anything else, as long as there is a place for it. */
export const beginsWithCamera = ({ requirePhoto, images }: RoomItem) =>
  Boolean(requirePhoto) && (images?.length ?? 0) < MAX_PHOTOS;

/** For whoever has left while it was being sent. */
export const SAVED = { done: 'The room is saved.' };

/** Asked before an item that was sent back is saved. */
export const CANNOT_CHANGE_LATER =
  "Please make sure the provided information is correct. You won't be able to change it after saving.";
