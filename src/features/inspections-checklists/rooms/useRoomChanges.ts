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
  withArrived,
  withChanges,
  withOwn,
  type ItemChange,
  type RoomChanges,
} from './changes';
import { inTurn } from './inTurn';
import { layOver } from './layOver';
import { photosNotSaved } from './photosNotSaved';
import type { RoomsRecord } from './record';

const overtaken = ({ name, notes, hasIssue }: RoomItem) => {
  const news = notes || (hasIssue === false && 'NO ISSUE');
  return new Error(
    `Somebody else has changed “${name}” meanwhile${news ? `: “${news}”` : ''}. Press again to put yours in the place of it.`,
  );
};

/**
 * One room as somebody changes it. What is unsaved lies over what the store holds, and stays until
 * the server has accepted a save that carried it.
 */
export function useRoomChanges(record: RoomsRecord, roomId: number) {
  const [changes, setChanges] = useState<RoomChanges>({});
  const newest = useRef<RoomChanges>({});
  /** What was sent last, as long as no answer has come. */
  const tried = useRef<RoomChanges>({});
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
  /** The room as it was, and as the server has accepted it. */
  type Saved = { before: InspectionRoom; after: InspectionRoom };
  const findRoom = (rooms: InspectionRoom[]) => {
    const room = rooms.find(({ id }) => id === roomId);
    if (!room) throw new Error('This room is no longer there.');
    return room;
  };

  /** What an `earlier` save has changed goes again, where somebody's slower save has undone it. */
  const saveRoom = async (finish: Finish, earlier?: Saved): Promise<Saved> => {
    let all: InspectionRoom[] = [];
    const rooms = await record.saveRooms((latest) => {
      all = latest;
      const now = findRoom(latest);
      const room = earlier ? layOver(earlier.after, earlier.before, now) : now;
      update((mine) => withArrived(withOwn(mine, tried.current, room.roomItems), room.roomItems));
      const item = findOvertaken(room, newest.current);
      if (item) {
        update((mine) => afterWarning(mine, item));
        throw overtaken(item);
      }
      tried.current = newest.current;
      const saved = finish(withChanges(room, newest.current), newest.current);
      return latest.map((one) => (one === now ? saved : one));
    });
    const after = findRoom(rooms);
    update((mine) => afterSave(mine, tried.current, after.roomItems));
    tried.current = {};
    return { before: findRoom(all), after };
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

  /**
   * What is written goes first, as photos may take long. `finish` marks what is done: what waits for its
   * photos only is when they have arrived.
   */
  const save = (finish: Finish) =>
    inTurn(record, async () => {
      const saved = await saveRoom(finish);
      const withPhotos = Object.values(newest.current).filter(({ photos }) => photos.length > 0);
      if (withPhotos.length === 0) return;
      const ends = await Promise.allSettled(withPhotos.map(sendPhotos));
      const failed = ends.find((end) => end.status === 'rejected');
      if (failed) throw failed.reason;
      await saveRoom(finish, saved);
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
