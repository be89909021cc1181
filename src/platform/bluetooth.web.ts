import type { BluetoothPermission } from './bluetooth';
import { getSimulatedBluetooth } from './doorModules/doorModule';

/** A browser opens no lock by itself; on a developer's machine the sandbox plays a phone. */
export async function getBluetoothPermissions(): Promise<BluetoothPermission[]> {
  const state = (await getSimulatedBluetooth()) ?? 'unavailable';
  return [{ check: async () => state, request: async () => state }];
}
