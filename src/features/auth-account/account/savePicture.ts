import { unlessDone } from '@/core/requests/failures';
import { saveEditedProfile } from '@/core/session/actions';
import { loadUser } from '@/core/session/loadUser';
import { selectProfileData, selectUserRole } from '@/core/session/state';
import type { AsyncAction } from '@/core/store';
import { createFormData } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';

/** Each photo gets a name of its own, which tells after a lost answer whether it is there. */
export const savePicture =
  (photo: Picture): AsyncAction =>
  async (dispatch, getState) => {
    const nameNow = () => selectProfileData(getState()).avatar;
    const before = nameNow();
    const isThere = async () => {
      await dispatch(loadUser(selectUserRole(getState()) ?? ''));
      return nameNow() !== before;
    };
    await dispatch(saveEditedProfile(createFormData({ avatar: photo }))).catch(unlessDone(isThere));
  };
