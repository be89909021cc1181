import { whenLost, whenRefused } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { UserRole } from '@/core/session/records';
import { DeviceStorageKeys, setBuildingTypeData } from '@/core/session/sessionKeys';
import { setLoggedIn } from '@/core/session/state';
import type { AsyncAction } from '@/core/store';
import { setSaltoSpaceAddressData } from '@/features/door-access/state/keylessAccess';
import { storage } from '@/platform/storage';
import { verifyVisitorAppCode } from './api';

/**
 * A visitor's session has a token and an address, but no user record. Tells whether it has begun:
 * an answer that comes after the screen was left opens nothing.
 */
export const signInVisitor =
  (email: string, code: string, isWanted: () => boolean): AsyncAction<boolean> =>
  async (dispatch) => {
    try {
      const { data: answer } = await verifyVisitorAppCode({ email, code })
        .catch(whenRefused('Wrong code. Please try again.'))
        // The code counts once, and may have been accepted.
        .catch(whenLost('No answer has come. Please have a new code sent.'));
      if (!isWanted()) return false;
      await setBuildingTypeData([answer.token, UserRole.Guest]);
      dispatch(setSaltoSpaceAddressData(answer.data));
      // The server tells it only here, and the app may start anew before the visit.
      followUp('The address', () =>
        storage.setItem(DeviceStorageKeys.VISITOR_ADDRESS, JSON.stringify(answer.data)),
      );
      dispatch(setLoggedIn());
      return true;
    } catch (failure) {
      if (!isWanted()) return false;
      throw failure;
    }
  };
