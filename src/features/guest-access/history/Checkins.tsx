import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActiveFilters } from '@/components/filters/ActiveFilters';
import { PagedList } from '@/components/lists/PagedList';
import { SearchField } from '@/components/lists/SearchField';
import { COLOR_BASE_WHITE, SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { failureText } from '@/core/requests/failures';
import { useLatest } from '@/core/requests/useLatest';
import { useLooksByItself } from '@/core/requests/useLooksByItself';
import { getGuestPassDetails } from '../api';
import { textOf, useInitialFilters } from '../data/checkinsFilters';
import { StatCard } from '../passes/StatCard';
import type { GuestPassVisit } from '../records';
import { useVisits } from './useVisits';
import { VisitorsHeader, VisitorsRow } from './VisitorsTable';

const FILTERS = [
  ['startDate', 'Start Date'],
  ['endDate', 'End Date'],
  ['startTime', 'Start Time'],
  ['endTime', 'End Time'],
] as const;

/** Who came in with guest passes. */
export function Checkins({ navigation }: ScreenProps<'Checkins'>) {
  const initialFilters = useInitialFilters();
  const [filters, setFilters] = useState(initialFilters);
  const [search, setSearch] = useState('');
  const { list, total } = useVisits(filters, search);
  useLooksByItself('visits', 5);

  const latest = useLatest();
  const [opening, setOpening] = useState<number>();
  const open = (visit: GuestPassVisit) => {
    setOpening(visit.id);
    const { userCode: code } = visit;
    void latest(
      () => getGuestPassDetails(code),
      ({ data: detailsData }) => {
        setOpening(undefined);
        if (!navigation.isFocused()) return;
        navigation.navigate(SCREEN_NAMES.APP_PASS_DETAILS, { detailsData, code, visit });
      },
      (failure) => {
        setOpening(undefined);
        showMessage({ type: 'warning', message: failureText(failure) });
      },
    );
  };

  return (
    <PagedList
      list={list}
      renderItem={(visit) => (
        <VisitorsRow visit={visit} isOpening={visit.id === opening} onOpen={() => open(visit)} />
      )}
      // The number above says it.
      empty={<></>}
      ListHeaderComponent={
        <View style={styles.head}>
          <SearchField
            placeholder="Search by name"
            delay={500}
            onSearch={setSearch}
            showFilters
            handleFilterPress={() =>
              navigation.navigate(SCREEN_NAMES.APP_CHECKIN_FILTERS, {
                filters,
                onGoBack: setFilters,
              })
            }
          />
          <ActiveFilters
            filters={FILTERS.map(([key, label]) => ({ label, text: textOf(filters, key) })).filter(
              ({ text }) => text,
            )}
            onClear={() => setFilters(initialFilters)}
          />
          {total !== undefined && (
            <>
              <StatCard title="Total Checked-In (In Selected Time Period)" value={total} />
              <VisitorsHeader />
            </>
          )}
        </View>
      }
      style={styles.page}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { padding: 15 },
  head: { gap: SPACE.medium },
});
