import { Platform } from 'react-native';
import type { Permission, PermissionStatus } from 'react-native-permissions';
import { getSimulatedBluetooth } from './doorModules/doorModule';

export type BluetoothPermission = {
  /** The system's own name; an iPhone has one permission only, which needs none. */
  name?: string;
  check: () => Promise<PermissionStatus>;
  request: () => Promise<PermissionStatus>;
};

const ANDROID_12 = 31;

async function ofThisPhone(): Promise<BluetoothPermission[]> {
  const { check, PERMISSIONS, request, requestMultiple } = await import('react-native-permissions');
  const { ANDROID, IOS } = PERMISSIONS;
  if (Platform.OS === 'ios') {
    return [{ check: () => check(IOS.BLUETOOTH), request: () => request(IOS.BLUETOOTH) }];
  }
  const permission = (name: Permission) => ({
    name,
    check: () => check(name),
    request: () => request(name),
  });
  const location = permission(ANDROID.ACCESS_FINE_LOCATION);
  // Up to version 11, whoever may know where the phone is may also search for locks.
  if (Number(Platform.Version) < ANDROID_12) return [location];

  // From then on, the precise location is given only together with the approximate one.
  const { ACCESS_FINE_LOCATION: precise, ACCESS_COARSE_LOCATION: approximate } = ANDROID;
  const request12 = async () => (await requestMultiple([precise, approximate]))[precise];
  return [
    permission(ANDROID.BLUETOOTH_SCAN),
    permission(ANDROID.BLUETOOTH_CONNECT),
    { ...location, request: request12 },
  ];
}

/** What the phone has to allow before it opens a lock, in the order in which it is asked. */
export async function getBluetoothPermissions(): Promise<BluetoothPermission[]> {
  const simulated = await getSimulatedBluetooth();
  if (!simulated) return ofThisPhone();
  return [{ check: async () => simulated, request: async () => simulated }];
}
