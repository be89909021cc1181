import { useNavigation } from '@react-navigation/native';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import type { RoomItem } from '../records';
import type { GuidedPlace, RoomsRecord } from './record';

/** Leads from item to item and from room to room on the same screen, and to the camera. */
export function useGuidedPlace({ kind, id }: RoomsRecord, { selectedRoomId }: GuidedPlace) {
  const navigation = useNavigation<ScreenNavigation>();
  const show = (roomId: number, itemId: number | null) =>
    navigation.setParams({ selectedRoomId: roomId, showSpecificRoomItemId: itemId });

  return {
    openRoom: (roomId: number) => show(roomId, null),
    /** None shows the items of the room. */
    openItem: (itemId: number | null) => show(selectedRoomId, itemId),
    openCamera: (roomItem: RoomItem) =>
      navigation.navigate(SCREEN_NAMES.APP_CAMERA_VIEW, {
        inspectionId: id,
        roomId: selectedRoomId,
        roomItem,
        destination: kind === 'checklist' ? 'Checklist' : 'Inspection',
      }),
  };
}
