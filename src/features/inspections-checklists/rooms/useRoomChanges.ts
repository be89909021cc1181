import { useEffect, useEffectEvent, useState } from 'react';
import { isInDoubt } from '@/core/requests/failures';
import { watchSession } from '@/core/store';
import {
  afterPhotos,
  afterSave,
  afterWarning,
  changeItem,
  findOvertaken,
  hasUnsaved,
  unsavedOf,
  withArrived,
  withChanges,
  withOwn,
  withTry,
  type ItemChange,
  type RoomChanges,
  type Unsent,
} from '../data/changes';
import { layOver } from '../data/layOver';
import {
  changeUnsavedRoom,
  getUnsavedRoom,
  placeOf,
  useUnsavedRoom,
  type UnsavedRoom,
} from '../data/unsavedRooms';
import type { InspectionRoom, RoomItem } from '../records';
import { inTurn } from './inTurn';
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
 * the server has accepted a save that carried it, also when the room is left.
 */
export function useRoomChanges(record: RoomsRecord, roomId: number) {
  const place = placeOf(record, roomId);
  const { changes } = useUnsavedRoom(place);
  const newest = () => getUnsavedRoom(place).changes;
  // What comes late is none of the next person's.
  const [isSameSession] = useState(watchSession);
  const set = (how: (now: UnsavedRoom) => Partial<UnsavedRoom>) =>
    void (isSameSession() && changeUnsavedRoom(place, how));
  const update = (next: (now: RoomChanges, tried: RoomChanges) => RoomChanges) =>
    set(({ changes, tried }) => ({ changes: next(changes, tried) }));

  const leave = useEffectEvent(() => update(unsavedOf));
  useEffect(() => () => leave(), []);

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
      update((mine, tried) => withArrived(withOwn(mine, tried, room.roomItems), room.roomItems));
      const sent = newest();
      const item = findOvertaken(room, sent);
      if (item) {
        update((mine) => afterWarning(mine, item));
        throw overtaken(item);
      }
      set(() => ({ tried: sent }));
      const saved = finish(withChanges(room, sent), sent);
      return latest.map((one) => (one === now ? saved : one));
    });
    const after = findRoom(rooms);
    set((now) => ({ changes: afterSave(now.changes, now.tried, after.roomItems), tried: {} }));
    return { before: findRoom(all), after };
  };

  const sendPhotos = async ({ item, photos }: ItemChange) => {
    const before = newest()[item.id]?.before.images ?? [];
    const keepTry = (unsent: Unsent) => update((now) => withTry(now, item.id, unsent));
    // The app may end before an answer comes.
    keepTry({ photos, before });
    try {
      const images = await record.sendPhotos(roomId, item.id, photos);
      update((now) => afterPhotos(now, item.id, photos, images));
    } catch (failure) {
      if (!isInDoubt(failure)) keepTry({ photos });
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
      const withPhotos = Object.values(newest()).filter(({ photos }) => photos.length > 0);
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
    /** As they are after a wait. */
    newest,
    save,
  };
}
