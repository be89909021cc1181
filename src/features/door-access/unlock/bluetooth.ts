import { showMessage } from '@/core/flashMessage';
import { getBluetoothPermissions } from '@/platform/bluetooth';

/**
 * Asks for what the phone needs to open a lock, one permission after the other, and tells whether it
 * has all of it. The first refusal ends the questions.
 */
export async function requestBluetoothPermissions(showMessages = true): Promise<boolean> {
  try {
    for (const { name, check, request } of await getBluetoothPermissions()) {
      const state = await check();
      const answer = state === 'denied' ? await request() : state;
      if (answer === 'granted' || answer === 'limited') continue;
      if (showMessages) {
        const subject = name ? `Permission ${name}` : 'Bluetooth permissions';
        const isAsked = state === 'denied';
        const verb = name ? 'is' : 'are';
        const message = isAsked ? `${subject} denied` : `${subject} ${verb} unavailable or blocked`;
        showMessage({ type: 'warning', message });
      }
      return false;
    }
    return true;
  } catch (error) {
    console.error('Error requesting Bluetooth permissions:', error);
    return false;
  }
}

/** Whether the person has refused something, which only the phone's settings can change. */
export async function isBluetoothRefused(): Promise<boolean> {
  const permissions = await getBluetoothPermissions();
  const states = await Promise.all(permissions.map(({ check }) => check()));
  return states.some((state) => state === 'denied' || state === 'blocked');
}
