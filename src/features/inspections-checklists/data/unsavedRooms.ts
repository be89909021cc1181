import { forgetDraft, getDraft, keepDraft, useDrafts } from '@/core/forms/drafts';
import { hasUnsaved, type RoomChanges } from './changes';

/** What somebody has entered in a room. It waits there until the server has accepted it. */
export type UnsavedRoom = {
  changes: RoomChanges;
  /** What was sent last, as long as no answer has come. */
  tried: RoomChanges;
};

const NOTHING: UnsavedRoom = { changes: {}, tried: {} };

type Owner = { kind: 'checklist' | 'inspection'; id: number };
export const placeOf = ({ kind, id }: Owner, roomId: number | '') =>
  `${kind} ${id}: room ${roomId}`;

export const getUnsavedRoom = (place: string) => getDraft<UnsavedRoom>(place) ?? NOTHING;
export const useUnsavedRoom = (place: string) => useDrafts(() => getUnsavedRoom(place));

export function changeUnsavedRoom(
  place: string,
  change: (now: UnsavedRoom) => Partial<UnsavedRoom>,
) {
  const now = getUnsavedRoom(place);
  const next = { ...now, ...change(now) };
  const isEmpty = [next.changes, next.tried].every((part) => Object.keys(part).length === 0);
  if (isEmpty) forgetDraft(place);
  else keepDraft(place, next);
}

const isWaiting = (place: string) => hasUnsaved(getUnsavedRoom(place).changes);

export const useHasUnsavedRooms = (record: Owner) =>
  useDrafts((all) =>
    Object.keys(all)
      .filter((place) => place.startsWith(placeOf(record, '')))
      .some(isWaiting),
  );

/** Tells which rooms of a record wait to be saved. */
export function useIsUnsaved(record: Owner) {
  const rooms = useDrafts((all) => all);
  return ({ id }: { id: number }) =>
    hasUnsaved((rooms[placeOf(record, id)]?.value as UnsavedRoom | undefined)?.changes ?? {});
}
