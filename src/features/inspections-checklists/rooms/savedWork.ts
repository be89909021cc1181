import { onSessionEnd, type AsyncAction } from '@/core/store';
import { serverNow } from '@/core/time/useNow';
import type { Id, InspectionRoom } from '../records';
import { isSame, layAllOver } from './layOver';

/** The rooms of one save, before it and as the server has accepted them. */
type Save = { before: InspectionRoom[]; after: InspectionRoom[]; at: number };

/** A save that began before another one was accepted has arrived by then, or never will. */
const LONGEST_WAY = 90_000;
const FIRST_PAUSE = 8000;

const saves = new Map<Id, Save[]>();
const looks = new Map<Id, ReturnType<typeof setTimeout>>();
onSessionEnd(() => {
  saves.clear();
  looks.forEach(clearTimeout);
  looks.clear();
});

/** What this phone has saved in an inspection or a checklist, and a slower save of another may still undo. */
export const savesOf = (id: Id) => saves.get(id) ?? [];

export function rememberSave(id: Id, before: InspectionRoom[], after: InspectionRoom[]) {
  const changed = after.filter((room) => {
    const old = before.find((one) => one.id === room.id);
    return old && !isSame(old, room);
  });
  if (changed.length > 0)
    saves.set(id, [...savesOf(id), { before, after: changed, at: serverNow() }]);
}

/** Forgets what can't be undone any more, as it was still there at this moment; or everything. */
export const forgetSaves = (id: Id, moment = Infinity) => {
  const left = savesOf(id).filter(({ at }) => at + LONGEST_WAY > moment);
  if (left.length > 0) saves.set(id, left);
  else saves.delete(id);
};

/** A room is done with its last item: each may be the work of somebody else. */
const isFull = ({ roomItems }: InspectionRoom) =>
  roomItems.length > 0 && roomItems.every((item) => item.isCheckedByUser);

/**
 * The server takes all rooms at once. Where these are as they were before one of the saves, that was
 * undone: it is laid over them again. What somebody else has entered there since stays. Without
 * anything undone, it gives the rooms themselves.
 */
export function withSaves(rooms: InspectionRoom[], known: Save[]): InspectionRoom[] {
  const whole = known.reduce(
    (now, { before, after }) => layAllOver(now, before, after, false),
    rooms,
  );
  if (whole.every((room, index) => isSame(room, rooms[index]))) return rooms;
  return whole.map((room, index) =>
    !isSame(room, rooms[index]) && isFull(room) ? { ...room, isCheckedByUser: true } : room,
  );
}

/** Looks again, more and more rarely, for as long as the newest save may be undone. */
function watchSaves(id: Id, look: () => Promise<unknown>, pause = FIRST_PAUSE) {
  clearTimeout(looks.get(id));
  const timer = setTimeout(async () => {
    await look().catch(() => {});
    const isNewest = looks.get(id) === timer;
    if (isNewest && savesOf(id).length > 0) watchSaves(id, look, pause * 2);
  }, pause);
  looks.set(id, timer);
}

/** Keeps in mind what was saved, and looks whether it stays. */
export const keepSave =
  (
    id: Id,
    before: InspectionRoom[],
    after: InspectionRoom[],
    look: AsyncAction<unknown>,
  ): AsyncAction =>
  async (dispatch) => {
    rememberSave(id, before, after);
    if (savesOf(id).length > 0) watchSaves(id, () => dispatch(look));
  };
