import { Platform } from 'react-native';
import {
  check,
  PERMISSIONS,
  request,
  requestMultiple,
  type Permission,
  type PermissionStatus,
} from 'react-native-permissions';
import { getSimulatedBluetooth } from './doorModules/doorModule';

export type BluetoothPermission = {
  /** The system's own name; an iPhone has one permission only, which needs none. */
  name?: string;
  check: () => Promise<PermissionStatus>;
  request: () => Promise<PermissionStatus>;
};

const { ANDROID, IOS } = PERMISSIONS;
const permission = (name: Permission): BluetoothPermission => ({
  name,
  check: () => check(name),
  request: () => request(name),
});

/** From version 12 on, Android gives the precise location only together with the approximate one. */
const preciseLocation: BluetoothPermission = {
  ...permission(ANDROID.ACCESS_FINE_LOCATION),
  async request() {
    const names = [ANDROID.ACCESS_FINE_LOCATION, ANDROID.ACCESS_COARSE_LOCATION] as const;
    return (await requestMultiple([...names]))[ANDROID.ACCESS_FINE_LOCATION];
  },
};

const ANDROID_12 = 31;
function ofThisPhone(): BluetoothPermission[] {
  if (Platform.OS === 'ios') {
    return [{ check: () => check(IOS.BLUETOOTH), request: () => request(IOS.BLUETOOTH) }];
  }
  // Up to version 11, whoever may know where the phone is may also search for locks.
  if (Number(Platform.Version) < ANDROID_12) return [permission(ANDROID.ACCESS_FINE_LOCATION)];
  const [scan, connect] = [ANDROID.BLUETOOTH_SCAN, ANDROID.BLUETOOTH_CONNECT];
  return [permission(scan), permission(connect), preciseLocation];
}

/** What the phone has to allow before it opens a lock, in the order in which it is asked. */
export async function getBluetoothPermissions(): Promise<BluetoothPermission[]> {
  const simulated = await getSimulatedBluetooth();
  if (!simulated) return ofThisPhone();
  return [{ check: async () => simulated, request: async () => simulated }];
}
