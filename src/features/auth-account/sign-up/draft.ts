import { SESSION_ACTION_TYPES } from '@/core/session/state';
import { addSlice, type RootState } from '@/core/store';
import { SIGN_UP_FORM_VALUES, type SignUpValues } from './forms';

/**
 * What the three steps have collected. It outlives their screens, so a step back costs nothing, but
 * it stays in memory: a password is among it.
 */
const CHANGE = 'CHANGE_SIGN_UP_DRAFT';
const CLEAR = 'CLEAR_SIGN_UP_DRAFT';

export const changeSignUpDraft = (values: Partial<SignUpValues>) => ({ type: CHANGE, values });
export const clearSignUpDraft = () => ({ type: CLEAR });

type Action = { type: string; values?: Partial<SignUpValues> };

function signUpDraftReducer(state: SignUpValues = SIGN_UP_FORM_VALUES, action: Action) {
  switch (action.type) {
    case CHANGE:
      return { ...state, ...action.values };
    case CLEAR:
    case SESSION_ACTION_TYPES.SET_LOGGED_IN:
      return SIGN_UP_FORM_VALUES;
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    signUpDraft: SignUpValues;
  }
}
addSlice('signUpDraft', signUpDraftReducer);

export const selectSignUpDraft = (state: RootState) => state.signUpDraft;
