import { useState } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
import { selectPopulatedBuilding } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getHomepage } from '@/features/home-building/api';
import type { HomePageRecord } from '@/features/home-building/records';

export type HomepageData = HomePageRecord & { backgroundImage: string };

/** The layout of the building's home page, for its header. Without it the header stays plain. */
export function useHomepageData() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const backgroundImage = useAppSelector(selectPopulatedBuilding)?.image ?? '';
  const [homepage, setHomepage] = useState<HomePageRecord | null>(null);

  useBackgroundLoad({
    key: buildingId,
    load: getHomepage,
    onAnswer: ({ data }) => setHomepage(data),
  });

  return homepage && { ...homepage, backgroundImage };
}
