import { useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListEnd } from '@/components/lists/ListEnd';
import { LongList } from '@/components/lists/LongList';
import { SearchField } from '@/components/lists/SearchField';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { usePagedList } from '@/core/requests/usePagedList';
import { LIMIT_PER_QUERY } from './api/workOrders';
import { EmptyNote } from './steps/EmptyNote';

type Props<Entry> = {
  placeholder: string;
  /** What stands there while nobody is found, and what to do about it. */
  empty: { title: string; hint: string };
  /** A page of what the server finds. */
  search: (text: string, skip: number) => Promise<Entry[]>;
  idOf: (entry: Entry) => string | number;
  renderRow: (entry: Entry) => ReactElement;
};

/** A search for people or units. Nothing is listed before it. */
export function SearchList<Entry>({ placeholder, empty, search, idOf, renderRow }: Props<Entry>) {
  const [text, setText] = useState<string | null>(null);
  const { items, error, loading, loadMore, retry } = usePagedList(
    async (_page, skip) => {
      const found = await search(text ?? '', skip);
      return { items: found, isLast: found.length < LIMIT_PER_QUERY };
    },
    text,
    { idOf },
  );

  return (
    <View style={styles.place}>
      <SearchField placeholder={placeholder} onSearch={setText} style={styles.field} />
      {items.length > 0 ? (
        <LongList
          data={items}
          keyExtractor={(entry) => String(idOf(entry))}
          renderItem={({ item }) => renderRow(item)}
          onEndReached={loadMore}
          ListFooterComponent={
            <ListEnd isLoading={loading !== null} error={error} onRetry={retry} />
          }
          style={styles.place}
          contentContainerStyle={styles.rows}
        />
      ) : loading ? (
        <Loading />
      ) : error ? (
        <LoadFailure error={error} onRetry={retry} />
      ) : (
        <EmptyNote {...empty} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1 },
  field: { marginHorizontal: 15, marginVertical: 8 },
  rows: { paddingHorizontal: 15 },
});
