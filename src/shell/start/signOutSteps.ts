import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { onSignOut } from '@/core/session/signOut';
import { storage } from '@/platform/storage';
import { webData } from '@/platform/webData';

/** A door's key may still be ready, from this run of the app or from one that has ended meanwhile. */
export async function takeBackKey() {
  if ((await storage.getItem(DeviceStorageKeys.READY_KEY)) === null) return;
  await (await import('@/features/door-access/vendors/readyKey')).takeBackKey();
}

/** Photos and documents that nothing on the device speaks of any more were sent, or given up. */
export async function forgetSentFiles() {
  const stored = await Promise.all((await storage.getKeys()).map(storage.getItem));
  const { keptFiles } = await import('@/platform/keptFiles');
  await keptFiles.forgetSent((name) => stored.some((text) => text?.includes(name)));
}

/*
 * What a session leaves on this phone and with others may date from an earlier start, and the checks
 * of this one may sign its person out before the app has loaded. So these steps stand from the
 * beginning; their code loads when somebody leaves.
 */
onSignOut('staff calls', {
  withLastToken: async (token) => (await import('../main-stack/staffLine')).leaveLine(token),
});
onSignOut('push: topics', {
  clear: async () => (await import('../push/userTopics')).unsubscribeTopics(),
});
onSignOut('push: notices', {
  clear: async () => (await import('@/platform/localNotices')).localNotices.clear(),
});
onSignOut('recordings', {
  clear: async () => (await import('@/platform/soundFile')).forgetSounds(),
});
onSignOut('photos', {
  clearWork: async () => (await import('@/platform/photos')).photos.forgetAll(),
});
onSignOut('ready key', { clear: takeBackKey });
onSignOut('payment under way', {
  clear: () => storage.removeItem(DeviceStorageKeys.PAYMENT_UNDER_WAY),
});
onSignOut('web pages', { clear: webData.clear });
