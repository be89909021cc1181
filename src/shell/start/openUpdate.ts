import { Platform } from 'react-native';
import { openAddress } from '@/core/links/openAddress';
import { device } from '@/platform/device';

export const extractAppleId = (link = '') => /\/id(\d+)/.exec(link)?.[1];

const openPlayStore = async () =>
  (await openAddress(`market://details?id=${device.bundleId}`, { schemes: ['market'] })) ||
  openAddress(`https://play.google.com/store/apps/details?id=${device.bundleId}`);

const openAppStore = async (id: string) =>
  (await openAddress(`itms-apps://apps.apple.com/app/id${id}`, { schemes: ['itms-apps'] })) ||
  openAddress(`https://apps.apple.com/app/id${id}`);

/** Leads to the update, and tells whether there is a way to it. */
export function openUpdate(appStoreLink?: string): boolean {
  if (Platform.OS !== 'ios') {
    openPlayStore();
    return true;
  }
  const id = extractAppleId(appStoreLink);
  if (id) openAppStore(id);
  return Boolean(id);
}
