import { RadioButtonIcon } from 'phosphor-react-native/src/icons/RadioButton';
import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Note } from '@/components/Note';
import { Text } from '@/components/Text';
import { COLOR_BASE_BLACK, COLOR_BLACK_800, COLOR_GREY_500 } from '@/components/theme/tokens';
import { useLogOut } from '../useLogOut';
import type { WebAppItem } from './items';

type Props = ChoiceProps & { isVisible: boolean };
type ChoiceProps = {
  title: string;
  items: WebAppItem[];
  selectedItem?: WebAppItem;
  selectItem: (item: WebAppItem) => void;
  onClose: () => void;
};

/** The picker of a room or a market. Only a choice closes it. */
export function BottomSheet({ isVisible, ...choice }: Props) {
  const { height } = useWindowDimensions();
  return (
    <Modal
      isVisible={isVisible}
      isDocked
      swipeDirection={null}
      hasScrollableContent
      accessibilityLabel={choice.title}
      contentContainerStyle={[styles.panel, { height: height * 0.55 }]}
    >
      <Choice key={choice.selectedItem?.id} {...choice} />
    </Modal>
  );
}

function Choice({ title, items, selectedItem, selectItem, onClose }: ChoiceProps) {
  const [pending, setPending] = useState(selectedItem);

  const save = () => {
    if (!pending) return;
    selectItem(pending);
    onClose();
  };

  return (
    <>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <FlatList
        style={styles.list}
        data={items}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <Row item={item} isChosen={item.id === pending?.id} onPress={() => setPending(item)} />
        )}
        ListEmptyComponent={NothingToChoose}
      />
      <Button style={styles.save} disabled={!pending} onPress={save}>
        Save
      </Button>
    </>
  );
}

/** Where there is nothing to save, the sheet stays open. */
const NothingToChoose = () => (
  <Note text="There is nothing to choose from yet." action="Log out" onPress={useLogOut()} />
);

type RowProps = { item: WebAppItem; isChosen: boolean; onPress: () => void };

const Row = ({ item, isChosen, onPress }: RowProps) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={isChosen}
    aria-label={item.name}
    style={styles.row}
    onPress={onPress}
  >
    <Text style={styles.name}>{item.name}</Text>
    <RadioButtonIcon weight="fill" color={isChosen ? COLOR_BASE_BLACK : COLOR_GREY_500} />
  </Pressable>
);

const styles = StyleSheet.create({
  panel: { padding: 0 },
  title: { padding: 20, color: COLOR_BLACK_800, fontSize: 18, fontWeight: '600' },
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 20,
    paddingVertical: 12,
  },
  name: { flexShrink: 1, color: COLOR_BLACK_800, fontSize: 16 },
  save: { height: 48, marginHorizontal: 20, marginVertical: 12 },
});
