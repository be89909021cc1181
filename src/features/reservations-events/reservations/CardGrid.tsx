import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { SPACE } from '@/components/theme/tokens';
import { usePagedList } from '@/core/requests/usePagedList';
import { useKeylessButtonRoom } from '@/features/home-building';

type Row<Item> = { id: string; items: Item[] };

const inPairs = <Item extends { id: number }>(items: Item[]): Row<Item>[] =>
  items.flatMap((item, index) =>
    index % 2 === 0 ? [{ id: String(item.id), items: items.slice(index, index + 2) }] : [],
  );

type Props<Item> = {
  /** Loads the records into the store. */
  load: () => Promise<Item[]>;
  records: 'amenities' | 'reservations';
  /** Those of the store, as far as they are shown. */
  items: Item[];
  renderCard: (item: Item) => ReactElement;
  empty: ReactElement;
};

/** Cards, two to a row. */
export function CardGrid<Item extends { id: number }>({
  load,
  records,
  items,
  renderCard,
  empty,
}: Props<Item>) {
  const room = useKeylessButtonRoom();
  const list = usePagedList(
    async () => ({ items: inPairs(await load()), isLast: true }),
    [records],
  );
  return (
    <PagedList
      list={list}
      items={inPairs(items)}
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
