import { RequestFailure } from '@/core/requests/failures';
import { newestLoad } from '@/core/requests/newestLoad';
import type { AsyncAction } from '@/core/store';
import type { AssignedChecklist } from '../records';
import {
  CHECKLISTS_ACTION_TYPES as TYPES,
  selectChecklist,
  selectChecklists,
} from '../state/checklists';
import * as api from './api';
import { roomsOf } from './rooms';

export { setCurrentlyInCheck } from '../state/checklists';

const loadAll = newestLoad();

export const getChecklists = (): AsyncAction<AssignedChecklist[]> => async (dispatch, getState) => {
  const read = async () => {
    const before = selectChecklists(getState());
    const answer = await api.getChecklists();
    // What was saved meanwhile may be missing in it, and the next save would undo that.
    return selectChecklists(getState()) === before ? answer : api.getChecklists();
  };
  const { data } = await loadAll({
    request: read,
    onAnswer: (answer) => dispatch({ type: TYPES.SET_CHECKLISTS, data: answer.data.checklists }),
  });
  return data.checklists;
};

export const getUpdateChecklist =
  (checklist: AssignedChecklist): AsyncAction<AssignedChecklist> =>
  async (dispatch) => {
    const { data } = await api.getUpdateChecklist(checklist);
    dispatch({ type: TYPES.UPDATE_CHECKLIST, data });
    return data;
  };

/** Its room has to be saved before: the answer of that would take the images away again. */
export const uploadImages =
  (
    checklistId: number,
    checklistRoomId: number,
    checklistRoomItemId: number,
    form: FormData,
  ): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.uploadChecklistRoomItemImages(
      checklistId,
      checklistRoomItemId,
      form,
    );
    dispatch({
      type: TYPES.UPDATE_CHECKLIST_ROOM_ITEM_IMAGES,
      checklistId,
      checklistRoomId,
      checklistRoomItemId,
      data,
    });
  };

/** Sends a checklist as `change` makes it of what all answers before have left. Belongs into its turn. */
export const changeChecklist =
  (
    id: number,
    change: (latest: AssignedChecklist) => AssignedChecklist,
  ): AsyncAction<AssignedChecklist> =>
  async (dispatch, getState) => {
    const latest = selectChecklist(getState(), id);
    if (!latest) throw new RequestFailure('unsent');
    return dispatch(getUpdateChecklist(change(latest)));
  };

/** Resolves with all images that the item has then. */
export const sendPhotos =
  (id: number, roomId: number, itemId: number, form: FormData): AsyncAction<string[]> =>
  async (dispatch, getState) => {
    await dispatch(uploadImages(id, roomId, itemId, form));
    const checklist = selectChecklist(getState(), id);
    const room = checklist && roomsOf(checklist).find((one) => one.id === roomId);
    return room?.roomItems.find((one) => one.id === itemId)?.images ?? [];
  };
