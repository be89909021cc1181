import { RequestFailure } from '@/core/requests/failures';
import { newestLoad } from '@/core/requests/newestLoad';
import type { AsyncAction } from '@/core/store';
import { createFormDataWithImageArrays } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';
import type { InternalInspection } from '../records';
import { inTurn } from '../rooms/inTurn';
import { INSPECTIONS_ACTION_TYPES as TYPES, selectCurrentlyInCheck } from '../state/inspections';
import * as api from './api';

export { setCurrentlyInCheck } from '../state/inspections';

const loadUpcoming = newestLoad();
const loadCompleted = newestLoad();
const loadOpened = newestLoad();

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

/**
 * Opens an inspection, or shows what has become of the open one. The newest that is asked for counts.
 */
export const getUpdateInspectionLocally =
  (id: number): AsyncAction =>
  async (dispatch, getState) => {
    const held = () => selectCurrentlyInCheck(getState());
    const read = async () => {
      const before = held();
      const answer = await api.getInspection(id);
      // What was saved meanwhile may be missing in it.
      return held() === before ? answer : api.getInspection(id);
    };
    await loadOpened({
      request: read,
      onAnswer: ({ data }) => dispatch({ type: TYPES.UPDATE_INSPECTION_LOCALLY, data }),
      question: String(id),
    });
  };

/* Single calls, for the turns at the end. */

export const getUpdateInspection =
  (inspection: InternalInspection): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.getUpdateInspection(inspection);
    dispatch({ type: TYPES.UPDATE_INSPECTION, data });
  };

export const getUpdateRoomsInspection =
  ({ id, rooms = [] }: InternalInspection): AsyncAction<InternalInspection> =>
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

/**
 * Several people work on one inspection. Whoever changes it waits for what they have sent before, gets
 * it as it is now, and sends that with their own change alone.
 */
const inspectionTurn = <Result>(
  id: number,
  send: (latest: InternalInspection) => Promise<Result>,
) => inTurn({ kind: 'inspection', id }, async () => send((await api.getInspection(id)).data));

type Change = Partial<Pick<InternalInspection, 'date' | 'assigneeIds'>>;

export const changeInspection =
  (id: number, change: Change): AsyncAction =>
  (dispatch) =>
    inspectionTurn(id, (latest) => {
      const assigneeIds = latest.assignees?.map((person) => person.id) ?? [];
      return dispatch(getUpdateInspection({ ...latest, assigneeIds, ...change }));
    });

/** A colleague may have started it, or an earlier try that seemed to fail. */
export const startIfNew =
  (id: number): AsyncAction =>
  (dispatch) =>
    inspectionTurn(id, async (latest) => {
      if (latest.status === 'created') await dispatch(getStartInspection(id));
      else dispatch({ type: TYPES.UPDATE_INSPECTION, data: latest });
    });

/** Inspections whose completion may have worked although it seemed to fail. */
const maybeCompleted = new Set<number>();
const isRefused = (failure: unknown) =>
  failure instanceof RequestFailure && ['refused', 'unsent'].includes(failure.outcome);

export const finishInspection =
  (id: number, { note, photos }: { note: string; photos: Picture[] }): AsyncAction =>
  (dispatch) =>
    inspectionTurn(id, async ({ status }) => {
      if (status === 'completed' && maybeCompleted.has(id)) return;
      const form = createFormDataWithImageArrays({ type: 'inspection-photo', image: photos });
      const names = photos.length > 0 ? (await api.uploadImagesForSummary(form)).data : [];
      try {
        await dispatch(getCompleteInspection(id, { note, photos: names }));
      } catch (failure) {
        if (!isRefused(failure)) maybeCompleted.add(id);
        throw failure;
      }
    });
