import { DotsThreeVerticalIcon } from 'phosphor-react-native/src/icons/DotsThreeVertical';
import { useRef, useState, type ComponentRef, type ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from './dialogs/Modal';
import { Text } from './Text';
import { COLOR_BASE_WHITE, COLOR_GREY_300, RADIUS } from './theme/tokens';
import { Touchable } from './Touchable';

export type DropdownActionItem = {
  label: string;
  icon?: ReactNode;
  /** The caller's own key of the action. */
  value?: unknown;
  isDisabled?: boolean;
};

type Props<Item extends DropdownActionItem, Id> = {
  data: Item[];
  /** Runs when the menu has gone, so that it may open something else. */
  onSelect: (item: Item, valueId: Id | 0) => void;
  /** Handed back with every choice. */
  valueId?: Id;
  /** Takes the place of the three dots. */
  customComponent?: ReactNode;
  modalStyles?: StyleProp<ViewStyle>;
  dotsStyle?: { color?: string; styles?: StyleProp<ViewStyle> };
};

const ROW_HEIGHT = 44;
const EDGE = 8;

/** A button with a small menu that opens just under it. */
export function DropdownActions<Item extends DropdownActionItem, Id = number>({
  data,
  onSelect,
  valueId,
  customComponent,
  modalStyles,
  dotsStyle,
}: Props<Item, Id>) {
  const trigger = useRef<ComponentRef<typeof View>>(null);
  const chosen = useRef<Item>(undefined);
  const [place, setPlace] = useState({ top: 0, right: 0 });
  const [isOpen, setIsOpen] = useState(false);
  const screen = useWindowDimensions();
  const insets = useSafeAreaInsets();

  const measure = () =>
    trigger.current?.measure((_x, y, width, height, _pageX, pageY) => {
      // A long menu moves up as far as it can, and scrolls when that isn't enough.
      const highest = insets.top + EDGE;
      const lowest = screen.height - data.length * ROW_HEIGHT - 4 * EDGE;
      const top = Math.min(pageY + height + (customComponent ? 0 : 5), lowest);
      const right = y + width + 15 - (customComponent ? 145 : 20);
      setPlace({
        top: Math.max(top, highest),
        right: Math.min(Math.max(right, EDGE), screen.width / 2),
      });
    });

  const open = () => {
    // Screen readers press without a touch before it.
    measure();
    setIsOpen(true);
  };
  const close = () => setIsOpen(false);

  const choose = (item: Item) => {
    chosen.current = item;
    close();
  };

  const handOver = () => {
    const item = chosen.current;
    chosen.current = undefined;
    if (item) onSelect(item, valueId ?? 0);
  };

  return (
    <>
      <Touchable
        ref={trigger}
        testID="actionsButton"
        accessibilityLabel="Actions"
        aria-expanded={isOpen}
        hitSlop={8}
        onPressIn={measure}
        onPress={open}
      >
        {customComponent ?? (
          <View style={dotsStyle?.styles ?? styles.dots}>
            <DotsThreeVerticalIcon
              size={28}
              weight="bold"
              color={dotsStyle?.color ?? COLOR_BASE_WHITE}
            />
          </View>
        )}
      </Touchable>
      <Modal
        isVisible={isOpen}
        onBackdropPress={close}
        onClosed={handOver}
        swipeDirection={null}
        animationInTiming={0}
        animationOutTiming={0}
        backdropOpacity={0}
        accessibilityLabel="Actions"
        contentContainerStyle={[
          styles.menu,
          place,
          {
            maxWidth: screen.width - place.right - EDGE,
            maxHeight: screen.height - place.top - insets.bottom - EDGE,
          },
          modalStyles,
        ]}
      >
        {data.map((item) => (
          <Pressable
            key={item.label}
            accessibilityRole="button"
            accessibilityLabel={item.label}
            disabled={item.isDisabled}
            onPress={() => choose(item)}
            style={({ pressed }) => [
              styles.row,
              pressed && styles.pressedRow,
              item.isDisabled && styles.disabled,
            ]}
          >
            {item.icon}
            <Text size="large" style={styles.label}>
              {item.label}
            </Text>
          </Pressable>
        ))}
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  dots: { marginRight: 10 },
  menu: {
    position: 'absolute',
    minWidth: '30%',
    marginHorizontal: 0,
    paddingHorizontal: 0,
    paddingVertical: 4,
    borderRadius: RADIUS.small,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.24)',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: ROW_HEIGHT,
    paddingHorizontal: 16,
  },
  pressedRow: { backgroundColor: COLOR_GREY_300 },
  disabled: { opacity: 0.3 },
  label: { flexShrink: 1 },
});
