import { useAppDispatch } from '@/core/store';
import type { AssignedChecklist } from '../records';
import type { RoomsRecord } from '../rooms/record';
import { roomsOf } from './rooms';
import { isStartable } from './status';
import { useOpenChecklist } from './useOpenChecklist';
import { changeChecklist, sendPhotos } from './work';

const SIGNED = 'This is signed already, and can no longer be changed.';

/** What was sent back stays so until it is signed again. */
const started = ({ status }: AssignedChecklist) =>
  status === 'Revision Requested' ? status : 'Started';

/** The open checklist, and what the room screens know of it. A save may start it. */
export function useChecklistRooms(id: number | undefined, { starts = false } = {}) {
  const dispatch = useAppDispatch();
  const checklist = useOpenChecklist(id);
  if (!checklist) return {};
  const record: RoomsRecord = {
    kind: 'checklist',
    id: checklist.id,
    rooms: roomsOf(checklist),
    saveRooms: async (change) => {
      const saved = await dispatch(
        changeChecklist(checklist.id, (latest) => {
          if (!isStartable(latest.status)) throw new Error(SIGNED);
          return {
            ...latest,
            status: starts ? started(latest) : latest.status,
            rooms: change(roomsOf(latest)),
          };
        }),
      );
      return roomsOf(saved);
    },
    sendPhotos: (...photos) => dispatch(sendPhotos(checklist.id, ...photos)),
  };
  return { checklist, record };
}
