import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { GuidedRoom } from '../rooms/GuidedRoom';
import type { GuidedPlace } from '../rooms/record';
import { useInspectionRooms } from './useInspectionRooms';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    GuidedInternalInspectionInvestigate: GuidedPlace;
  }
}

/** A room of an inspection that leads from item to item. */
export function GuidedInspectionInvestigate({
  navigation,
  route,
}: ScreenProps<'GuidedInternalInspectionInvestigate'>) {
  const record = useInspectionRooms();
  if (!record) return null;

  const showRun = () => navigation.popTo(SCREEN_NAMES.APP_COMPLETE_INTERNAL_INSPECTION);
  return <GuidedRoom record={record} place={route.params} onClose={showRun} onFinish={showRun} />;
}
