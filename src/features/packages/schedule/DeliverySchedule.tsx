import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { selectBuildingFeedFlags, selectBuildingIdFromSession } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { getPackagesSettings } from '../api';
import { LockedPage } from './LockedPage';
import { OffPage } from './OffPage';
import { Schedule } from './Schedule';

/** The deliveries that residents have asked for, day by day. */
export function DeliverySchedule() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const { packagesD2DAvailable } = useAppSelector(selectBuildingFeedFlags);
  const { data, error, reload } = useRequest(
    () => getPackagesSettings(Number(buildingId)),
    buildingId,
  );

  if (!packagesD2DAvailable) return <LockedPage />;
  if (error) {
    return <LoadFailure error="There was an error loading the settings." onRetry={reload} />;
  }
  if (!data) return <Loading />;
  if (!data.data.d2dMode) return <OffPage />;
  return <Schedule settings={data.data} />;
}
