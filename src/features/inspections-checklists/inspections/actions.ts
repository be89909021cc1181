import { newestLoad } from '@/core/requests/newestLoad';
import type { AsyncAction } from '@/core/store';
import type { InternalInspection, WholeInspection } from '../records';
import { INSPECTIONS_ACTION_TYPES as TYPES } from '../state/inspections';
import * as api from './api';

export { setCurrentlyInCheck } from '../state/inspections';

const loadUpcoming = newestLoad();
const loadCompleted = newestLoad();

export const getUpcomingInspections =
  (buildingIds: number[]): AsyncAction =>
  async (dispatch) => {
    await loadUpcoming({
      request: () => api.getUpcomingInspections(buildingIds),
      onAnswer: ({ data: { data } }) => dispatch({ type: TYPES.SET_UPCOMING_INSPECTIONS, data }),
    });
  };

export const getCompletedInspections =
  (buildingIds: number[]): AsyncAction =>
  async (dispatch) => {
    await loadCompleted({
      request: () => api.getCompletedInspections(buildingIds),
      onAnswer: ({ data: { data } }) => dispatch({ type: TYPES.SET_COMPLETED_INSPECTIONS, data }),
    });
  };

/* Single calls, for the turns in `work.ts`. */

export const getUpdateInspection =
  (inspection: InternalInspection): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.getUpdateInspection(inspection);
    dispatch({ type: TYPES.UPDATE_INSPECTION, data });
  };

export const getUpdateRoomsInspection =
  ({ id, rooms = [] }: InternalInspection): AsyncAction<WholeInspection> =>
  async (dispatch) => {
    const { data } = await api.getUpdateRoomsInspection(id, rooms);
    dispatch({ type: TYPES.UPDATE_INSPECTION, data });
    return data;
  };

export const uploadImages =
  (
    inspectionId: number,
    inspectionRoomId: number,
    inspectionRoomItemId: number,
    form: FormData,
  ): AsyncAction<string[]> =>
  async (dispatch) => {
    const ids = [inspectionId, inspectionRoomId, inspectionRoomItemId] as const;
    const { data } = await api.uploadInspectionRoomItemImages(...ids, form);
    dispatch({
      type: TYPES.UPDATE_INSPECTION_ROOM_ITEM_IMAGES,
      inspectionId,
      inspectionRoomId,
      inspectionRoomItemId,
      data,
    });
    return data;
  };

export const getStartInspection =
  (id: number): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.startInspection(id);
    dispatch({ type: TYPES.UPDATE_START_INSPECTION, data: { ...data, id } });
  };

export const getCompleteInspection =
  (id: number, summary: api.InspectionSummary): AsyncAction =>
  async () => {
    await api.completeSummary(id, summary);
  };
