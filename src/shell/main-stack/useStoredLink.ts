import { useEffect } from 'react';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { followUp } from '@/core/requests/followUp';
import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { storage } from '@/platform/storage';

const { DEEPLINK } = DeviceStorageKeys;

/** A link to the amenities that came before anybody was signed in is followed now. */
async function getDeeplink() {
  const url = await storage.getItem(DEEPLINK);
  if (!url?.endsWith('amenities')) return;
  await storage.removeItem(DEEPLINK);
  NavigationService.returnWhenThere(SCREEN_NAMES.APP_RESERVATIONS);
}

export function useStoredLink(isReady: boolean) {
  useEffect(() => {
    if (isReady) followUp('The stored link could not be followed', getDeeplink);
  }, [isReady]);
}
