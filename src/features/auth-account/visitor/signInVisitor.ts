import { UserRole } from '@/core/session/records';
import { removeBuildingTypeData, setBuildingTypeData } from '@/core/session/sessionKeys';
import { setLoggedIn } from '@/core/session/state';
import type { AsyncAction } from '@/core/store';
import { setSaltoSpaceAddressData } from '@/features/door-access/state/keylessAccess';
import { verifyVisitorAppCode } from './api';

/** A visitor's session has a token and an address, but no user record. */
export const signInVisitor =
  (email: string, code: string): AsyncAction =>
  async (dispatch) => {
    const { data: answer } = await verifyVisitorAppCode({ email, code });
    try {
      await setBuildingTypeData([answer.token, UserRole.Guest]);
    } catch (failure) {
      removeBuildingTypeData().catch(() => {});
      throw failure;
    }
    dispatch(setSaltoSpaceAddressData(answer.data));
    dispatch(setLoggedIn());
  };
