import { useOnForeground } from '@/core/requests/useOnForeground';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { RoomsRecord } from '../rooms/record';
import { selectCurrentlyInCheck } from '../state/inspections';
import { getUpdateInspectionLocally } from './newest';
import { saveRooms, sendPhotos } from './work';

/**
 * The open inspection as the room screens and the camera know it. It is read when a room opens and
 * when somebody comes back to the app, unless it `isLoaded`; each save brings the newest one by itself.
 */
export function useInspectionRooms({ isLoaded = false } = {}): RoomsRecord | null {
  const dispatch = useAppDispatch();
  const inspection = useAppSelector(selectCurrentlyInCheck);
  const load = async () => {
    if (inspection) await dispatch(getUpdateInspectionLocally(inspection.id));
  };
  const { reload } = useRequest(load, isLoaded || !inspection ? null : inspection.id);
  useOnForeground(() => !isLoaded && reload());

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
