import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { EmptyNote } from '@/components/EmptyNote';
import { SearchInput } from '@/components/lists/SearchInput';
import { Text } from '@/components/Text';
import { ROW_LINE, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

type Item = { label: string; value: string };

type Props = {
  title: string;
  items: Item[];
  isVisible: boolean;
  onClose: () => void;
  onSelect: (item: Item) => void;
};

/** One choice out of many, found by typing a part of it. */
export function SelectWithSearchModal({ title, items, isVisible, onClose, onSelect }: Props) {
  const { height } = useWindowDimensions();
  const [search, setSearch] = useState('');
  const found = items.filter(({ value }) => value.toLowerCase().includes(search.toLowerCase()));

  return (
    <Modal
      isVisible={isVisible}
      onBackdropPress={onClose}
      swipeDirection={null}
      hasScrollableContent
      accessibilityLabel={title}
      contentContainerStyle={styles.card}
    >
      <Text size="heading" accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <SearchInput placeholder="Search" limit={40} value={search} onChangeText={setSearch} />
      <FlatList
        data={found}
        keyExtractor={({ value }) => value}
        keyboardShouldPersistTaps="handled"
        style={[styles.list, { height: height / 1.7 }]}
        renderItem={({ item }) => (
          <Touchable onPress={() => onSelect(item)} style={styles.row}>
            <Text size="large">{item.label}</Text>
          </Touchable>
        )}
        ListEmptyComponent={<EmptyNote title="No results" />}
      />
      <Button size="medium" onPress={onClose}>
        Close
      </Button>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.medium, padding: SPACE.large },
  title: { fontWeight: '600', textAlign: 'center' },
  list: { flexGrow: 0, flexShrink: 1 },
  row: { ...ROW_LINE, minHeight: 48, justifyContent: 'center' },
});
