import { selectBuildingFeedFlags, selectBuildingIdFromSession } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { getPackagesSettings } from './api';

/** What a building has settled for its packages: the own one, or that of a resident or a package. */
export function usePackagesSettings(givenId?: number) {
  const ownId = useAppSelector(selectBuildingIdFromSession);
  const buildingId = givenId ?? ownId;
  const { packagesD2DAvailable } = useAppSelector(selectBuildingFeedFlags);
  const { data, ...request } = useRequest(
    () => getPackagesSettings(Number(buildingId)),
    buildingId && ['packageSettings', buildingId],
  );
  const settings = data?.data;
  return {
    ...request,
    settings,
    /** Whether packages are brought to the door. The mode may be left on where that was given up. */
    delivers: Boolean(packagesD2DAvailable && settings?.d2dMode),
  };
}
