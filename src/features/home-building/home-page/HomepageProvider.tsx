import { createContext, use, type ReactNode } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { getHomepage } from '../api';

function useHomepageRequest() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const load = async () => {
    if (buildingId === null) return undefined;
    try {
      return (await getHomepage(buildingId)).data;
    } catch (failure) {
      console.warn('Error fetching data:', failure);
      throw failure;
    }
  };
  return useRequest(load, buildingId);
}

const HomepageContext = createContext<ReturnType<typeof useHomepageRequest> | null>(null);

/**
 * Loads the record of the building's home page while the app starts, so that the page begins with
 * it. The page and its header share the one record.
 */
export function HomepageProvider({ children }: { children: ReactNode }) {
  return <HomepageContext value={useHomepageRequest()}>{children}</HomepageContext>;
}

export function useHomepage() {
  const homepage = use(HomepageContext);
  if (!homepage) throw new Error('The home page needs its provider.');
  return homepage;
}
