import { useAppDispatch, useAppSelector } from '@/core/store';
import type { RoomsRecord } from '../rooms/record';
import { selectCurrentlyInCheck } from '../state/inspections';
import { getUpdateRoomsInspection, uploadImages } from './actions';
import { getInspection } from './api';

/** The open inspection as the room screens and the camera know it. */
export function useInspectionRooms(): RoomsRecord | null {
  const dispatch = useAppDispatch();
  const inspection = useAppSelector(selectCurrentlyInCheck);
  if (!inspection) return null;
  const { id, rooms = [] } = inspection;
  return {
    kind: 'inspection',
    id,
    rooms,
    saveRooms: async (change) => {
      // A colleague may have filled out other rooms meanwhile.
      const { data: latest } = await getInspection(id);
      const sent = { ...latest, rooms: change(latest.rooms) };
      return (await dispatch(getUpdateRoomsInspection(sent))).rooms ?? [];
    },
    sendPhotos: (roomId, itemId, photos) => dispatch(uploadImages(id, roomId, itemId, photos)),
  };
}
