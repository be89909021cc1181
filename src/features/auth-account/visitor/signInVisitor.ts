import { UserRole } from '@/core/session/records';
import { setBuildingTypeData } from '@/core/session/sessionKeys';
import { setLoggedIn } from '@/core/session/state';
import type { AsyncAction } from '@/core/store';
import { setSaltoSpaceAddressData } from '@/features/door-access/state/keylessAccess';
import { verifyVisitorAppCode } from './api';

/**
 * A visitor's session has a token and an address, but no user record. Tells whether it has begun:
 * an answer that comes after the screen was left opens nothing.
 */
export const signInVisitor =
  (email: string, code: string, isWanted: () => boolean): AsyncAction<boolean> =>
  async (dispatch) => {
    try {
      const { data: answer } = await verifyVisitorAppCode({ email, code });
      if (!isWanted()) return false;
      await setBuildingTypeData([answer.token, UserRole.Guest]);
      dispatch(setSaltoSpaceAddressData(answer.data));
      dispatch(setLoggedIn());
      return true;
    } catch {
      if (!isWanted()) return false;
      throw new Error('Wrong code. Please try again.');
    }
  };
