import { ScrollView, StyleSheet } from 'react-native';
import { EmptyNote } from '@/components/EmptyNote';
import { ListEnd } from '@/components/lists/ListEnd';
import { COLOR_GREY_500, RADIUS } from '@/components/theme/tokens';
import type { PagedItems } from '@/core/requests/usePagedList';
import { loadText } from '@/core/utils/loadText';
import type { ResidentSummary } from '../data/residents';
import { ResidentPickerItem } from './ResidentPickerItem';

type Props = {
  list: PagedItems<ResidentSummary>;
  selected: ResidentSummary | null;
  onSelect: (resident: ResidentSummary) => void;
};

/** A box of residents that scrolls by itself within the page. */
export function ResidentScrollableList({ list, selected, onSelect }: Props) {
  const isSelected = ({ clientId }: ResidentSummary) => clientId === selected?.clientId;
  // Whoever is chosen stays in sight, whatever else is searched for.
  const shown = [...(selected && !list.items.some(isSelected) ? [selected] : []), ...list.items];
  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={100}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
        if (left < layoutMeasurement.height / 2) void list.loadMore();
      }}
      style={styles.box}
      contentContainerStyle={styles.list}
    >
      {shown.map((resident) => (
        <ResidentPickerItem
          key={resident.clientId}
          item={resident}
          isSelected={isSelected(resident)}
          onSelect={onSelect}
        />
      ))}
      {shown.length === 0 && !list.loading && !list.error && (
        <EmptyNote title="No residents found" />
      )}
      <ListEnd
        isLoading={list.loading !== null}
        error={loadText(list.error, 'Failed to fetch residents')}
        onRetry={list.retry}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  box: { height: 200, borderWidth: 1, borderColor: COLOR_GREY_500, borderRadius: RADIUS.medium },
  list: { gap: 8, padding: 8 },
});
