import { selectBuildingIdFromSession } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { getPackagesSettings } from './api';

/** What a building has settled for its packages: the own one, or that of a resident or a package. */
export function usePackagesSettings(givenId?: number) {
  const ownId = useAppSelector(selectBuildingIdFromSession);
  const buildingId = givenId ?? ownId;
  const { data, ...request } = useRequest(
    () => getPackagesSettings(Number(buildingId)),
    buildingId && ['packageSettings', buildingId],
  );
  return { ...request, settings: data?.data };
}
