import { createContext, use, type ReactNode } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { askAgain } from '@/core/requests/askAgain';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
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
  const homepage = useRequest(load, buildingId);
  // Where the app begins, nobody should have to ask for the page once the server is back.
  const isMissing = homepage.error !== '' && !homepage.data;
  useBackgroundLoad({
    key: isMissing ? buildingId : null,
    load: (id) => askAgain(() => getHomepage(id)),
    onAnswer: homepage.reload,
  });
  return homepage;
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
