import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { isInDoubt, OFFLINE, textOf } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { hasUnsaved, type RoomChanges } from '../data/changes';
import { placeOf } from '../data/unsavedRooms';
import type { RoomsRecord } from './record';
import { SAVED } from './rooms';
import type { useRoomChanges } from './useRoomChanges';

const WAITS = 'What you have entered stays in its room until it is saved.';

type Room = Pick<ReturnType<typeof useRoomChanges>, 'changes' | 'newest' | 'change' | 'save'>;
type Options = {
  finish: Parameters<Room['save']>[0];
  /** The items that are done with it. */
  done: number[];
};

/**
 * Saves a room, and leads on from there. Somebody in a cellar goes on, too: what is done waits for the next
 * save.
 */
export function useRoomSaving(
  record: RoomsRecord,
  roomId: number,
  { changes, newest, change, save }: Room,
  { finish, done }: Options,
) {
  const navigation = useNavigation();
  /** What there was when only an answer was missing. */
  const [kept, setKept] = useState<RoomChanges>();

  const { submit, isSubmitting } = useSubmit(
    async (onKept?: () => void) => {
      Keyboard.dismiss();
      await save(finish).catch((failure) => {
        const isOffline = textOf(failure) === OFFLINE;
        if (!isOffline && !isInDoubt(failure)) throw failure;
        done.forEach((id) => change(id, () => ({ isDone: true })));
        setKept(newest());
        onKept?.();
        throw new Error(`${isOffline ? OFFLINE : 'No answer came.'} ${WAITS}`);
      });
    },
    { ...SAVED, about: placeOf(record, roomId) },
  );

  const saveAnd = async (next: () => void, { isEnd = false } = {}) => {
    let isKept = false;
    const isSaved = await submit(() => {
      isKept = true;
    });
    // Whoever has gone elsewhere, or written more meanwhile, stays there.
    const canGoOn = isKept ? !isEnd : isSaved && !hasUnsaved(newest());
    if (canGoOn && navigation.isFocused()) next();
  };

  return { submit, saveAnd, isSubmitting, isKept: kept === changes };
}
