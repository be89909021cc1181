import { browserStore } from './browserStore';
import type { DeviceInfo } from './device';
import { settings } from './settings';

export const device: DeviceInfo = {
  appVersion: String(settings.APP_VERSION ?? ''),
  bundleId: '',
  async uniqueId() {
    const stored = await browserStore.getItem('deviceId');
    if (stored) return stored;
    const id = Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) =>
      byte.toString(16).padStart(2, '0'),
    ).join('');
    await browserStore.setItem('deviceId', id);
    return id;
  },
  name: 'Browser',
  platform: 'web',
};
