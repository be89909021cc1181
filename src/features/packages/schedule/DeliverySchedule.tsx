import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import { loadText } from '@/core/utils/loadText';
import { usePackagesSettings } from '../usePackagesSettings';
import { LockedPage } from './LockedPage';
import { OffPage } from './OffPage';
import { Schedule } from './Schedule';

/** The deliveries that residents have asked for, day by day. */
export function DeliverySchedule() {
  const { packagesD2DAvailable } = useAppSelector(selectBuildingFeedFlags);
  const { settings, error, reload } = usePackagesSettings();

  if (!packagesD2DAvailable) return <LockedPage />;
  if (settings) return settings.d2dMode ? <Schedule settings={settings} /> : <OffPage />;
  if (!error) return <Loading />;
  const text = loadText(error, 'There was an error loading the settings.');
  return <LoadFailure error={text} onRetry={reload} />;
}
