import { ScrollView, StyleSheet } from 'react-native';
import { ListEnd } from '@/components/lists/ListEnd';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_500 } from '@/components/theme/tokens';
import type { ResidentSummary } from '../data/residents';
import { ResidentPickerItem } from './ResidentPickerItem';

type Props = {
  data: ResidentSummary[];
  selected: ResidentSummary | null;
  onSelect: (resident: ResidentSummary) => void;
  onLoadMore: () => void;
  isLoading: boolean;
  error: string;
  onRetry: () => void;
};

/** A box of residents that scrolls by itself within the page. */
export const ResidentScrollableList = ({
  data,
  selected,
  onSelect,
  onLoadMore,
  isLoading,
  error,
  onRetry,
}: Props) => (
  <ScrollView
    nestedScrollEnabled
    keyboardShouldPersistTaps="handled"
    scrollEventThrottle={100}
    onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
      const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
      if (left < layoutMeasurement.height / 2) onLoadMore();
    }}
    style={styles.box}
    contentContainerStyle={styles.list}
  >
    {data.map((resident) => (
      <ResidentPickerItem
        key={resident.clientId}
        item={resident}
        isSelected={resident.clientId === selected?.clientId}
        onSelect={onSelect}
      />
    ))}
    {data.length === 0 && !isLoading && !error && (
      <Text style={styles.empty}>No residents found</Text>
    )}
    <ListEnd isLoading={isLoading} error={error} onRetry={onRetry} />
  </ScrollView>
);

const styles = StyleSheet.create({
  box: { height: 200, borderWidth: 1, borderColor: COLOR_GREY_500, borderRadius: 8 },
  list: { gap: 8, padding: 8 },
  empty: { marginTop: 16, color: COLOR_BLACK_500, textAlign: 'center' },
});
