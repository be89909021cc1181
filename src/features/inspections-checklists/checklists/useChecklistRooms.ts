import { useAppDispatch } from '@/core/store';
import type { AssignedChecklist } from '../records';
import type { RoomsRecord } from '../rooms/record';
import { changeChecklist, sendPhotos } from './actions';
import { roomsOf } from './rooms';
import { useOpenChecklist } from './useOpenChecklist';

/** The open checklist, and what the room screens know of it. A save can change its status. */
export function useChecklistRooms(id: number | undefined, status?: AssignedChecklist['status']) {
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
          status: status ?? latest.status,
          rooms: change(roomsOf(latest)),
        })),
      );
      return roomsOf(saved);
    },
    sendPhotos: (...photos) => dispatch(sendPhotos(checklist.id, ...photos)),
  };
  return { checklist, record };
}
