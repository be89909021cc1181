import type { KeylessAccessState } from '../records';
import { KEYLESS_ACCESS_ACTION_TYPES as TYPES } from './keylessReducer';
import type { KeylessActionType, KeylessData } from './keylessReducer';

const bare =
  <Type extends KeylessActionType>(type: Type) =>
  () => ({ type });
const withData =
  <Type extends KeylessActionType>(type: Type) =>
  (data: KeylessData<Type>) => ({ type, data });
const withToken =
  <Type extends KeylessActionType>(type: Type) =>
  (accessToken: string) => ({ type, data: { accessToken } });

export const setButterflymxAccessCode = (accessCode: string) => ({
  type: TYPES.BUTTERFLYMX_MX_GET_ACCESS_CODE_SUCCESS,
  data: { accessCode },
});
export const setButterflymxAccessToken = withToken(TYPES.BUTTERFLYMX_MX_GET_ACCESS_TOKEN_SUCCESS);
export const setButterflymxAccessDoors = withData(TYPES.BUTTERFLYMX_MX_GET_DOORS_SUCCESS);
export const setButterflymxKeychains = withData(TYPES.BUTTERFLYMX_MX_GET_KEYCHAINS);
export const setButterflymxCalls = withData(TYPES.BUTTERFLYMX_MX_GET_CALLS);
export const setButterflymxAccesses = withData(TYPES.BUTTERFLYMX_MX_GET_ACCESSES);
export const setButterflymxAccessUser = (user: KeylessAccessState['butterflymxUser']) => ({
  type: TYPES.BUTTERFLYMX_MX_GET_USER_SUCCESS,
  data: { user },
});
export const addButterflymxVirtualKey = withData(TYPES.BUTTERFLYMX_MX_ADD_KEYCHAIN);
export const disconnectButterflymx = bare(TYPES.BUTTERFLYMX_MX_LOGOUT);

export const setSaltoSetup = withData(TYPES.SALTO_SETUP);
export const setSaltoAccessToken = withToken(TYPES.SALTO_GET_ACCESS_TOKEN_SUCCESS);
export const setSaltoLocks = withData(TYPES.SALTO_GET_LOCKS_SUCCESS);
export const setSaltoDigitalKey = withData(TYPES.SALTO_SET_DIGITAL_KEY);
export const setShowSaltoKSLogoutWebView = withData(TYPES.SALTO_SHOW_LOGOUT_WEBVIEW);
export const disconnectSalto = bare(TYPES.SALTO_LOGOUT);

export const setSaltoSpaceAccessToken = withToken(TYPES.SALTO_SPACE_LOGIN_SUCCESS);
export const setSaltoSpaceAddressData = withData(TYPES.SET_SALTO_SPACE_ADRESS_DATA);
export const disconnectSaltoSpace = bare(TYPES.SALTO_SPACE_LOGOUT);

export const setDormakabaPreAuthToken = withData(TYPES.DORMAKABA_GET_PRE_AUTH_TOKEN_SUCCESS);
export const setDormakabaNeonFiles = withData(TYPES.DORMAKABA_GET_NEON_FILES_SUCCESS);
export const disconnectDormakaba = bare(TYPES.DORMAKABA_LOGOUT);

export const setBrivoPassId = withData(TYPES.BRIVO_GET_PASS_ID);
export const setBrivoLocks = withData(TYPES.BRIVO_GET_LOCKS_SUCCESS);
export const setBrivoInvitation = withData(TYPES.BRIVO_GET_INVITATION);
export const disconnectBrivo = bare(TYPES.BRIVO_LOGOUT);

export const setLatchAccessTokens = withToken(TYPES.LATCH_GET_ACCESS_TOKEN_SUCCESS);
export const setLatchLocks = withData(TYPES.LATCH_GET_LOCKS_SUCCESS);
export const disconnectLatch = bare(TYPES.LATCH_LOGOUT);

export const setRentlyAccessTokens = withToken(TYPES.RENTLY_GET_ACCESS_TOKEN_SUCCESS);
export const setRentlyLocks = withData(TYPES.RENTLY_GET_LOCKS_SUCCESS);
export const disconnectRently = bare(TYPES.RENTLY_LOGOUT);

export const setAkuvoxAccessToken = withToken(TYPES.AKUVOX_GET_ACCESS_TOKEN_SUCCESS);
export const setAkuvoxLocks = withData(TYPES.AKUVOX_GET_LOCKS_SUCCESS);
export const disconnectAkuvox = bare(TYPES.AKUVOX_LOGOUT);

export const setOpenpathEntries = withData(TYPES.OPENPATH_GET_ENTRIES_SUCCESS);
export const disconnectOpenpath = bare(TYPES.OPENPATH_LOGOUT);

export const setSwiftlaneLoggedIn = withData(TYPES.SWIFTLANE_LOGIN);
export const setSwiftlaneAccessPoints = withData(TYPES.SWIFTLANE_ACCESS_POINTS);
export const disconnectSwiftlane = bare(TYPES.SWIFTLANE_LOGOUT);

export const setRemoteLockAccessTokens = (idToken: string, accessToken: string) => ({
  type: TYPES.REMOTELOCK_GET_ACCESS_TOKEN_SUCCESS,
  data: { idToken, accessToken },
});
export const setRemoteLocks = withData(TYPES.REMOTE_GET_LOCKS_SUCCESS);
export const disconnectRemoteLock = bare(TYPES.REMOTELOCK_LOGOUT);

export const setTwoNLocks = (locks: KeylessAccessState['twoNLocks']) => ({
  type: TYPES.SET_TWO_N_LOCKS,
  locks,
});
export const setTwoNLogin = bare(TYPES.TWO_N_LOGIN);
export const setTwoNLogout = bare(TYPES.TWO_N_LOGOUT);

export const setMethod = withData(TYPES.SET_METHOD);
export const clearKeylessAccess = bare(TYPES.APP_LOGOUT);
