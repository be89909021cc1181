import { changes } from '@/core/requests/answers';
import { unlessDone } from '@/core/requests/failures';
import { getUserData, verifyPhoneNumber } from '@/core/session/api';
import { selectUserRole, setPhoneNumberVerified } from '@/core/session/state';
import type { AsyncAction } from '@/core/store';

/** Checks the code and remembers the number, given as "+" and digits, as the person's own. */
export const verifyPhone =
  (phoneNumber: string, code: string): AsyncAction =>
  async (dispatch, getState) => {
    const phone = Number(phoneNumber);
    // A code counts once: after a lost answer the record tells whether it was accepted.
    const isVerified = async () => {
      const { data } = await getUserData(selectUserRole(getState()) ?? '');
      return data.phoneVerified === true && Number(data.phone) === phone;
    };
    await changes(null, verifyPhoneNumber(phoneNumber, code)).catch(unlessDone(isVerified));
    dispatch(setPhoneNumberVerified({ phone, isVerified: true }));
  };
