import type { ReactNode } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { selectPopulatedBuilding } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getHomepage } from '../api';

async function load(buildingId: number) {
  try {
    return await getHomepage(buildingId);
  } catch (failure) {
    console.warn('Error fetching data:', failure);
    throw failure;
  }
}

/** What the building shows on its home page. */
export function useHomepage() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  return useRequest(() => load(Number(buildingId)), buildingId && ['home-page', buildingId]);
}

/** Whether the page begins with a picture, which its header lies over. */
export function useHasPicture() {
  const { data } = useHomepage();
  const image = useAppSelector(selectPopulatedBuilding)?.image;
  return Boolean(data?.buildingImageEnabled && image);
}

/** Loads the page while the app starts, so that people arrive at it complete. */
export function HomepageProvider({ children }: { children: ReactNode }) {
  useHomepage();
  return children;
}
