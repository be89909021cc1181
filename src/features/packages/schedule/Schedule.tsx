import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActiveFilters } from '@/components/filters/ActiveFilters';
import type { FilterOption, ListFilters } from '@/components/filters/listFilters';
import type { SortType } from '@/components/filters/SortPage';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { mergeById } from '@/core/requests/usePagedList';
import { withUnit } from '@/core/utils/text';
import { slotsOf } from '../data/deliverySlots';
import type { PackageRecord, PackagesSettings } from '../records';
import { CalendarPicker } from './CalendarPicker';
import { DeliveryList } from './DeliveryList';
import { groupDeliveriesByHours } from './groupDeliveriesByHours';
import { ScheduleActions } from './ScheduleActions';
import { ScheduleHeader } from './ScheduleHeader';
import { useDay } from './useDay';

const residentOf = ({ clientId, residentName, residentUnit }: PackageRecord) => ({
  value: String(clientId),
  label: withUnit(residentName, residentUnit),
});

const ALL: ListFilters = { residents: [], location: '' };

export function Schedule({ settings }: { settings: PackagesSettings }) {
  const navigation = useNavigation<ScreenNavigation>();
  const { day, setDay, packages, error, reload, selected, canSelect, toggle } = useDay();
  const [sortType, setSortType] = useState<SortType>('asc');
  const [filters, setFilters] = useState(ALL);
  /** Those whom the filter page has offered: a filter stays on days without them, and needs a name. */
  const [offered, setOffered] = useState<FilterOption[]>([]);
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);

  const openSort = () =>
    navigation.navigate(SCREEN_NAMES.APP_SORT, { sortType, onGoBack: setSortType });
  const filtered = offered.filter(({ value }) => filters.residents?.includes(value));
  const active = [
    { label: 'Residents', text: filtered.map(({ label }) => label).join(', ') },
    { label: 'Location', text: filters.location ?? '' },
  ].filter(({ text }) => text);
  const openFilters = () => {
    const residents = mergeById((packages ?? []).map(residentOf), filtered, ({ value }) => value);
    setOffered(residents);
    navigation.navigate(SCREEN_NAMES.APP_FILTERS, {
      filters,
      onGoBack: setFilters,
      additionalFilterItems: {
        locations: (settings.locations ?? []).map(({ name }) => ({ label: name, value: name })),
        residents,
      },
    });
  };
  const openResident = (one: PackageRecord) =>
    navigation.navigate(SCREEN_NAMES.APP_RESIDENT_INFO, {
      id: one.clientId,
      buildingId: one.buildingId,
      clientName: one.residentName ?? '',
      apartment: one.residentUnit ?? '',
      avatar: one.residentAvatar ?? '',
      phone: one.residentPhone ? String(one.residentPhone) : '',
      email: one.residentEmail ?? '',
      inHouse: one.inHouse,
    });

  if (isCalendarOpen) {
    return (
      <CalendarPicker
        selectedDate={day}
        onClose={() => setIsCalendarOpen(false)}
        onChange={setDay}
      />
    );
  }
  const groups = groupDeliveriesByHours(packages ?? [], slotsOf(settings, day), filters, sortType);
  return (
    <View style={styles.page}>
      <ScheduleHeader
        day={day}
        onDayPress={() => setIsCalendarOpen(true)}
        onSort={openSort}
        onFilter={openFilters}
      />
      {!packages && (error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />)}
      {packages && (
        <DeliveryList
          header={
            active.length > 0 ? (
              <ActiveFilters filters={active} onClear={() => setFilters(ALL)} />
            ) : undefined
          }
          groups={groups}
          selected={selected}
          canSelect={canSelect}
          onToggle={toggle}
          onOpen={openResident}
        />
      )}
      <ScheduleActions selected={selected} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
