import type { ScreenProps } from '@/core/navigation';
import { useChecklistRooms } from '../checklists/useChecklistRooms';
import { useInspectionRooms } from '../inspections/useInspectionRooms';
import type { RoomItem } from '../records';
import { RoomCamera } from '../rooms/RoomCamera';

type Props = ScreenProps<'APP_CAMERA_VIEW'>;

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_CAMERA_VIEW: {
      /** Of the checklist or the inspection. */
      inspectionId: number;
      roomId: number;
      roomItem: RoomItem;
      destination?: 'Checklist' | 'Inspection';
    };
  }
}

/** The photos of an item come first; then its page opens. */
export const CameraView = (props: Props) =>
  props.route.params.destination === 'Checklist' ? (
    <ChecklistCamera {...props} />
  ) : (
    <InspectionCamera {...props} />
  );

function ChecklistCamera({ navigation, route }: Props) {
  const { inspectionId, roomId, roomItem } = route.params;
  const { record } = useChecklistRooms(inspectionId);
  if (!record) return null;
  return (
    <RoomCamera
      record={record}
      roomId={roomId}
      item={roomItem}
      onDone={() =>
        // In the camera's place, unless the room is open below it.
        navigation.popTo('ChecklistGuidedInspectionInvestigate', {
          checklistId: inspectionId,
          selectedRoomId: roomId,
          showSpecificRoomItemId: roomItem.id,
          revisionMode: false,
        })
      }
    />
  );
}

function InspectionCamera({ navigation, route }: Props) {
  const { roomId, roomItem } = route.params;
  const record = useInspectionRooms({ isLoaded: true });
  if (!record) return null;
  return (
    <RoomCamera
      record={record}
      roomId={roomId}
      item={roomItem}
      onDone={() =>
        navigation.popTo('GuidedInternalInspectionInvestigate', {
          selectedRoomId: roomId,
          showSpecificRoomItemId: roomItem.id,
        })
      }
    />
  );
}
