import { useAppDispatch } from '@/core/store';
import type { AssignedChecklist } from '../records';
import type { RoomsRecord } from '../rooms/record';
import { roomsOf } from './rooms';
import { isStartable } from './status';
import { useOpenChecklist } from './useOpenChecklist';
import { changeChecklist, sendPhotos } from './work';

/** What was signed meanwhile stays signed, and what was sent back stays so until it is signed again. */
const started = ({ status }: AssignedChecklist) =>
  isStartable(status) && status !== 'Revision Requested' ? 'Started' : status;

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
        changeChecklist(checklist.id, (latest) => ({
          ...latest,
          status: starts ? started(latest) : latest.status,
          rooms: change(roomsOf(latest)),
        })),
      );
      return roomsOf(saved);
    },
    sendPhotos: (...photos) => dispatch(sendPhotos(checklist.id, ...photos)),
  };
  return { checklist, record };
}
