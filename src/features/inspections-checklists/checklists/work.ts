import type { AppDispatch, AsyncAction } from '@/core/store';
import { serverNow } from '@/core/time/useNow';
import { createFormDataFromArray } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';
import type { AssignedChecklist } from '../records';
import { inTurn } from '../rooms/inTurn';
import { holdsAll } from '../rooms/layOver';
import { forgetSaves, keepSave, savesOf, withSaves } from '../rooms/savedWork';
import { tryAgain, unlessFound } from '../rooms/unlessFound';
import { CHECKLISTS_ACTION_TYPES as TYPES, selectChecklist } from '../state/checklists';
import { imagesOf } from '../state/roomImages';
import { getUpdateChecklist, uploadImages } from './actions';
import * as api from './api';
import { roomsOf } from './rooms';
import { isStartable } from './status';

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

const keyOf = (id: number) => `checklist ${id}`;

/**
 * With what a slower save from another device has undone of this one's rooms. Once it was signed, the
 * property management may have sent them back.
 */
function withSaved(latest: AssignedChecklist): AssignedChecklist {
  const { id, status } = latest;
  if (!isStartable(status) || status === 'Revision Requested') return latest;
  const held = roomsOf(latest);
  const rooms = withSaves(held, savesOf(keyOf(id)));
  return rooms === held ? latest : { ...latest, rooms };
}

const lookAgain =
  (id: number): AsyncAction =>
  async (dispatch) => {
    const asked = serverNow();
    const latest = await readChecklist(id);
    if (withSaved(latest) === latest) return forgetSaves(keyOf(id), asked);
    await inTurn({ kind: 'checklist', id }, () => dispatch(changeChecklist(id, (now) => now)));
  };

/** Sends a checklist as `change` makes it of the newest one. Belongs into its turn. */
export const changeChecklist =
  (
    id: number,
    change: (latest: AssignedChecklist) => AssignedChecklist,
  ): AsyncAction<AssignedChecklist> =>
  async (dispatch) => {
    const latest = await readChecklist(id);
    const known = withSaved(latest);
    const wanted = change(known);
    const saved = await dispatch(getUpdateChecklist(wanted)).catch(
      unlessSeen(dispatch, id, (now) => holdsAll([now], [latest], [wanted])),
    );
    // Once only: whoever changes it back after that means it.
    if (known !== latest) forgetSaves(keyOf(id));
    await dispatch(keepSave(keyOf(id), roomsOf(known), roomsOf(wanted), lookAgain(id)));
    return saved;
  };

/** Resolves with all images that the item has then. Belongs into the checklist's turn. */
export const sendPhotos =
  (id: number, roomId: number, itemId: number, photos: Picture[]): AsyncAction<string[]> =>
  async (dispatch, getState) => {
    const held = () => selectChecklist(getState(), id);
    const imagesIn = (checklist: AssignedChecklist | null | undefined) =>
      checklist ? imagesOf(roomsOf(checklist), roomId, itemId) : [];
    const before = held();
    const count = imagesIn(before).length + photos.length;

    const form = createFormDataFromArray({ images: photos });
    await dispatch(uploadImages(id, roomId, itemId, form)).catch(
      unlessSeen(dispatch, id, (now) => imagesIn(now).length >= count),
    );
    const after = held();
    if (before && after) {
      await dispatch(keepSave(keyOf(id), roomsOf(before), roomsOf(after), lookAgain(id)));
    }
    return imagesIn(after);
  };
