import { useState, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import type { PagedItems } from '@/core/requests/usePagedList';
import { EmptyNote } from '../EmptyNote';
import { LoadFailure } from '../LoadFailure';
import { Loading } from '../Loading';
import { ListEnd } from './ListEnd';
import { LongList, type LongListProps } from './LongList';

type Given =
  'ListHeaderComponent' | 'ItemSeparatorComponent' | 'contentContainerStyle' | 'onInView';

type Props<Item> = Pick<LongListProps<Item>, Given | 'style' | 'showsFirstAfter' | 'testID'> & {
  /** What `usePagedList` gives. */
  list: PagedItems<Item>;
  /** In place of the hook's own records: those of a slice, or some of them. */
  items?: Item[];
  renderItem: (item: Item, index: number) => ReactElement | null;
  /** Read where there is nothing. */
  emptyText?: string;
  /** In place of that text. */
  empty?: ReactElement;
};

/**
 * A list from the server: it loads on at its end and when it is pulled down. Its header, such as a
 * search field, stays while it loads, has failed or is empty.
 */
export function PagedList<Item>({
  list,
  items = list.items,
  renderItem,
  emptyText = 'There is nothing here yet.',
  empty = <EmptyNote title={emptyText} />,
  contentContainerStyle,
  ...rest
}: Props<Item>) {
  const { error, loading, hasFailedAnew } = list;
  const [isPulled, setIsPulled] = useState(false);
  const isEmpty = items.length === 0;
  useFailureMessage(hasFailedAnew ? error : '', !isEmpty);

  const pull = async () => {
    setIsPulled(true);
    await list.refresh();
    setIsPulled(false);
  };
  return (
    <LongList
      {...rest}
      data={items}
      keyExtractor={(item) => String(list.idOf(item))}
      renderItem={({ item, index }) => renderItem(item, index)}
      onEndReached={list.loadMore}
      onRefresh={pull}
      refreshing={isPulled}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      ListEmptyComponent={
        loading ? <Loading /> : error ? <LoadFailure error={error} onRetry={list.retry} /> : empty
      }
      ListFooterComponent={
        isEmpty ? undefined : (
          <ListEnd
            isLoading={loading === 'more'}
            error={hasFailedAnew ? '' : error}
            onRetry={list.retry}
          />
        )
      }
    />
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
