import type { InspectionRoom } from '../records';

type Checked = { isCheckedByUser: boolean };
const isUndone = (now: Checked, known?: Checked) =>
  Boolean(known?.isCheckedByUser) && !now.isCheckedByUser;

/**
 * The server takes all rooms at once, so a save that was long on its way takes back what others have
 * done meanwhile. Nobody can do that on purpose: what was done before and is open now was undone in
 * this way. This gives such rooms as they were known, with what is done in them now.
 */
export const findUndone = (rooms: InspectionRoom[], known: InspectionRoom[]) =>
  rooms.flatMap((room) => {
    const before = known.find(({ id }) => id === room.id);
    const isWhole = isUndone(room, before);
    const roomItems = room.roomItems.map((item) => {
      const old = before?.roomItems.find(({ id }) => id === item.id);
      return old && (isUndone(item, old) || (isWhole && !item.isCheckedByUser)) ? old : item;
    });
    if (!isWhole && roomItems.every((item, index) => item === room.roomItems[index])) return [];
    const isCheckedByUser = isWhole || roomItems.every((item) => item.isCheckedByUser);
    return [{ ...room, roomItems, isCheckedByUser }];
  });
