import { addSlice, type RootState } from '@/core/store';
import { nameOf } from '@/core/utils/text';
import type { CardSummary, UserRecord } from './records';

type SessionState = {
  user: UserRecord | null;
  isLoggedIn: boolean;
  creditCardData: CardSummary | null;
};

export const sessionInitialState: SessionState = {
  user: null,
  isLoggedIn: false,
  creditCardData: null,
};

export const SESSION_ACTION_TYPES = {
  SET_LOGGED_IN: 'SET_TOKEN',
  SET_USER: 'SET_USER',
  SET_LOGGED_OUT: 'SET_LOGGED_OUT',
  SET_SWITCHED_ACCOUNT: 'SET_SWITCHED_ACCOUNT',
  SET_DELETE_ACCOUNT: 'SET_DELETE_ACCOUNT',
  SET_CREDIT_CARD_DATA: 'SET_CREDIT_CARD_DATA',
  SET_OPENPATH_ID: 'SET_OPENPATH_ID',
  SET_PHONE_NUMBER_VERIFIED: 'SET_PHONE_NUMBER_VERIFIED',
} as const;

const TYPES = SESSION_ACTION_TYPES;

export const setLoggedIn = () => ({ type: TYPES.SET_LOGGED_IN });
export const setUser = (user: UserRecord) => ({ type: TYPES.SET_USER, user });
export const setLoggedOut = () => ({ type: TYPES.SET_LOGGED_OUT });
export const setSwitchedAccount = () => ({ type: TYPES.SET_SWITCHED_ACCOUNT });
export const setDeleteAccount = () => ({ type: TYPES.SET_DELETE_ACCOUNT });
export const setCreditCardData = (creditCardData: CardSummary | null) => ({
  type: TYPES.SET_CREDIT_CARD_DATA,
  creditCardData,
});
export const setUserOpenpathId = (data: string | number | null) => ({
  type: TYPES.SET_OPENPATH_ID,
  data,
});
export const setPhoneNumberVerified = (verified: { isVerified: boolean; phone: number }) => ({
  type: TYPES.SET_PHONE_NUMBER_VERIFIED,
  data: { phoneVerified: verified.isVerified, phone: verified.phone },
});

type SessionAction = ReturnType<
  | typeof setLoggedIn
  | typeof setUser
  | typeof setLoggedOut
  | typeof setSwitchedAccount
  | typeof setDeleteAccount
  | typeof setCreditCardData
  | typeof setUserOpenpathId
  | typeof setPhoneNumberVerified
>;

const withUserFields = (state: SessionState, fields: Partial<UserRecord>): SessionState => ({
  ...state,
  user: { ...state.user, ...fields } as UserRecord,
});

export function sessionReducer(
  state: SessionState = sessionInitialState,
  action: SessionAction,
): SessionState {
  switch (action.type) {
    case TYPES.SET_LOGGED_IN:
      return { ...state, isLoggedIn: true };
    case TYPES.SET_USER:
      return { ...state, user: action.user };
    case TYPES.SET_SWITCHED_ACCOUNT:
      return { ...state, user: null, creditCardData: null };
    case TYPES.SET_CREDIT_CARD_DATA:
      return { ...state, creditCardData: action.creditCardData };
    case TYPES.SET_OPENPATH_ID:
      return withUserFields(state, { openpathId: action.data });
    case TYPES.SET_PHONE_NUMBER_VERIFIED:
      return withUserFields(state, action.data);
    case TYPES.SET_LOGGED_OUT:
    case TYPES.SET_DELETE_ACCOUNT:
      return sessionInitialState;
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    session: SessionState;
  }
}
addSlice('session', sessionReducer);

export const selectIsLoggedIn = (state: RootState) => state.session.isLoggedIn;
export const selectUserData = (state: RootState) => state.session.user;
export const selectUserId = (state: RootState) => state.session.user?.id ?? null;
export const selectUniqUserId = (state: RootState) => state.session.user?.user?.id ?? null;
export const selectUserRole = (state: RootState) => state.session.user?.user?.role ?? null;
export const selectUserBuildingId = (state: RootState) => state.session.user?.buildingId ?? null;
export const selectUserBuildingIds = (state: RootState) => state.session.user?.buildingIds ?? null;
/** What a record's building is called, for whoever works for several. */
export function selectNameOfBuilding(state: RootState, buildingId: unknown) {
  const all = selectUserBuildingIds(state) ?? [];
  return all.length > 1 ? all.find(({ id }) => id === buildingId)?.name : undefined;
}
export const selectUserOpenpathId = (state: RootState) => state.session.user?.openpathId ?? null;
export const selectCreditCardData = (state: RootState) => state.session.creditCardData;

/** The user's building, when the server sent more of it than its id. */
export const selectPopulatedBuilding = (state: RootState) => {
  const building = state.session.user?.buildingId;
  return typeof building === 'object' ? building : null;
};

export const selectNameAndAvatar = (state: RootState) => {
  const account = state.session.user?.user;
  return {
    name: nameOf(account),
    avatar: account ? account.avatar : 'avatar.png',
  };
};

export const selectProfileData = (state: RootState) => {
  const { user } = state.session;
  const building = selectPopulatedBuilding(state);
  return {
    avatar: user?.user?.avatar ?? '',
    firstName: user?.user?.firstName ?? '',
    lastName: user?.user?.lastName ?? '',
    email: user?.user?.email ?? '',
    phone: user?.phone ?? 0,
    zipCode: user?.zipCode ?? '',
    apartment: user?.apartment ?? '',
    avatarChangeRestricted: building?.avatarChangeRestricted ?? false,
    nameChangeRestricted: building?.nameChangeRestricted ?? false,
  };
};
