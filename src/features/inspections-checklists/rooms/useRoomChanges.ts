import { useRef, useState } from 'react';
import { isInDoubt } from '@/core/requests/failures';
import type { InspectionRoom } from '../records';
import {
  afterFailure,
  afterPhotos,
  afterSave,
  changeItem,
  hasUnsaved,
  withArrived,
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
    if (item) update((now) => changeItem(withArrived(now, [item]), item, how));
  };

  type Finish = (room: InspectionRoom, sent: RoomChanges) => InspectionRoom;
  /** Resolves with the changes that were sent. */
  const saveRoom = async (finish: Finish) => {
    let sent: RoomChanges = {};
    const rooms = await record.saveRooms((all) =>
      all.map((room) => {
        if (room.id !== roomId) return room;
        update((now) => withArrived(now, room.roomItems));
        sent = newest.current;
        return finish(withChanges(room, sent), sent);
      }),
    );
    const saved = rooms.find(({ id }) => id === roomId);
    update((now) => afterSave(now, sent, saved?.roomItems ?? []));
    return sent;
  };
  const sendPhotos = async ({ item, photos }: ItemChange) => {
    const before = newest.current[item.id]?.before.images ?? [];
    try {
      const images = await record.sendPhotos(roomId, item.id, photos);
      update((now) => afterPhotos(now, item.id, photos, images));
    } catch (failure) {
      const unsent = { photos, before: isInDoubt(failure) ? before : undefined };
      update((now) => afterFailure(now, item.id, unsent));
      throw photosNotSaved(failure);
    }
  };

  /** The room goes first, then its photos. `finish` marks what this save has done. */
  const save = (finish: Finish) =>
    inTurn(record, async () => {
      const sent = await saveRoom(finish);
      const withPhotos = Object.values(sent).filter(({ photos }) => photos.length > 0);
      const ends = await Promise.allSettled(withPhotos.map(sendPhotos));
      const failed = ends.find((end) => end.status === 'rejected');
      if (failed) throw failed.reason;
      if (withPhotos.some(({ item }) => item.revisionRequested)) {
        await saveRoom(finish);
      }
    });

  const known = held ? withArrived(changes, held.roomItems) : changes;
  return {
    /** The room as it is shown. */
    room: held && withChanges(held, known),
    changes: known,
    isUnsaved: hasUnsaved(known),
    change,
    save,
  };
}
