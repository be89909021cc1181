import type { UnknownAction } from 'redux';
import { rootReducer, type RootState } from '@/core/store';
import type { IntercomKeychain } from '../records';
import {
  disconnectBrivo,
  disconnectRemoteLock,
  selectButterflymxActiveKeychains,
  selectButterflymxExpiredKeychains,
  setBrivoInvitation,
  setBrivoLocks,
  setBrivoPassId,
  setButterflymxKeychains,
  setRemoteLockAccessTokens,
  setSaltoLocks,
  setTwoNLocks,
} from './keylessAccess';

const after = (...actions: UnknownAction[]) =>
  actions.reduce<RootState | undefined>(rootReducer, undefined) as RootState;

const lock = (id: string, name = '') => ({ id, customer_reference: name });

test('fetched locks follow those that the vendor left out this time', () => {
  const { saltoLocks, twoNLocks } = after(
    setSaltoLocks([lock('1'), lock('2')]),
    setSaltoLocks([lock('2', 'Gym'), lock('3')]),
    setSaltoLocks([]),
    setTwoNLocks([{ uuid: 'a', name: 'Gate' }]),
  ).keylessAccess;
  expect(saltoLocks).toEqual([lock('1'), lock('2', 'Gym'), lock('3')]);
  expect(twoNLocks).toHaveLength(1);
});

test('leaving a vendor forgets the login and keeps what belongs to the building or the phone', () => {
  const { brivo, brivoLocks, remoteLock } = after(
    setBrivoInvitation(true),
    setBrivoPassId({ pass: 1 }),
    setBrivoLocks([{ id: 1, name: 'Lobby' }]),
    setRemoteLockAccessTokens('id', 'access'),
    disconnectBrivo(),
    disconnectRemoteLock(),
  ).keylessAccess;
  expect(brivo).toEqual({ passId: null, invitationAvailable: true });
  expect(brivoLocks).toEqual([]);
  expect(remoteLock).toEqual({ idToken: null, accessToken: null, isInitialized: true });
});

test('a visitor key expires by the clock, and an unchanged list redraws nothing', () => {
  jest.useFakeTimers({ now: new Date('2024-03-05T12:00:00Z') });
  const key = (ends_at: string) => ({ attributes: { ends_at } }) as IntercomKeychain;
  const [old, current] = [key('2024-03-05T11:59:59Z'), key('2024-03-05T12:00:00Z')];
  const state = after(setButterflymxKeychains([old, current]));
  const active = selectButterflymxActiveKeychains(state);
  expect(active).toEqual([current]);
  expect(selectButterflymxActiveKeychains(state)).toBe(active);
  expect(selectButterflymxExpiredKeychains(state)).toEqual([old]);

  jest.advanceTimersByTime(1);
  expect(selectButterflymxExpiredKeychains(state)).toEqual([old, current]);
  jest.useRealTimers();
});
