import { CheckCircleIcon } from 'phosphor-react-native/src/icons/CheckCircle';
import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import {
  COLOR_BLACK_600,
  COLOR_GREEN_500,
  COLOR_PRIMARY,
  COLOR_RED_400,
  COLOR_RED_500,
  ERROR_COLOR,
  LIST_ROW,
  SPACE,
} from '@/components/theme/tokens';
import { useHasLargeText } from '@/components/useHasLargeText';
import type { InspectionRoom } from '../records';
import { isOpenItem, isOpenRoom } from './rooms';

type Props = {
  rooms: InspectionRoom[];
  /** What was entered there waits to be saved. */
  isUnsaved: (room: InspectionRoom) => boolean;
  isGuided?: boolean;
  /** Only what was sent back can be opened. */
  revisionMode?: boolean;
  /** Without it there is nothing to change any more. */
  onOpen?: (room: InspectionRoom) => void;
};

/** The rooms of a checklist or an inspection, each with what is done and its button. */
export function RoomList({
  rooms,
  isUnsaved,
  isGuided = false,
  revisionMode = false,
  onOpen,
}: Props) {
  const lines = useHasLargeText() ? 2 : 1;
  return (
    <View>
      {rooms.map((room) => {
        const isWaiting = isUnsaved(room);
        const isOpen = isOpenRoom(room, revisionMode) || isWaiting;
        const all = room.roomItems.length;
        const done = room.roomItems.filter((item) => !isOpenItem(item, revisionMode)).length;
        const action = !isOpen ? 'Edit' : revisionMode ? 'Update' : 'Start';
        return (
          <View key={room.id} style={styles.row}>
            {isOpen ? (
              <XCircleIcon size={24} color={COLOR_RED_500} />
            ) : (
              <CheckCircleIcon size={24} color={COLOR_GREEN_500} />
            )}
            <View style={styles.texts}>
              <Text size="large" numberOfLines={lines} style={styles.name}>
                {room.name}
              </Text>
              <Text style={styles.count}>
                {isGuided ? `${done}/${all} objects` : `${all} objects`}
              </Text>
              {isWaiting && <Text style={styles.waiting}>Not saved yet</Text>}
            </View>
            {onOpen && (isOpen || !revisionMode) && (
              <Button
                bordered={isOpen}
                transparent={!isOpen}
                accessibilityLabel={`${action} ${room.name}`}
                onPress={() => onOpen(room)}
                style={[styles.button, revisionMode && styles.update]}
                placeholderStyle={[styles.label, revisionMode && styles.updateLabel]}
              >
                {action}
              </Button>
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    ...LIST_ROW,
    minHeight: 64,
    paddingVertical: SPACE.small,
  },
  texts: { flex: 1 },
  name: { fontWeight: '500' },
  count: { color: COLOR_BLACK_600 },
  waiting: { color: ERROR_COLOR },
  button: { minHeight: 44, minWidth: 76, paddingHorizontal: SPACE.medium },
  label: { fontSize: 16, color: COLOR_PRIMARY },
  update: { borderColor: COLOR_RED_400 },
  updateLabel: { color: COLOR_RED_400 },
});
