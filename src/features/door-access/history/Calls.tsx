import { StyleSheet } from 'react-native';
import { createSelector } from 'reselect';
import { PagedList } from '@/components/lists/PagedList';
import { SPACE } from '@/components/theme/tokens';
import { useZone } from '@/core/building/state';
import { formatInZone } from '@/core/time/zones';
import { EmptyBox } from '../EmptyBox';
import { selectButterflymxCalls, setButterflymxCalls } from '../state/keylessAccess';
import { useIntercomList } from '../useIntercomList';
import { getButterflyMXCalls } from '../vendors/butterflymx/api';
import { HistoryRow } from './HistoryRow';
import { CALL_RESULTS } from './labels';

/** The intercom gives them no ids. */
const selectCalls = createSelector([selectButterflymxCalls], (calls) =>
  calls.map((call, id) => ({ ...call, id })),
);

/** Visitors who called from a door. */
export function Calls() {
  const zone = useZone();
  const list = useIntercomList(selectCalls, getButterflyMXCalls, setButterflymxCalls, [
    'intercomCalls',
  ]);
  return (
    <PagedList
      list={list}
      contentContainerStyle={styles.content}
      empty={<EmptyBox text="You don't have any calls yet" />}
      renderItem={({ doorName = '', action = '', date }) => (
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
