import { useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePagedList } from '@/core/requests/usePagedList';
import { EmptyNote } from '../EmptyNote';
import { PagedList } from './PagedList';
import { SearchField } from './SearchField';

type Props<Entry> = {
  placeholder: string;
  /** What stands there while nobody is found, and what to do about it. */
  empty: { title: string; hint: string };
  /** A page of what the server finds. */
  search: (text: string, skip: number) => Promise<Entry[]>;
  /** A page with fewer entries is the last one. */
  pageSize: number;
  idOf: (entry: Entry) => string | number;
  renderRow: (entry: Entry) => ReactElement;
};

/** A search for people or units. Nothing is listed before it. */
export function SearchList<Entry>(props: Props<Entry>) {
  const { placeholder, empty, search, pageSize, idOf, renderRow } = props;
  const [text, setText] = useState<string | null>(null);
  const list = usePagedList(
    async (_page, skip) => {
      const found = await search(text ?? '', skip);
      return { items: found, isLast: found.length < pageSize };
    },
    text,
    { idOf },
  );

  return (
    <View style={styles.place}>
      <SearchField placeholder={placeholder} onSearch={setText} style={styles.field} />
      <PagedList
        list={list}
        renderItem={renderRow}
        empty={<EmptyNote {...empty} />}
        style={styles.place}
        contentContainerStyle={styles.rows}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1 },
  field: { marginHorizontal: 15, marginVertical: 8 },
  rows: { paddingHorizontal: 15 },
});
