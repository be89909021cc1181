import { addSlice, useAppSelector, type RootState } from '@/core/store';
import { hasUnsaved, type RoomChanges } from '../data/changes';

/** What somebody has entered in a room. It waits here until the server has accepted it. */
export type UnsavedRoom = {
  changes: RoomChanges;
  /** What was sent last, as long as no answer has come. */
  tried: RoomChanges;
};

/** By the room's place. The device keeps them: a phone may end the app before there is a connection. */
type UnsavedRoomsState = Record<string, UnsavedRoom>;

const NOTHING: UnsavedRoom = { changes: {}, tried: {} };
const CHANGE_UNSAVED_ROOM = 'CHANGE_UNSAVED_ROOM';

type Change = (now: UnsavedRoom) => Partial<UnsavedRoom>;

type Owner = { kind: 'checklist' | 'inspection'; id: number };
const placesOf = ({ kind, id }: Owner) => `${kind} ${id} `;
export const placeOf = (record: Owner, roomId: number) => placesOf(record) + roomId;

export const changeUnsavedRoom = (place: string, change: Change) => ({
  type: CHANGE_UNSAVED_ROOM,
  place,
  change,
});

function unsavedRoomsReducer(
  state: UnsavedRoomsState = {},
  action: ReturnType<typeof changeUnsavedRoom>,
): UnsavedRoomsState {
  if (action.type !== CHANGE_UNSAVED_ROOM) return state;
  const { [action.place]: now = NOTHING, ...others } = state;
  const next = { ...now, ...action.change(now) };
  const isEmpty = [next.changes, next.tried].every((part) => Object.keys(part).length === 0);
  return isEmpty ? others : { ...others, [action.place]: next };
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    unsavedRooms: UnsavedRoomsState;
  }
}
addSlice('unsavedRooms', unsavedRoomsReducer);

export const selectUnsavedRoom = (state: RootState, place: string) =>
  state.unsavedRooms[place] ?? NOTHING;

/** In all records, unless it is asked for one. */
export const selectHasUnsavedRooms = ({ unsavedRooms }: RootState, record?: Owner) =>
  Object.entries(unsavedRooms).some(
    ([place, { changes }]) =>
      place.startsWith(record ? placesOf(record) : '') && hasUnsaved(changes),
  );

/** Tells which rooms of a record wait to be saved. */
export function useIsUnsaved(record: Owner) {
  const rooms = useAppSelector(({ unsavedRooms }) => unsavedRooms);
  return ({ id }: { id: number }) => hasUnsaved(rooms[placeOf(record, id)]?.changes ?? {});
}
