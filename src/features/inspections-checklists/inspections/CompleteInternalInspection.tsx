import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { SPACE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useIsUnsaved } from '../data/unsavedRooms';
import type { InspectionRoom } from '../records';
import { Progress } from '../rooms/Progress';
import { RoomList } from '../rooms/RoomList';
import { beginsWithCamera, isOpenItem, progressOf } from '../rooms/rooms';
import { InspectionFacts } from './InspectionFacts';
import { InspectionSummary } from './InspectionSummary';
import { showInspectionEnd } from './showEnd';
import { useOpenInspection } from './useOpenInspection';

/** An inspection on its way: its rooms, and the summary at the end. */
export function CompleteInternalInspection({
  navigation,
}: ScreenProps<'CompleteInternalInspection'>) {
  const inspection = useOpenInspection();
  const [isEnding, setIsEnding] = useState(false);
  const isWaiting = useIsUnsaved({ kind: 'inspection', id: inspection?.id ?? 0 });

  if (!inspection) return null;
  const { id, name, status, guided, rooms = [] } = inspection;
  // By a colleague, as long as this page is there.
  const isCompleted = status === 'completed';

  const openRoom = (room: InspectionRoom) => {
    const roomId = room.id;
    if (!guided) {
      navigation.navigate(SCREEN_NAMES.APP_NOT_GUIDED_INSPECTION_INVESTIGATE, {
        selectedRoomId: roomId,
      });
      return;
    }
    const item = room.roomItems.find((one) => isOpenItem(one));
    if (item && beginsWithCamera(item) && !isWaiting(room)) {
      const camera = {
        inspectionId: id,
        roomId,
        roomItem: item,
        destination: 'Inspection',
      } as const;
      navigation.navigate(SCREEN_NAMES.APP_CAMERA_VIEW, camera);
      return;
    }
    navigation.navigate(SCREEN_NAMES.APP_GUIDED_INSPECTION_INVESTIGATE, {
      selectedRoomId: roomId,
      showSpecificRoomItemId: item?.id ?? null,
    });
  };

  return (
    <FormPage
      contentStyle={styles.content}
      footer={
        !isCompleted && (
          <Button
            size="large"
            disabled={!rooms.every((room) => room.isCheckedByUser && !isWaiting(room))}
            onPress={() => setIsEnding(true)}
          >
            Complete Inspection
          </Button>
        )
      }
    >
      <InspectionFacts inspection={inspection} badgeColor="blue" />
      <Progress value={progressOf({ rooms, isGuided: guided })} />
      <RoomList
        rooms={rooms}
        isUnsaved={isWaiting}
        isGuided={guided}
        // What came too late can still be read.
        onOpen={isCompleted && !rooms.some(isWaiting) ? undefined : openRoom}
      />
      <InspectionSummary
        inspection={inspection}
        isVisible={isEnding}
        onClose={() => setIsEnding(false)}
        onDone={() => showInspectionEnd(navigation, name)}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ content: { gap: SPACE.large, paddingTop: SPACE.large } });
