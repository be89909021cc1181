import { toError } from '@/core/requests/failures';
import type { AsyncAction } from '@/core/store';
import { getUserData } from './api';
import { setUser } from './state';

/** Brings the signed-in person's record up to date. */
export const loadUser =
  (role: string): AsyncAction =>
  async (dispatch) => {
    try {
      const { data } = await getUserData(role);
      dispatch(setUser(data));
    } catch (failure) {
      throw toError(failure);
    }
  };
