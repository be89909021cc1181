import type { AppDispatch, AsyncAction } from '@/core/store';
import { createFormDataFromArray } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';
import { holdsAll } from '../data/layOver';
import type { AssignedChecklist } from '../records';
import { tryAgain, unlessFound } from '../rooms/unlessFound';
import { CHECKLISTS_ACTION_TYPES as TYPES, selectChecklist } from '../state/checklists';
import { imagesOf } from '../state/roomImages';
import { getUpdateChecklist, uploadImages } from './actions';
import * as api from './api';
import { roomsOf } from './rooms';

/** As the server has it now. The resident may have worked on it on another device. */
async function readChecklist(id: number) {
  const { checklists } = (await api.getChecklists().catch(tryAgain)).data;
  const latest = checklists.find((one) => one.id === id);
  if (!latest) throw new Error('This task is no longer there.');
  return latest;
}

/** After a lost answer the newest record tells whether it was done, and takes that answer's place. */
const unlessSeen = (
  dispatch: AppDispatch,
  id: number,
  isDone: (now: AssignedChecklist) => boolean,
) =>
  unlessFound(async () => {
    const data = await readChecklist(id);
    if (!isDone(data)) return null;
    dispatch({ type: TYPES.UPDATE_CHECKLIST, data });
    return data;
  });

/** Sends a checklist as `change` makes it of the newest one. Belongs into its turn. */
export const changeChecklist =
  (
    id: number,
    change: (latest: AssignedChecklist) => AssignedChecklist,
  ): AsyncAction<AssignedChecklist> =>
  async (dispatch) => {
    const latest = await readChecklist(id);
    dispatch({ type: TYPES.UPDATE_CHECKLIST, data: latest });
    const wanted = change(latest);
    return dispatch(getUpdateChecklist(wanted)).catch(
      unlessSeen(dispatch, id, (now) => holdsAll([now], [latest], [wanted])),
    );
  };

/** Resolves with all images that the item has then. Belongs into the checklist's turn. */
export const sendPhotos =
  (id: number, roomId: number, itemId: number, photos: Picture[]): AsyncAction<string[]> =>
  async (dispatch, getState) => {
    const held = () => selectChecklist(getState(), id);
    const imagesIn = (checklist: AssignedChecklist | null | undefined) =>
      checklist ? imagesOf(roomsOf(checklist), roomId, itemId) : [];
    const count = imagesIn(held()).length + photos.length;

    const form = createFormDataFromArray({ images: photos });
    await dispatch(uploadImages(id, roomId, itemId, form)).catch(
      unlessSeen(dispatch, id, (now) => imagesIn(now).length >= count),
    );
    return imagesIn(held());
  };
