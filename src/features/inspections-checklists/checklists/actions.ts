import { newestLoad } from '@/core/requests/newestLoad';
import type { AsyncAction } from '@/core/store';
import type { AssignedChecklist } from '../records';
import { CHECKLISTS_ACTION_TYPES as TYPES, selectChecklists } from '../state/checklists';
import * as api from './api';

export { setCurrentlyInCheck } from '../state/checklists';

const loadAll = newestLoad();

export const getChecklists = (): AsyncAction => async (dispatch, getState) => {
  const read = async () => {
    const before = selectChecklists(getState());
    const answer = await api.getChecklists();
    // What was saved meanwhile may be missing in it.
    return selectChecklists(getState()) === before ? answer : api.getChecklists();
  };
  await loadAll({
    request: read,
    onAnswer: (answer) => dispatch({ type: TYPES.SET_CHECKLISTS, data: answer.data.checklists }),
  });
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
