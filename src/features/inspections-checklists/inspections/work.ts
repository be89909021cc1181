import { newestLoad } from '@/core/requests/newestLoad';
import type { AppDispatch, AsyncAction } from '@/core/store';
import { createFormDataFromArray, createFormDataWithImageArrays } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';
import type { Id, InspectionRoom, InternalInspection, WholeInspection } from '../records';
import { inTurn } from '../rooms/inTurn';
import { holdsAll } from '../rooms/layOver';
import { unlessFound } from '../rooms/unlessFound';
import { INSPECTIONS_ACTION_TYPES as TYPES, selectCurrentlyInCheck } from '../state/inspections';
import { imagesOf, withItemImages } from '../state/roomImages';
import {
  getCompleteInspection,
  getStartInspection,
  getUpdateInspection,
  getUpdateRoomsInspection,
  uploadImages,
} from './actions';
import * as api from './api';
import { forgetSaves, rememberSave, savesOf, watchSaves, withSaves } from './savedWork';

/* Several people work on one inspection, each with a connection of their own. */

/** After a lost answer the newest record tells whether it was done, and takes that answer's place. */
const unlessSeen = (dispatch: AppDispatch, id: number, isDone: (now: WholeInspection) => boolean) =>
  unlessFound(async () => {
    const { data } = await api.getInspection(id);
    if (!isDone(data)) return null;
    dispatch({ type: TYPES.UPDATE_INSPECTION, data });
    return data;
  });

/** Sends rooms that were changed in the newest record. */
const sendRooms =
  (latest: WholeInspection, rooms: InspectionRoom[]): AsyncAction<WholeInspection> =>
  async (dispatch) => {
    const { id } = latest;
    const isSaved = (now: WholeInspection) => holdsAll(now.rooms, latest.rooms, rooms);
    return dispatch(getUpdateRoomsInspection({ ...latest, rooms })).catch(
      unlessSeen(dispatch, id, isSaved),
    );
  };

/** The inspection as it is now, with what a slower save of a colleague has undone of this phone's work. */
const readNewest =
  (id: number): AsyncAction<WholeInspection> =>
  async (dispatch) => {
    const asked = Date.now();
    const { data: latest } = await api.getInspection(id);
    const rooms = withSaves(latest.rooms, savesOf(id));
    if (rooms === latest.rooms || latest.status === 'completed') {
      forgetSaves(id, asked);
      return latest;
    }
    const mended = await dispatch(sendRooms(latest, rooms));
    // Once only: whoever changes it back after that means it.
    forgetSaves(id);
    return mended;
  };

/** Whoever changes it waits for what they have sent before, and sends the newest with their change alone. */
const inspectionTurn =
  <Result>(id: number, send: (latest: WholeInspection) => Promise<Result>): AsyncAction<Result> =>
  (dispatch) =>
    inTurn({ kind: 'inspection', id }, async () => send(await dispatch(readNewest(id))));

/** Sends the rooms as `change` makes them of the newest ones. Belongs into the inspection's turn. */
export const saveRooms =
  (
    id: number,
    change: (rooms: InspectionRoom[]) => InspectionRoom[],
  ): AsyncAction<InspectionRoom[]> =>
  async (dispatch) => {
    const latest = await dispatch(readNewest(id));
    const rooms = change(latest.rooms);
    const saved = await dispatch(sendRooms(latest, rooms));
    rememberSave(id, latest.rooms, rooms);
    watchSaves(id, () => dispatch(readInspection(id)));
    return saved.rooms;
  };

/** Resolves with all images that the item has then. Belongs into the inspection's turn. */
export const sendPhotos =
  (id: number, roomId: number, itemId: number, photos: Picture[]): AsyncAction<string[]> =>
  async (dispatch, getState) => {
    const held = selectCurrentlyInCheck(getState());
    const rooms = (held?.id === id && held.rooms) || [];
    const known = imagesOf(rooms, roomId, itemId).length;

    const form = createFormDataFromArray({ images: photos });
    const images = await dispatch(uploadImages(id, roomId, itemId, form)).catch(async (failure) => {
      const hasArrived = (now: WholeInspection) =>
        imagesOf(now.rooms, roomId, itemId).length >= known + photos.length;
      const now = await unlessSeen(dispatch, id, hasArrived)(failure);
      return imagesOf(now.rooms, roomId, itemId);
    });
    rememberSave(id, rooms, withItemImages(rooms, roomId, itemId, () => images) ?? []);
    watchSaves(id, () => dispatch(readInspection(id)));
    return images;
  };

const idsOf = ({ assignees = [] }: InternalInspection) => assignees.map((person) => person.id);
const isSameTeam = (ids: Id[], others: Id[]) =>
  String([...ids].sort()) === String([...others].sort());

type Change = Partial<Pick<InternalInspection, 'date' | 'assigneeIds'>>;

export const changeInspection =
  (id: number, change: Change): AsyncAction =>
  (dispatch) =>
    dispatch(
      inspectionTurn(id, async (latest) => {
        const wanted = { date: latest.date, assigneeIds: idsOf(latest), ...change };
        const isChanged = (now: WholeInspection) =>
          now.date === wanted.date && isSameTeam(idsOf(now), wanted.assigneeIds);
        await dispatch(getUpdateInspection({ ...latest, ...wanted })).catch(
          unlessSeen(dispatch, id, isChanged),
        );
      }),
    );

/** A colleague may have started it, or an earlier try that seemed to fail. */
export const startIfNew =
  (id: number): AsyncAction =>
  (dispatch) =>
    dispatch(
      inspectionTurn(id, async (latest) => {
        if (latest.status !== 'created') dispatch({ type: TYPES.UPDATE_INSPECTION, data: latest });
        else {
          await dispatch(getStartInspection(id)).catch(
            unlessSeen(dispatch, id, ({ status }) => status !== 'created'),
          );
        }
      }),
    );

export const finishInspection =
  (id: number, { note, photos }: { note: string; photos: Picture[] }): AsyncAction =>
  (dispatch) =>
    dispatch(
      inspectionTurn(id, async () => {
        const form = createFormDataWithImageArrays({ type: 'inspection-photo', image: photos });
        const names = photos.length > 0 ? (await api.uploadImagesForSummary(form)).data : [];
        await dispatch(getCompleteInspection(id, { note, photos: names })).catch(
          unlessSeen(dispatch, id, ({ status }) => status === 'completed'),
        );
      }),
    );

const loadOpened = newestLoad();

/**
 * Opens an inspection, or shows what has become of the open one. The newest that is asked for counts.
 */
export const getUpdateInspectionLocally =
  (id: number): AsyncAction =>
  async (dispatch) => {
    await loadOpened({
      request: () => dispatch(readInspection(id)),
      onAnswer: (data) => dispatch({ type: TYPES.UPDATE_INSPECTION_LOCALLY, data }),
      question: String(id),
    });
  };

/** Reads it without waiting for what is being sent. */
const readInspection =
  (id: number): AsyncAction<WholeInspection> =>
  async (dispatch, getState) => {
    const held = () => selectCurrentlyInCheck(getState());
    const before = held();
    const [asked, known] = [Date.now(), savesOf(id)];
    let { data } = await api.getInspection(id);
    // What was saved meanwhile may be missing in it.
    if (held() !== before) ({ data } = await api.getInspection(id));
    if (withSaves(data.rooms, known) !== data.rooms) {
      return dispatch(inspectionTurn(id, async (latest) => latest)).catch(() => data);
    }
    forgetSaves(id, asked);
    return data;
  };
