import { useRef, useState } from 'react';
import { isInDoubt } from '@/core/requests/failures';
import type { InspectionRoom, RoomItem } from '../records';
import {
  afterFailure,
  afterPhotos,
  afterSave,
  afterWarning,
  changeItem,
  findOvertaken,
  hasUnsaved,
  withAccepted,
  withArrived,
  withChanges,
  type ItemChange,
  type RoomChanges,
} from './changes';
import { inTurn } from './inTurn';
import { photosNotSaved } from './photosNotSaved';
import type { RoomsRecord } from './record';

const overtaken = ({ name, notes }: RoomItem) =>
  new Error(
    `Somebody else has changed “${name}” meanwhile${notes ? `: “${notes}”` : ''}. Press again to put yours in the place of it.`,
  );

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
  /** Resolves with the changes that were sent. Those that were `accepted` before go with them again. */
  const saveRoom = async (finish: Finish, accepted: RoomChanges = {}) => {
    let sent: RoomChanges = {};
    const rooms = await record.saveRooms((all) =>
      all.map((latest) => {
        if (latest.id !== roomId) return latest;
        const room = withAccepted(latest, accepted);
        update((now) => withArrived(now, room.roomItems));
        sent = newest.current;
        const item = findOvertaken(room, sent);
        if (item) {
          update((now) => afterWarning(now, item));
          throw overtaken(item);
        }
        return finish(withChanges(room, sent), sent);
      }),
    );
    const saved = rooms.find(({ id }) => id === roomId);
    update((now) => afterSave(now, sent, saved?.roomItems ?? []));
    return sent;
  };
  /** Resolves with the change as it has arrived. */
  const sendPhotos = async (change: ItemChange) => {
    const { item, photos } = change;
    const before = newest.current[item.id]?.before.images ?? [];
    try {
      const images = await record.sendPhotos(roomId, item.id, photos);
      update((now) => afterPhotos(now, item.id, photos, images));
      return { ...change, item: { ...item, images } };
    } catch (failure) {
      const unsent = { photos, before: isInDoubt(failure) ? before : undefined };
      update((now) => afterFailure(now, item.id, unsent));
      throw photosNotSaved(failure);
    }
  };

  /**
   * The room goes first, then its photos. `finish` marks what is done, which is the last thing that is
   * saved: until then a slower save of a colleague may undo the rest, so that goes with it again.
   */
  const save = (finish: Finish) =>
    inTurn(record, async () => {
      const sent = await saveRoom(finish);
      const withPhotos = Object.values(sent).filter(({ photos }) => photos.length > 0);
      const accepted = { ...sent };
      const ends = await Promise.allSettled(
        withPhotos.map(async (one) => {
          accepted[one.item.id] = await sendPhotos(one);
        }),
      );
      const failed = ends.find((end) => end.status === 'rejected');
      if (failed) throw failed.reason;
      if (withPhotos.length > 0) await saveRoom(finish, accepted);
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
