import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '@/shell/store';
import { setDormakabaPreAuthToken, setSaltoSpaceAccessToken } from '../state/keylessAccess';
import { VENDORS, type VendorKey } from '../vendors/registry';
import { useUnlock } from './useUnlock';

jest.mock('@/platform/bluetooth', () => ({ getBluetoothPermissions: async () => [] }));

const unlock = jest.fn<Promise<void>, []>();
const takeBack = jest.fn(async () => {});
const onEnd = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  jest.replaceProperty(VENDORS.saltoSpace, 'phoneKey', { unlock });
  jest.replaceProperty(VENDORS.dormakaba, 'phoneKey', { unlock, takeBack });
  store.dispatch(setSaltoSpaceAccessToken('key'));
  store.dispatch(setDormakabaPreAuthToken('token'));
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const seconds = (count: number) => act(() => jest.advanceTimersByTimeAsync(count * 1000));
const after = (count: number, failure?: string) => () =>
  new Promise<void>((resolve, reject) => {
    const end = () => (failure ? reject(new Error(failure)) : resolve());
    setTimeout(end, count * 1000);
  });

async function start(vendor: VendorKey) {
  const options = { vendor, id: '1', first: 'UNLOCKING' as const, onEnd };
  const { result, unmount } = await renderHook(() => useUnlock(options), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  return {
    status: () => result.current.status,
    retry: () => act(result.current.retry),
    result,
    unmount,
  };
}

test('a retry has ten seconds of its own, and an open door stays open', async () => {
  unlock.mockImplementationOnce(after(6, 'Lock not found')).mockImplementationOnce(after(7));
  const { status, retry } = await start('saltoSpace');
  await seconds(6);
  expect(status()).toBe('NO_DOOR_DETECTED');
  await retry();
  await seconds(5);
  expect(status()).toBe('UNLOCKING');
  await seconds(2);
  expect(status()).toBe('SUCCESS');
  await seconds(20);
  expect(status()).toBe('SUCCESS');
});

test('without Bluetooth, a key for a touch ends first in a missing door, then in a question', async () => {
  const isOff = after(1, 'Bluetooth is not activated or is not ready yet');
  unlock.mockImplementationOnce(isOff).mockImplementationOnce(isOff);
  const { status, retry, result } = await start('dormakaba');
  await seconds(12);
  expect(status()).toBe('NO_DOOR_DETECTED');
  expect(result.current.needsBluetooth).toBe(false);
  await retry();
  await seconds(1);
  expect(result.current.needsBluetooth).toBe(true);
});

test('a key for a touch is taken back after ten seconds, and when its person leaves too early', async () => {
  unlock.mockImplementation(after(1));
  const { unmount } = await start('dormakaba');
  await seconds(11);
  expect(onEnd).toHaveBeenCalledTimes(1);
  await unmount();
  expect(takeBack).toHaveBeenCalledTimes(1);

  const early = await start('dormakaba');
  await early.unmount();
  expect(takeBack).toHaveBeenCalledTimes(1);
  await seconds(1);
  expect(takeBack).toHaveBeenCalledTimes(2);
});
