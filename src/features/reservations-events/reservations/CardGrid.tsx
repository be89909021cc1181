import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { SPACE } from '@/components/theme/tokens';
import type { PagedItems } from '@/core/requests/usePagedList';
import { useKeylessButtonRoom } from '@/features/home-building';

type Row<Item> = { id: string; items: Item[] };

const inPairs = <Item extends { id: number }>(items: Item[]): Row<Item>[] =>
  items.flatMap((item, index) =>
    index % 2 === 0 ? [{ id: String(item.id), items: items.slice(index, index + 2) }] : [],
  );

type Props<Item> = {
  list: PagedItems<Item>;
  /** Those of the list that are shown. */
  items: Item[];
  renderCard: (item: Item) => ReactElement;
  empty: ReactElement;
};

/** Cards, two to a row. */
export function CardGrid<Item extends { id: number }>({
  list,
  items,
  renderCard,
  empty,
}: Props<Item>) {
  const room = useKeylessButtonRoom();
  return (
    <PagedList
      list={{ ...list, items: inPairs(items), idOf: ({ id }: Row<Item>) => id }}
      renderItem={(row) => <View style={styles.row}>{row.items.map(renderCard)}</View>}
      empty={empty}
      contentContainerStyle={[styles.list, room]}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: 15, paddingHorizontal: 10 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: SPACE.small },
});
