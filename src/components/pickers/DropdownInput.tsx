import { CheckIcon } from 'phosphor-react-native/src/icons/Check';
import { useRef, useState, type ComponentRef } from 'react';
import {
  Pressable,
  type ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { chosenState } from '../chosenState';
import { Modal } from '../dialogs/Modal';
import { ChevronDown } from '../icons/pictures/ChevronDown';
import { placeOf } from '../overlay/placeOf';
import { SteadyScrollView } from '../SteadyScrollView';
import { Text } from '../Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_300,
  COLOR_GREY_600,
  COLOR_GREY_800,
  RADIUS,
} from '../theme/tokens';

type DropdownItem = { label: string; value: number | string };

type Props<Item> = {
  /** Above the field. */
  label?: string;
  data: Item[];
  value?: Item['value' & keyof Item] | null;
  onChange: (item: Item) => void;
  placeholder?: string;
};

const MAX_HEIGHT = 300;
const ROW_HEIGHT = 44;
const EDGE = 8;

/** A field whose value is one of a list, which opens next to it. */
export function DropdownInput<Item extends DropdownItem>({
  label,
  data,
  value,
  onChange,
  placeholder,
}: Props<Item>) {
  const field = useRef<ComponentRef<typeof View>>(null);
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const chosenTop = useRef(0);
  const [place, setPlace] = useState<ViewStyle>();
  const [isOpen, setIsOpen] = useState(false);
  const screen = useWindowDimensions();
  const chosen = data.find((item) => item.value === value);

  const open = () => {
    placeOf(field.current, ({ left, top, width, height }) => {
      const above = top - EDGE;
      const below = screen.height - top - height - EDGE;
      const isBelow = below >= Math.min(data.length * ROW_HEIGHT, MAX_HEIGHT, above);
      setPlace({
        left,
        width,
        maxHeight: Math.min(MAX_HEIGHT, isBelow ? below : above),
        ...(isBelow ? { top: top + height } : { bottom: screen.height - top }),
      });
    });
    setIsOpen(true);
  };

  /** The list opens at the chosen entry, with the one before it in sight. */
  const showChosen = () =>
    list.current?.scrollTo({ y: chosenTop.current - ROW_HEIGHT, animated: false });

  const choose = (item: Item) => {
    setIsOpen(false);
    onChange(item);
  };

  return (
    <View>
      {label ? (
        <Text size="caption" style={styles.label}>
          {label}
        </Text>
      ) : null}
      <Pressable
        ref={field}
        accessibilityRole="combobox"
        accessibilityLabel={label ?? placeholder ?? 'Choose'}
        accessibilityValue={{ text: chosen?.label }}
        aria-expanded={isOpen}
        hitSlop={2}
        onPress={open}
        style={({ pressed }) => [styles.field, pressed && styles.pressed]}
      >
        <Text numberOfLines={1} style={[styles.text, !chosen && styles.placeholder]}>
          {chosen ? chosen.label : placeholder}
        </Text>
        <ChevronDown />
      </Pressable>
      <Modal
        isVisible={isOpen}
        onBackdropPress={() => setIsOpen(false)}
        swipeDirection={null}
        animationInTiming={0}
        animationOutTiming={0}
        backdropOpacity={0}
        accessibilityLabel={label ?? placeholder}
        hasScrollableContent
        contentContainerStyle={[styles.list, place]}
      >
        <SteadyScrollView ref={list} alwaysBounceVertical={false} onLayout={showChosen}>
          {data.length === 0 && <Text style={styles.empty}>There is nothing to choose from.</Text>}
          {data.map((item) => (
            <Pressable
              key={item.value}
              accessibilityRole="button"
              accessibilityLabel={item.label}
              {...chosenState(item === chosen)}
              onPress={() => choose(item)}
              onLayout={({ nativeEvent }) => {
                if (item !== chosen) return;
                chosenTop.current = nativeEvent.layout.y;
                showChosen();
              }}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            >
              <Text style={styles.text}>{item.label}</Text>
              {item === chosen && <CheckIcon size={15} color={COLOR_BLACK_800} />}
            </Pressable>
          ))}
        </SteadyScrollView>
      </Modal>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 4 },
  field: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    backgroundColor: COLOR_BASE_WHITE,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    borderRadius: RADIUS.small,
  },
  pressed: { backgroundColor: COLOR_GREY_300 },
  text: { flex: 1 },
  placeholder: { color: COLOR_GREY_800 },
  empty: { padding: 12, color: COLOR_BLACK_500 },
  list: {
    position: 'absolute',
    marginHorizontal: 0,
    padding: 0,
    borderRadius: RADIUS.small,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.24)',
  },
  row: {
    minHeight: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
  },
});
