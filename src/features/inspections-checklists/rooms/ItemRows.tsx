import { ArrowRightIcon } from 'phosphor-react-native/src/icons/ArrowRight';
import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, ERROR_COLOR, LIST_ROW, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { RoomItem } from '../records';
import { isOpenItem } from './rooms';

type Props = {
  items: RoomItem[];
  revisionMode: boolean;
  /** What was entered there waits to be saved. */
  isUnsaved: (item: RoomItem) => boolean;
  /** What was not sent back stays as it is. */
  isLocked: (item: RoomItem) => boolean;
  onOpen: (item: RoomItem) => void;
};

export const ItemRows = ({ items, revisionMode, onOpen, ...props }: Props) => (
  <View>
    {items.map((item) => {
      const isLocked = props.isLocked(item);
      const isUnsaved = props.isUnsaved(item);
      const isOpen = isOpenItem(item, revisionMode) || isUnsaved;
      const state = isUnsaved ? 'not saved yet' : isOpen ? 'to do' : 'done';
      return (
        <Touchable
          key={item.id}
          accessibilityLabel={`${item.name}, ${state}`}
          disabled={isLocked}
          onPress={() => onOpen(item)}
          style={[styles.row, isLocked && styles.locked]}
        >
          {!isLocked && <XCircleIcon size={24} color={isOpen ? '#CD1515' : '#199F1F'} />}
          <View style={styles.texts}>
            <Text size="large" style={styles.name}>
              {item.name}
            </Text>
            {isUnsaved && <Text style={styles.unsaved}>Not saved yet</Text>}
          </View>
          <ArrowRightIcon size={20} color={COLOR_BLACK_800} />
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: {
    ...LIST_ROW,
    minHeight: 56,
    paddingVertical: SPACE.small,
  },
  locked: { opacity: 0.3 },
  texts: { flex: 1 },
  name: { fontWeight: 'bold' },
  unsaved: { color: ERROR_COLOR },
});
