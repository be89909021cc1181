import type { InspectionRoom } from '../records';

export const imagesOf = (rooms: InspectionRoom[], roomId: number, itemId: number) =>
  rooms.find(({ id }) => id === roomId)?.roomItems.find(({ id }) => id === itemId)?.images ?? [];

/** The rooms with other images at one item. Items are told apart by their room, too. */
export const withItemImages = (
  rooms: InspectionRoom[] | undefined,
  roomId: number,
  itemId: number,
  change: (images: string[]) => string[],
) =>
  rooms?.map((room) => {
    if (room.id !== roomId) return room;
    const roomItems = room.roomItems.map((item) =>
      item.id === itemId ? { ...item, images: change(item.images ?? []) } : item,
    );
    return { ...room, roomItems };
  });
