import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { OpenRoom } from '../rooms/OpenRoom';
import { useInspectionRooms } from './useInspectionRooms';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    NotGuidedInternalInspectionInvestigate: { selectedRoomId: number };
  }
}

/** A room of an inspection without guidance. */
export function NotGuidedInspectionInvestigate({
  navigation,
  route,
}: ScreenProps<'NotGuidedInternalInspectionInvestigate'>) {
  const record = useInspectionRooms();
  if (!record) return null;
  return (
    <OpenRoom
      record={record}
      roomId={route.params.selectedRoomId}
      openRoom={(selectedRoomId) => navigation.setParams({ selectedRoomId })}
      onFinish={() => navigation.popTo(SCREEN_NAMES.APP_COMPLETE_INTERNAL_INSPECTION)}
    />
  );
}
