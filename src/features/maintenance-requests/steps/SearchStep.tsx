import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { KeyboardFrame } from '@/components/KeyboardFrame';
import { ListEnd } from '@/components/ListEnd';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { LongList } from '@/components/LongList';
import { ScrollViewFooter } from '@/components/ScrollViewFooter';
import { SearchField } from '@/components/SearchField';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { usePagedList } from '@/core/requests/usePagedList';
import { LIMIT_PER_QUERY } from '../api/workOrders';
import { EmptyNote } from './EmptyNote';
import { RadioRow } from './RadioRow';

type Props<Entry> = {
  placeholder: string;
  /** What stands there while nobody is found, and what to do about it. */
  empty: { title: string; hint: string };
  /** A page of what the server finds. */
  search: (text: string, skip: number) => Promise<Entry[]>;
  idOf: (entry: Entry) => string | number;
  textOf: (entry: Entry) => string;
  chosen: Entry | null;
  onDone: (entry: Entry) => void;
};

/** A step of the request form in which somebody is searched for. */
export function SearchStep<Entry>({
  placeholder,
  empty,
  search,
  idOf,
  textOf,
  chosen: chosenBefore,
  onDone,
}: Props<Entry>) {
  const [chosen, setChosen] = useState(chosenBefore);
  const [text, setText] = useState<string | null>(null);
  const [hasSearched, setHasSearched] = useState(false);

  const loadPage = async (_page: number, skip: number) => {
    try {
      const items = await search(text ?? '', skip);
      return { items, isLast: items.length < LIMIT_PER_QUERY };
    } finally {
      setHasSearched(true);
    }
  };
  const { items, error, loading, loadMore, retry } = usePagedList(loadPage, text, { idOf });

  return (
    <KeyboardFrame style={styles.page}>
      <View style={styles.search}>
        <SearchField placeholder={placeholder} onSearch={setText} />
      </View>
      {items.length > 0 ? (
        <LongList
          data={items}
          keyExtractor={(entry) => String(idOf(entry))}
          renderItem={({ item }) => (
            <RadioRow
              text={textOf(item)}
              isChosen={chosen !== null && idOf(chosen) === idOf(item)}
              onPress={() => setChosen(item)}
            />
          )}
          onEndReached={loadMore}
          ListFooterComponent={
            <ListEnd isLoading={loading !== null} error={error} onRetry={retry} />
          }
          style={styles.list}
          contentContainerStyle={styles.rows}
        />
      ) : (
        <View style={styles.list}>
          {loading ? (
            <Loading />
          ) : error ? (
            <LoadFailure error={error} onRetry={retry} />
          ) : (
            <EmptyNote {...empty} />
          )}
        </View>
      )}
      <ScrollViewFooter>
        <Button
          size="large"
          disabled={!chosen || !hasSearched}
          onPress={() => chosen && onDone(chosen)}
        >
          Done
        </Button>
      </ScrollViewFooter>
    </KeyboardFrame>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR_BASE_WHITE },
  search: { padding: 15, paddingBottom: 8 },
  list: { flex: 1 },
  rows: { paddingHorizontal: 15 },
});
