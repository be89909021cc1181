import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import type { Picture } from '@/platform/photos';
import { GuidedRoom } from '../rooms/GuidedRoom';
import { useInspectionRooms } from './useInspectionRooms';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    GuidedInternalInspectionInvestigate: {
      selectedRoomId: number;
      /** None shows the items of the room. */
      showSpecificRoomItemId?: number | null;
      /** What the camera couldn't send of that item. */
      unsentPhotos?: Picture[];
    };
  }
}

/** A room of an inspection that leads from item to item. */
export function GuidedInspectionInvestigate({
  navigation,
  route,
}: ScreenProps<'GuidedInternalInspectionInvestigate'>) {
  const { selectedRoomId, showSpecificRoomItemId, unsentPhotos } = route.params;
  const record = useInspectionRooms();
  if (!record) return null;

  const show = (roomId: number, itemId: number | null) =>
    navigation.setParams({
      selectedRoomId: roomId,
      showSpecificRoomItemId: itemId,
      unsentPhotos: undefined,
    });
  const showRun = () => navigation.popTo(SCREEN_NAMES.APP_COMPLETE_INTERNAL_INSPECTION);
  return (
    <GuidedRoom
      record={record}
      roomId={selectedRoomId}
      itemId={showSpecificRoomItemId}
      unsentPhotos={unsentPhotos}
      openRoom={(roomId) => show(roomId, null)}
      openItem={(itemId) => show(selectedRoomId, itemId)}
      openCamera={(roomItem) =>
        navigation.navigate(SCREEN_NAMES.APP_CAMERA_VIEW, {
          inspectionId: record.id,
          roomId: selectedRoomId,
          roomItem,
          destination: 'Inspection',
        })
      }
      onClose={showRun}
      onFinish={showRun}
    />
  );
}
