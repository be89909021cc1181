import { useAppDispatch } from '@/core/store';
import type { RoomsRecord } from '../rooms/record';
import { useOpenInspection } from './useOpenInspection';
import { saveRooms, sendPhotos } from './work';

/** The open inspection as the room screens and the camera know it. */
export function useInspectionRooms(): RoomsRecord | null {
  const dispatch = useAppDispatch();
  const inspection = useOpenInspection();
  if (!inspection) return null;
  const { id, rooms = [] } = inspection;
  return {
    kind: 'inspection',
    id,
    rooms,
    saveRooms: (change) => dispatch(saveRooms(id, change)),
    sendPhotos: (...photos) => dispatch(sendPhotos(id, ...photos)),
  };
}
