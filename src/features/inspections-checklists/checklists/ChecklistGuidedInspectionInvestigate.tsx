import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import type { Picture } from '@/platform/photos';
import { GuidedRoom } from '../rooms/GuidedRoom';
import { useChecklistRooms } from './useChecklistRooms';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ChecklistGuidedInspectionInvestigate: {
      selectedRoomId: number;
      revisionMode?: boolean;
      /** None shows the items of the room. */
      showSpecificRoomItemId?: number | null;
      checklistId?: number;
      /** What the camera couldn't send of that item. */
      unsentPhotos?: Picture[];
    };
  }
}

/** A room of a checklist that leads from item to item. */
export function ChecklistGuidedInspectionInvestigate({
  navigation,
  route,
}: ScreenProps<'ChecklistGuidedInspectionInvestigate'>) {
  const { selectedRoomId, revisionMode, showSpecificRoomItemId, unsentPhotos } = route.params;
  const { checklist, record } = useChecklistRooms(route.params.checklistId);

  if (!record) return null;
  const show = (roomId: number, itemId: number | null) =>
    navigation.setParams({
      selectedRoomId: roomId,
      showSpecificRoomItemId: itemId,
      unsentPhotos: undefined,
    });
  return (
    <GuidedRoom
      record={record}
      roomId={selectedRoomId}
      itemId={showSpecificRoomItemId}
      unsentPhotos={unsentPhotos}
      revisionMode={revisionMode}
      openRoom={(roomId) => show(roomId, null)}
      openItem={(itemId) => show(selectedRoomId, itemId)}
      openCamera={(roomItem) =>
        navigation.navigate(SCREEN_NAMES.APP_CAMERA_VIEW, {
          inspectionId: record.id,
          roomId: selectedRoomId,
          roomItem,
          destination: 'Checklist',
        })
      }
      onClose={() =>
        navigation.popTo('ChecklistInspection', { revisionMode, checklistId: record.id })
      }
      onFinish={() =>
        navigation.navigate('ChecklistSignatureAddition', {
          checklistId: record.id,
          isGuided: checklist.isGuided,
          revisionMode,
          name: checklist.name,
        })
      }
    />
  );
}
