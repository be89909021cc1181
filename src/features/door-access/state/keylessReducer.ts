import type { KeylessAccessState as State } from '../records';

const signedOut = { accessToken: null, isLoggedIn: false };

export const keylessInitialState: State = {
  butterflymx: {
    accessCode: null,
    accessToken: null,
    keychains: [],
    calls: [],
    accesses: [],
  },
  salto: { publicKey: null, digitalKey: null, accessToken: null, showLogoutWebView: false },
  latch: signedOut,
  rently: signedOut,
  dormakaba: { preAuthToken: null, isLoggedInDormakaba: false },
  remoteLock: { idToken: null, accessToken: null, isInitialized: false },
  dormakabaNeonFiles: [],
  akuvox: signedOut,
  brivo: { passId: null, invitationAvailable: false },
  openpathEntries: [],
  butterflymxDoors: [],
  saltoLocks: [],
  latchLocks: [],
  rentlyLocks: [],
  remoteLocks: [],
  akuvoxLocks: [],
  brivoLocks: [],
  butterflymxUser: null,
  saltoSpace: { accessToken: null, addressData: { street: null, zipCode: null, apartment: null } },
  swiftlane: { isLoggedIn: false, accessPoints: [] },
  selectedMethod: null,
  twoNLocks: [],
  twoN: { isLoggedIn: false },
};

/** The initial value of some fields, for a vendor that is left. */
const initial = <Field extends keyof State>(...fields: Field[]) =>
  Object.fromEntries(fields.map((field) => [field, keylessInitialState[field]])) as Pick<
    State,
    Field
  >;

/** Fetched doors come behind the held ones that the vendor didn't list this time. */
const merge = <Door>(held: Door[], fetched: Door[], identity: keyof Door) => [
  ...held.filter((door) => !fetched.some((one) => one[identity] === door[identity])),
  ...fetched,
];

type Data<Value> = { data: Value };
type Token = Data<{ accessToken: string }>;
type Fetched<List extends keyof State> = Data<State[List]>;

/** What each action changes. All action types of door access stand here, vendor by vendor. */
const CHANGES = {
  BUTTERFLYMX_MX_GET_ACCESS_CODE_SUCCESS: (
    { butterflymx },
    { data }: Data<{ accessCode: string }>,
  ) => ({ butterflymx: { ...butterflymx, ...data } }),
  BUTTERFLYMX_MX_GET_ACCESS_TOKEN_SUCCESS: ({ butterflymx }, { data }: Token) => ({
    butterflymx: { ...butterflymx, ...data },
  }),
  BUTTERFLYMX_MX_GET_DOORS_SUCCESS: (state, { data }: Fetched<'butterflymxDoors'>) => ({
    butterflymxDoors: merge(state.butterflymxDoors, data, 'id'),
  }),
  BUTTERFLYMX_MX_GET_KEYCHAINS: (
    { butterflymx },
    { data }: Data<State['butterflymx']['keychains']>,
  ) => ({ butterflymx: { ...butterflymx, keychains: data } }),
  BUTTERFLYMX_MX_GET_CALLS: ({ butterflymx }, { data }: Data<State['butterflymx']['calls']>) => ({
    butterflymx: { ...butterflymx, calls: data },
  }),
  BUTTERFLYMX_MX_GET_ACCESSES: (
    { butterflymx },
    { data }: Data<State['butterflymx']['accesses']>,
  ) => ({ butterflymx: { ...butterflymx, accesses: data } }),
  BUTTERFLYMX_MX_GET_USER_SUCCESS: (
    _state,
    { data }: Data<{ user: State['butterflymxUser'] }>,
  ) => ({ butterflymxUser: data.user }),
  BUTTERFLYMX_MX_ADD_KEYCHAIN: (
    { butterflymx },
    { data }: Data<State['butterflymx']['keychains'][number]>,
  ) => ({ butterflymx: { ...butterflymx, keychains: [data, ...butterflymx.keychains] } }),
  BUTTERFLYMX_MX_LOGOUT: () => initial('butterflymx', 'butterflymxDoors', 'butterflymxUser'),

  SALTO_SETUP: ({ salto }, { data }: Data<string>) => ({ salto: { ...salto, publicKey: data } }),
  SALTO_GET_ACCESS_TOKEN_SUCCESS: ({ salto }, { data }: Token) => ({
    salto: { ...salto, ...data },
  }),
  SALTO_GET_LOCKS_SUCCESS: (state, { data }: Fetched<'saltoLocks'>) => ({
    saltoLocks: merge(state.saltoLocks, data, 'id'),
  }),
  SALTO_SET_DIGITAL_KEY: ({ salto }, { data }: Data<string | null>) => ({
    salto: { ...salto, digitalKey: data },
  }),
  SALTO_SHOW_LOGOUT_WEBVIEW: ({ salto }, { data }: Data<boolean>) => ({
    salto: { ...salto, showLogoutWebView: data },
  }),
  SALTO_LOGOUT: () => initial('salto', 'saltoLocks'),

  SALTO_SPACE_LOGIN_SUCCESS: ({ saltoSpace }, { data }: Token) => ({
    saltoSpace: { ...saltoSpace, ...data },
  }),
  SET_SALTO_SPACE_ADRESS_DATA: (
    { saltoSpace },
    { data }: Data<State['saltoSpace']['addressData']>,
  ) => ({ saltoSpace: { ...saltoSpace, addressData: data } }),
  SALTO_SPACE_LOGOUT: () => initial('saltoSpace'),

  DORMAKABA_GET_PRE_AUTH_TOKEN_SUCCESS: (_state, { data }: Data<string>) => ({
    dormakaba: { preAuthToken: data, isLoggedInDormakaba: true },
  }),
  DORMAKABA_GET_NEON_FILES_SUCCESS: (state, { data }: Fetched<'dormakabaNeonFiles'>) => ({
    dormakabaNeonFiles: merge(state.dormakabaNeonFiles, data, 'FileId'),
  }),
  DORMAKABA_LOGOUT: () => initial('dormakaba', 'dormakabaNeonFiles'),

  BRIVO_GET_PASS_ID: ({ brivo }, { data }: Data<State['brivo']['passId']>) => ({
    brivo: { ...brivo, passId: data },
  }),
  BRIVO_GET_LOCKS_SUCCESS: (_state, { data }: Fetched<'brivoLocks'>) => ({ brivoLocks: data }),
  BRIVO_GET_INVITATION: ({ brivo }, { data }: Data<boolean>) => ({
    brivo: { ...brivo, invitationAvailable: data },
  }),
  BRIVO_LOGOUT: ({ brivo }) => ({ brivo: { ...brivo, passId: null }, brivoLocks: [] }),

  LATCH_GET_ACCESS_TOKEN_SUCCESS: (_state, { data }: Token) => ({
    latch: { ...data, isLoggedIn: true },
  }),
  LATCH_GET_LOCKS_SUCCESS: (state, { data }: Fetched<'latchLocks'>) => ({
    latchLocks: merge(state.latchLocks, data, 'uuid'),
  }),
  LATCH_LOGOUT: () => initial('latch', 'latchLocks'),

  RENTLY_GET_ACCESS_TOKEN_SUCCESS: (_state, { data }: Token) => ({
    rently: { ...data, isLoggedIn: true },
  }),
  RENTLY_GET_LOCKS_SUCCESS: (state, { data }: Fetched<'rentlyLocks'>) => ({
    rentlyLocks: merge(state.rentlyLocks, data, 'uuid'),
  }),
  RENTLY_LOGOUT: () => initial('rently', 'rentlyLocks'),

  AKUVOX_GET_ACCESS_TOKEN_SUCCESS: (_state, { data }: Token) => ({
    akuvox: { ...data, isLoggedIn: true },
  }),
  AKUVOX_GET_LOCKS_SUCCESS: (state, { data }: Fetched<'akuvoxLocks'>) => ({
    akuvoxLocks: merge(state.akuvoxLocks, data, 'uuid'),
  }),
  AKUVOX_LOGOUT: () => initial('akuvox', 'akuvoxLocks'),

  OPENPATH_GET_ENTRIES_SUCCESS: (state, { data }: Fetched<'openpathEntries'>) => ({
    openpathEntries: merge(state.openpathEntries, data, 'id'),
  }),
  OPENPATH_LOGOUT: () => initial('openpathEntries'),

  SWIFTLANE_LOGIN: (_state, { data }: Data<State['swiftlane']['accessPoints']>) => ({
    swiftlane: { isLoggedIn: true, accessPoints: data },
  }),
  SWIFTLANE_ACCESS_POINTS: (_state, { data }: Data<State['swiftlane']['accessPoints']>) => ({
    swiftlane: { isLoggedIn: true, accessPoints: data },
  }),
  SWIFTLANE_LOGOUT: () => initial('swiftlane'),

  REMOTELOCK_GET_ACCESS_TOKEN_SUCCESS: (
    _state,
    { data }: Data<{ idToken: string; accessToken: string }>,
  ) => ({ remoteLock: { ...data, isInitialized: true } }),
  REMOTE_GET_LOCKS_SUCCESS: (state, { data }: Fetched<'remoteLocks'>) => ({
    remoteLocks: merge(state.remoteLocks, data, 'serialNumber'),
  }),
  /** The vendor's module stays initialised for the run of the app. */
  REMOTELOCK_LOGOUT: () => ({
    remoteLock: { idToken: null, accessToken: null, isInitialized: true },
    remoteLocks: [],
  }),

  SET_TWO_N_LOCKS: (_state, { locks }: { locks: State['twoNLocks'] }) => ({ twoNLocks: locks }),
  TWO_N_LOGIN: () => ({ twoN: { isLoggedIn: true } }),
  TWO_N_LOGOUT: () => initial('twoN', 'twoNLocks'),

  SET_METHOD: (_state, { data }: Data<State['selectedMethod']>) => ({ selectedMethod: data }),
  APP_LOGOUT: () => keylessInitialState,
} satisfies Record<string, (state: State, action: never) => Partial<State>>;

export type KeylessActionType = keyof typeof CHANGES;

/** Every action type is a text equal to its name. */
export const KEYLESS_ACCESS_ACTION_TYPES = Object.fromEntries(
  Object.keys(CHANGES).map((type) => [type, type]),
) as { [Type in KeylessActionType]: Type };

type ActionOf<Type extends KeylessActionType> =
  Parameters<(typeof CHANGES)[Type]> extends [unknown, infer Action] ? Action : unknown;

/** What an action of a type carries in `data`. */
export type KeylessData<Type extends KeylessActionType> =
  ActionOf<Type> extends Data<infer Value> ? Value : never;

const changeOf = new Map<string, (state: State, action: never) => Partial<State>>(
  Object.entries(CHANGES),
);

export function keylessReducer(
  state: State = keylessInitialState,
  action: { type: string },
): State {
  const change = changeOf.get(action.type);
  return change ? { ...state, ...change(state, action as never) } : state;
}
