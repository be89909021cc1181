import { verifyPhoneNumber } from '@/core/session/api';
import { setPhoneNumberVerified } from '@/core/session/state';
import type { AsyncAction } from '@/core/store';

/** Checks the code and remembers the number, given as "+" and digits, as the person's own. */
export const verifyPhone =
  (phoneNumber: string, code: string): AsyncAction =>
  async (dispatch) => {
    await verifyPhoneNumber(phoneNumber, code);
    dispatch(setPhoneNumberVerified({ phone: Number(phoneNumber), isVerified: true }));
  };
