import { useRef, useState } from 'react';
import { createFormDataFromArray } from '@/core/utils/formData';
import type { InspectionRoom } from '../records';
import {
  afterPhotos,
  afterSave,
  changeItem,
  hasUnsaved,
  withChanges,
  type ItemChange,
  type RoomChanges,
} from './changes';
import { inTurn } from './inTurn';
import { photosNotSaved } from './photosNotSaved';
import type { RoomsRecord } from './record';

/**
 * One room as somebody changes it. What is unsaved lies over what the store holds, and stays until
 * the server has accepted a save that carried it.
 */
export function useRoomChanges(record: RoomsRecord, roomId: number) {
  const [changes, setChanges] = useState<RoomChanges>({});
  const newest = useRef<RoomChanges>({});
  const update = (next: (now: RoomChanges) => RoomChanges) => {
    newest.current = next(newest.current);
    setChanges(newest.current);
  };

  const held = record.rooms.find(({ id }) => id === roomId);
  const change = (itemId: number, how: (now: ItemChange) => Partial<ItemChange>) => {
    const item = held?.roomItems.find(({ id }) => id === itemId);
    if (item) update((now) => changeItem(now, item, how));
  };

  /** The room goes first, then its photos. `finish` marks what this save has done. */
  const save = (finish: (room: InspectionRoom, sent: RoomChanges) => InspectionRoom) =>
    inTurn(record, async () => {
      const sent = newest.current;
      const rooms = await record.saveRooms((all) =>
        all.map((room) => (room.id === roomId ? finish(withChanges(room, sent), sent) : room)),
      );
      const saved = rooms.find(({ id }) => id === roomId);
      update((now) => afterSave(now, sent, saved?.roomItems ?? []));

      const uploads = Object.values(sent).map(async ({ item, photos }) => {
        if (photos.length === 0) return;
        const form = createFormDataFromArray({ images: photos });
        const images = await record.sendPhotos(roomId, item.id, form);
        update((now) => afterPhotos(now, item.id, photos, images));
      });
      const failed = (await Promise.allSettled(uploads)).find(
        ({ status }) => status === 'rejected',
      );
      if (failed) throw photosNotSaved((failed as PromiseRejectedResult).reason);
    });

  return {
    /** The room as it is shown, and as the server knows it. */
    room: held && withChanges(held, changes),
    held,
    changes,
    isUnsaved: hasUnsaved(changes),
    change,
    save,
  };
}
