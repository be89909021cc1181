/*
 * Lays out a modal sheet with a centred title, a close button, a list and an optional footer
 * beneath it, and exports the row style its callers give their lines. It keeps no state of its
 * own: the caller passes the items, draws each one through `renderItem`, and has to unmount the
 * sheet once `onClose` is called. The backdrop and the close button both end in that same
 * callback, so the caller can't tell them apart.
 */
import { XIcon } from 'phosphor-react-native/src/icons/X';
import type { ReactElement, ReactNode } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Modal } from '../dialogs/Modal';
import { EmptyNote } from '../EmptyNote';
import { LongList } from '../lists/LongList';
import { Text } from '../Text';
import { COLOR_GREY_300, RADIUS } from '../theme/tokens';
import { Touchable } from '../Touchable';

type Props<Item> = {
  title: string;
  /**
   * Each `value` becomes the key of its row, so no two items may share one.
   */
  items: Item[];
  renderItem: (item: Item) => ReactElement;
  onClose: () => void;
  footer?: ReactNode;
};

/** A titled list to choose from. It is open for as long as it is mounted. */
export function FilterSheet<Item extends { value: string }>({
  title,
  items,
  renderItem,
  onClose,
  footer,
}: Props<Item>) {
  // The hook follows a rotated or resized window, so the limit does too: at a height of 800 the
  // card takes at most 660.
  const { height } = useWindowDimensions();
  return (
    <Modal
      isVisible
      onBackdropPress={onClose}
      swipeDirection={null}
      hasScrollableContent
      accessibilityLabel={title}
      contentContainerStyle={[styles.card, { maxHeight: height - 140 }]}
    >
      <View style={styles.header}>
        <Text size="title" accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Touchable accessibilityLabel="Close" hitSlop={11} onPress={onClose} style={styles.close}>
          <XIcon size={13} weight="bold" color="#818C99" />
        </Touchable>
      </View>
      <LongList
        style={styles.list}
        data={items}
        keyExtractor={({ value }) => value}
        renderItem={({ item }) => renderItem(item)}
        ListEmptyComponent={<EmptyNote title="There is nothing to choose from." />}
      />
      {footer}
    </Modal>
  );
}

/** A line of the list. */
export const filterRow: StyleProp<ViewStyle> = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: 12,
  minHeight: 48,
  paddingVertical: 10,
  borderBottomWidth: 1,
  borderColor: COLOR_GREY_300,
};

/**
 * The header's left padding of 30 equals the title's right margin of 8 plus the button's 22;
 * change one and the title leaves the centre.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 0, paddingHorizontal: 20, paddingVertical: 24 },
  // The title stays in the middle beside a button of 22.
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: 30 },
  title: {
    flex: 1,
    marginRight: 8,
    fontWeight: '500',
    textAlign: 'center',
  },
  close: {
    width: 22,
    height: 22,
    borderRadius: RADIUS.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#e4e5e6',
  },
  list: { marginTop: 20, borderTopWidth: 1, borderColor: COLOR_GREY_300 },
});
