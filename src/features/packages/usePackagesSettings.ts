import { selectBuildingIdFromSession } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { getPackagesSettings } from './api';

/** What the building has settled for its packages. */
export function usePackagesSettings() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const { data, ...request } = useRequest(
    () => getPackagesSettings(Number(buildingId)),
    buildingId && ['packageSettings', buildingId],
  );
  return { ...request, settings: data?.data };
}
