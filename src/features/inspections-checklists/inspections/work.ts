import type { AsyncAction } from '@/core/store';
import { createFormDataFromArray, createFormDataWithImageArrays } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';
import type { Id, InspectionRoom, InternalInspection, WholeInspection } from '../records';
import { selectCurrentlyInCheck } from '../state/inspections';
import { imagesOf } from '../state/roomImages';
import {
  getCompleteInspection,
  getStartInspection,
  getUpdateInspection,
  uploadImages,
} from './actions';
import { uploadImagesForSummary } from './api';
import { inspectionTurn, readNewest, sendRooms, unlessSeen } from './newest';

/** Sends the rooms as `change` makes them of the newest ones. Belongs into the inspection's turn. */
export const saveRooms =
  (
    id: number,
    change: (rooms: InspectionRoom[]) => InspectionRoom[],
  ): AsyncAction<InspectionRoom[]> =>
  async (dispatch) => {
    const latest = await dispatch(readNewest(id));
    return (await dispatch(sendRooms(latest, change(latest.rooms)))).rooms;
  };

/** Resolves with all images that the item has then. Belongs into the inspection's turn. */
export const sendPhotos =
  (id: number, roomId: number, itemId: number, photos: Picture[]): AsyncAction<string[]> =>
  async (dispatch, getState) => {
    const held = selectCurrentlyInCheck(getState());
    const rooms = (held?.id === id && held.rooms) || [];
    const known = imagesOf(rooms, roomId, itemId).length;

    const form = createFormDataFromArray({ images: photos });
    return dispatch(uploadImages(id, roomId, itemId, form)).catch(async (failure) => {
      const hasArrived = (now: WholeInspection) =>
        imagesOf(now.rooms, roomId, itemId).length >= known + photos.length;
      const now = await unlessSeen(dispatch, id, hasArrived)(failure);
      return imagesOf(now.rooms, roomId, itemId);
    });
  };

/** When it is done, and by whom. */
export type Plan = { date: InternalInspection['date']; assigneeIds: Id[] };
export const planOf = ({ date, assignees = [] }: InternalInspection): Plan => ({
  date,
  assigneeIds: assignees.map(({ id }) => id),
});

const isSamePlan = (one: Plan, other: Plan) =>
  one.date === other.date &&
  String([...one.assigneeIds].sort()) === String([...other.assigneeIds].sort());

export const changePlan =
  (id: number, plan: Plan): AsyncAction =>
  (dispatch) =>
    dispatch(
      inspectionTurn(id, async (latest) => {
        await dispatch(getUpdateInspection({ ...latest, ...plan })).catch(
          unlessSeen(dispatch, id, (now) => isSamePlan(planOf(now), plan)),
        );
      }),
    );

/** A colleague may have started it, or an earlier try that seemed to fail. */
export const startIfNew =
  (id: number): AsyncAction =>
  (dispatch) =>
    dispatch(
      inspectionTurn(id, async (latest) => {
        if (latest.status !== 'created') return;
        await dispatch(getStartInspection(id)).catch(
          unlessSeen(dispatch, id, ({ status }) => status !== 'created'),
        );
      }),
    );

/** Where an earlier try may have arrived, a completed inspection is the end. */
export const finishInspection =
  (
    id: number,
    { note, photos }: { note: string; photos: Picture[] },
    mayBeDone: boolean,
  ): AsyncAction =>
  (dispatch) =>
    dispatch(
      inspectionTurn(id, async ({ status }) => {
        if (mayBeDone && status === 'completed') return;
        const form = createFormDataWithImageArrays({ type: 'inspection-photo', image: photos });
        const names = photos.length > 0 ? (await uploadImagesForSummary(form)).data : [];
        await dispatch(getCompleteInspection(id, { note, photos: names })).catch(
          unlessSeen(dispatch, id, (now) => now.status === 'completed'),
        );
      }),
    );
