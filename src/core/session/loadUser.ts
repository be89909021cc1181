import type { AsyncAction } from '@/core/store';
import { getUserData } from './api';
import { setUser } from './state';

/** Brings the signed-in person's record up to date. */
export const loadUser =
  (role: string): AsyncAction =>
  async (dispatch) => {
    const { data } = await getUserData(role);
    dispatch(setUser(data));
  };
