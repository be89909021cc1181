import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/Badge';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useIsUnsaved } from '../data/unsavedRooms';
import type { AssignedChecklist, InspectionRoom } from '../records';
import { Progress } from '../rooms/Progress';
import { RoomList } from '../rooms/RoomList';
import { beginsWithCamera, isOpenItem, isOpenRoom, progressOf } from '../rooms/rooms';
import { roomsOf } from './rooms';
import { isStartable } from './status';

type Props = {
  navigation: ScreenProps<'ChecklistInspection'>['navigation'];
  checklist: AssignedChecklist;
  revisionMode: boolean;
};

/** The rooms of an apartment that somebody moves into or out of. */
export function MoveChecklist({ navigation, checklist, revisionMode }: Props) {
  const { id, name, isGuided, resident, status } = checklist;
  const rooms = roomsOf(checklist);
  const isWaiting = useIsUnsaved({ kind: 'checklist', id });
  // On this device or another, as long as this page is there.
  const isSigned = !isStartable(status);

  const openRoom = (room: InspectionRoom) => {
    const place = { checklistId: id, selectedRoomId: room.id, revisionMode };
    if (!isGuided) return navigation.navigate('ChecklistInspectionInvestigate', place);

    const next = revisionMode ? undefined : room.roomItems.find((item) => isOpenItem(item));
    if (next && beginsWithCamera(next) && !isWaiting(room)) {
      return navigation.navigate(SCREEN_NAMES.APP_CAMERA_VIEW, {
        inspectionId: id,
        roomId: room.id,
        roomItem: next,
        destination: 'Checklist',
      });
    }
    navigation.navigate('ChecklistGuidedInspectionInvestigate', {
      ...place,
      showSpecificRoomItemId: next?.id ?? null,
    });
  };

  return (
    <FormPage
      contentStyle={styles.content}
      footer={
        !isSigned && (
          <Button
            size="large"
            disabled={rooms.some((room) => isOpenRoom(room, revisionMode) || isWaiting(room))}
            onPress={() =>
              navigation.navigate('ChecklistSignatureAddition', {
                checklistId: id,
                isGuided,
                revisionMode,
                name,
              })
            }
          >
            Complete Task
          </Button>
        )
      }
    >
      <View style={styles.row}>
        <Text size="heading" style={styles.bold}>
          Street address
        </Text>
        <Text size="heading" style={styles.bold}>
          {resident?.apartment ? `Apt #${resident.apartment}` : ''}
        </Text>
      </View>
      <Text size="large">{resident?.street}</Text>
      <View style={styles.row}>
        <Text size="large">Status</Text>
        <Badge color={status === 'Revision Requested' ? 'red' : 'green'} style={styles.badge}>
          {status}
        </Badge>
      </View>
      <Progress value={progressOf({ rooms, isGuided, revisionMode })} />
      <RoomList
        rooms={rooms}
        isUnsaved={isWaiting}
        isGuided={isGuided}
        revisionMode={revisionMode}
        // What came too late can still be read.
        onOpen={isSigned && !rooms.some(isWaiting) ? undefined : openRoom}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.large },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.small,
  },
  badge: { paddingHorizontal: SPACE.small },
  bold: { fontWeight: 'bold' },
});
