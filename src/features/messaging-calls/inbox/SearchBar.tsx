import { StyleSheet, View } from 'react-native';
import { SearchField } from '@/components/lists/SearchField';
import { Selector } from '@/components/pickers/Selector';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import type { StatusFilter } from '../data/filters';

const itemsToSelect: { id: number; value: StatusFilter; title: string }[] = [
  { id: 1, value: 'closed', title: 'Closed' },
  { id: 2, value: 'open', title: 'Open' },
  { id: 3, value: 'unread', title: 'Unread' },
  { id: 4, value: 'assigned', title: 'Assigned to me' },
  { id: 5, value: 'unassigned', title: 'Unassigned' },
];

type Props = { onSearch: (text: string) => void; onFilter: (status?: StatusFilter) => void };

/** Finds conversations by name. Whoever answers them also picks them by their status. */
export function SearchBar({ onSearch, onFilter }: Props) {
  const isResident = useAppSelector(selectUserRole) === 'Client';
  return (
    <View style={styles.row}>
      <View style={styles.search}>
        <SearchField placeholder="Search by name" delay={200} onSearch={onSearch} />
      </View>
      {!isResident && (
        <Selector
          itemsToSelect={itemsToSelect}
          handleSelectValue={({ value }) => onFilter(value)}
          onClear={() => onFilter()}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, padding: 12 },
  search: { flex: 1, minWidth: 150 },
});
