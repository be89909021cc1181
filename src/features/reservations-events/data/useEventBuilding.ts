import { selectNameOfBuilding } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import type { EventRecord } from '../records';

/** Trainers get it with the event. */
export const useEventBuilding = ({ buildingId }: EventRecord) =>
  useAppSelector((state) =>
    typeof buildingId === 'object' ? buildingId?.name : selectNameOfBuilding(state, buildingId),
  );
