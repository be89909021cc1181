import { StyleSheet } from 'react-native';
import { LongList } from '@/components/lists/LongList';
import { SPACE } from '@/components/theme/tokens';
import { selectZone } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import { formatInZone } from '@/core/time/zones';
import { EmptyBox } from '../EmptyBox';
import { selectButterflymxCalls } from '../state/keylessAccess';
import { HistoryRow } from './HistoryRow';
import { CALL_RESULTS } from './labels';

/** Visitors who called from a door. */
export function Calls() {
  const calls = useAppSelector(selectButterflymxCalls);
  const zone = useAppSelector(selectZone);
  return (
    <LongList
      data={calls}
      keyExtractor={(_, index) => String(index)}
      contentContainerStyle={styles.content}
      ListEmptyComponent={<EmptyBox text="You don't have any calls yet" />}
      renderItem={({ item: { doorName = '', action = '', date } }) => (
        <HistoryRow
          title={doorName}
          label={CALL_RESULTS[action]}
          kind="Visitor"
          // In seconds, also as a text.
          time={date ? formatInZone(Number(date) * 1000, 'MMM d, yyyy', zone) : ''}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ content: { padding: SPACE.large } });
