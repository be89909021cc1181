import { shallowEqual } from 'react-redux';
import { addSlice, type RootState } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { timeOf } from '@/core/time/zones';
import type { IntercomKeychain, KeylessAccessState } from '../records';
import { keylessReducer } from './keylessReducer';

export * from './keylessActions';
export { KEYLESS_ACCESS_ACTION_TYPES, keylessInitialState, keylessReducer } from './keylessReducer';

declare module '@/core/store/rootReducer' {
  interface RootState {
    keylessAccess: KeylessAccessState;
  }
}
addSlice('keylessAccess', keylessReducer);

const field =
  <Field extends keyof KeylessAccessState>(name: Field) =>
  (state: RootState) =>
    state.keylessAccess[name];

export const selectMethod = field('selectedMethod');

export const selectKeylessAccessButterflymx = field('butterflymx');
export const selectKeylessAccessButterflymxDoors = field('butterflymxDoors');
export const selectKeylessAccessButterflymxUser = field('butterflymxUser');
export const selectButterflymxKeychains = (state: RootState) =>
  state.keylessAccess.butterflymx.keychains;
export const selectButterflymxCalls = (state: RootState) => state.keylessAccess.butterflymx.calls;
export const selectButterflymxAccesses = (state: RootState) =>
  state.keylessAccess.butterflymx.accesses;

/** The clock decides, so the list is made anew each time; the same keychains stay the same list. */
function keychainsThat(isWanted: (endsAt: number) => boolean) {
  let last: IntercomKeychain[] = [];
  return (state: RootState) => {
    const next = selectButterflymxKeychains(state).filter(({ attributes }) =>
      isWanted(timeOf(attributes.ends_at)),
    );
    if (!shallowEqual(last, next)) last = next;
    return last;
  };
}
export const selectButterflymxActiveKeychains = keychainsThat((endsAt) => serverNow() <= endsAt);
export const selectButterflymxExpiredKeychains = keychainsThat((endsAt) => serverNow() > endsAt);

export const selectKeylessAccessSalto = field('salto');
export const selectKeylessAccessSaltoLocks = field('saltoLocks');
export const selectKeylessAccessSaltoDigitalKey = (state: RootState) =>
  state.keylessAccess.salto.digitalKey;
export const selectKeylessAccessSaltoShowLogoutWebView = (state: RootState) =>
  state.keylessAccess.salto.showLogoutWebView;

/** The whole record: the key lies under its `accessToken`. */
export const selectSaltoSpaceAccessToken = field('saltoSpace');
export const selectSaltoSpaceAddressData = (state: RootState) =>
  state.keylessAccess.saltoSpace.addressData;

export const selectKeylessAccessDormakaba = field('dormakaba');
export const selectKeylessAccessDormakabaNeonFiles = field('dormakabaNeonFiles');

/** The whole record: the pass lies under its `passId`. */
export const selectKeylessAccessBrivoPassId = field('brivo');
export const selectKeylessAccessBrivoLocks = field('brivoLocks');
export const selectKeylessAccessBrivoInvitation = (state: RootState) =>
  state.keylessAccess.brivo.invitationAvailable;

export const selectKeylessAccessLatch = field('latch');
export const selectKeylessAccessLatchLocks = field('latchLocks');
export const selectKeylessAccessRently = field('rently');
export const selectKeylessAccessRentlyLocks = field('rentlyLocks');
export const selectKeylessAccessAkuvox = field('akuvox');
export const selectKeylessAccessAkuvoxLocks = field('akuvoxLocks');
export const selectKeylessAccessOpenpathEntries = field('openpathEntries');
export const selectKeylessAccessSwiftlane = field('swiftlane');
export const selectKeylessAccessRemoteLock = field('remoteLock');
export const selectKeylessAccessRemoteLocks = field('remoteLocks');
export const selectKeylessAccessTwoN = field('twoN');
export const selectKeylessAccessTwoNLocks = field('twoNLocks');
