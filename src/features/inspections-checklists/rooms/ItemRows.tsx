import { ArrowRightIcon } from 'phosphor-react-native/src/icons/ArrowRight';
import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, LIST_ROW, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { RoomItem } from '../records';
import { isOpenItem } from './rooms';

type Props = {
  items: RoomItem[];
  revisionMode: boolean;
  /** What was not sent back stays as it is. */
  isLocked: (item: RoomItem) => boolean;
  onOpen: (item: RoomItem) => void;
};

export const ItemRows = ({ items, revisionMode, isLocked: isLockedItem, onOpen }: Props) => (
  <View>
    {items.map((item) => {
      const isOpen = isOpenItem(item, revisionMode);
      const isLocked = isLockedItem(item);
      return (
        <Touchable
          key={item.id}
          accessibilityLabel={`${item.name}, ${isOpen ? 'to do' : 'done'}`}
          disabled={isLocked}
          onPress={() => onOpen(item)}
          style={[styles.row, isLocked && styles.locked]}
        >
          {!isLocked && <XCircleIcon size={24} color={isOpen ? '#CD1515' : '#199F1F'} />}
          <Text size="large" style={styles.name}>
            {item.name}
          </Text>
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
  name: { flex: 1, fontWeight: 'bold' },
});
