import { Platform } from 'react-native';
import { request } from 'react-native-permissions';
import { requestBluetoothPermissions } from './bluetooth';

jest.mock('react-native-permissions', () => {
  const ANDROID = Object.fromEntries(
    ['BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT', 'ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION'].map(
      (name) => [name, name],
    ),
  );
  return {
    PERMISSIONS: { ANDROID, IOS: {} },
    // Older systems have no Bluetooth permissions.
    check: async (name: string) => (name === 'ACCESS_FINE_LOCATION' ? 'granted' : 'denied'),
    request: jest.fn(async () => 'blocked'),
  };
});

test.each([
  [30, true, 0],
  [31, false, 1],
])('on Android with API %i the answer is %s after %i questions', async (version, answer, count) => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version as never);
  jest.mocked(request).mockClear();
  expect(await requestBluetoothPermissions(false)).toBe(answer);
  expect(request).toHaveBeenCalledTimes(count);
});
