import { FunnelSimpleIcon } from 'phosphor-react-native/src/icons/FunnelSimple';
import { XIcon } from 'phosphor-react-native/src/icons/X';
import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { getTrimmedString } from '@/core/utils/text';
import { chosenState } from '../chosenState';
import { Modal } from '../dialogs/Modal';
import { Checkmark } from '../icons/pictures/Checkmark';
import { ChevronRight } from '../icons/pictures/ChevronRight';
import { Text } from '../Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_300,
  COLOR_BLACK_800,
  COLOR_GREY_300,
  COLOR_PRIMARY,
  RADIUS,
} from '../theme/tokens';
import { Touchable } from '../Touchable';
import { useHasLargeText } from '../useHasLargeText';

type SelectorItem = { id: number | string; title: string };

type Props<Item> = {
  itemsToSelect: Item[];
  handleSelectValue: (item: Item) => void;
  /** What is chosen at first. */
  value?: Item | null;
  placeholder?: string;
  /** Adds a cross while something is chosen. */
  onClear?: () => void;
  /** A field of a form, where something is always chosen, and no filter of a list. */
  isField?: boolean;
};

const TOP = 150;
const CAPTION_LENGTH = 7;

/** A small box with a floating list of choices. */
export function Selector<Item extends SelectorItem>({
  itemsToSelect,
  handleSelectValue,
  value,
  placeholder = 'Filter by',
  onClear,
  isField = false,
}: Props<Item>) {
  const [chosen, setChosen] = useState(value);
  const [isOpen, setIsOpen] = useState(false);
  const { height } = useWindowDimensions();
  const hasLargeText = useHasLargeText();

  const choose = (item: Item) => {
    setChosen(item);
    setIsOpen(false);
    handleSelectValue(item);
  };
  const clear = () => {
    setChosen(null);
    onClear?.();
  };
  const canClear = Boolean(onClear && chosen);
  const color = isField ? COLOR_BLACK_800 : COLOR_BLACK_300;

  return (
    <View style={[styles.place, hasLargeText && styles.wide]}>
      <Touchable
        aria-expanded={isOpen}
        hitSlop={4}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.box}
      >
        {!isField && !hasLargeText && <FunnelSimpleIcon size={16} color={COLOR_BLACK_300} />}
        <Text numberOfLines={1} size="caption" style={[styles.caption, isField && styles.value]}>
          {(isField ? chosen?.title : getTrimmedString(chosen?.title, CAPTION_LENGTH)) ||
            placeholder}
        </Text>
        {!canClear && <ChevronRight fill={color} style={isOpen ? styles.up : styles.down} />}
      </Touchable>
      {canClear && (
        <Touchable accessibilityLabel="Clear filter" onPress={clear} style={styles.clear}>
          <XIcon size={16} color={COLOR_BLACK_800} />
        </Touchable>
      )}
      <Modal
        isVisible={isOpen}
        onBackdropPress={() => setIsOpen(false)}
        swipeDirection={null}
        animationInTiming={0}
        animationOutTiming={0}
        backdropOpacity={0}
        accessibilityLabel={placeholder}
        contentContainerStyle={[styles.list, { maxHeight: height - TOP - 16 }]}
      >
        {itemsToSelect.map((item) => {
          const isChosen = item.id === chosen?.id;
          return (
            <Pressable
              key={item.id}
              accessibilityRole="button"
              accessibilityLabel={item.title}
              {...chosenState(isChosen)}
              onPress={() => choose(item)}
              style={({ pressed }) => [
                styles.row,
                isChosen ? styles.chosen : pressed && styles.pressedRow,
              ]}
            >
              <Text style={[styles.title, isChosen && styles.chosenTitle]}>{item.title}</Text>
              {isChosen && <Checkmark fill={COLOR_BASE_WHITE} />}
            </Pressable>
          );
        })}
      </Modal>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { width: '33.3%', minWidth: 124 },
  wide: { minWidth: 150 },
  box: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: COLOR_BLACK_300,
    borderRadius: RADIUS.small,
  },
  caption: { flex: 1, color: COLOR_BLACK_300 },
  value: { fontSize: 14, color: COLOR_BLACK_800 },
  clear: {
    position: 'absolute',
    right: 0,
    top: -4,
    width: 40,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  down: { transform: [{ rotate: '90deg' }] },
  up: { transform: [{ rotate: '-90deg' }] },
  list: {
    position: 'absolute',
    top: TOP,
    right: 10,
    marginHorizontal: 0,
    padding: 0,
    borderRadius: RADIUS.small,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.24)',
  },
  row: {
    minWidth: 170,
    maxWidth: 280,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    padding: 10,
  },
  pressedRow: { backgroundColor: COLOR_GREY_300 },
  chosen: { backgroundColor: COLOR_PRIMARY },
  title: { flexShrink: 1 },
  chosenTitle: { color: COLOR_BASE_WHITE },
});
