import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { FilterSection } from '@/components/filters/FilterSection';
import { ScrollView } from '@/components/ScrollView';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import type { MaintenanceBuilding } from '@/features/maintenance-requests/data/buildings';
import type { YardiPhase } from '@/features/maintenance-requests/records';
import type { MaintenanceFilter as Filter } from '../records';
import { updateFilterData } from '../state/maintenanceRequestsFilter';
import { FilterPage } from './FilterPage';
import { summariesOf } from './summaries';
import { useFilterPage } from './useFilterPage';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_MAINTENANCE_FILTER: { buildings: MaintenanceBuilding[]; yardiPropertyIds: YardiPhase[] };
  }
}

type Criterion = {
  heading: keyof ReturnType<typeof summariesOf>;
  button: string;
  /** Not every building has it. */
  isOffered?: boolean;
  /** What a tap on the chip leaves. */
  without: Partial<Filter>;
  open: () => void;
};

const isNarrowed = ({ startDay, endDay, ...lists }: Filter) =>
  Boolean(startDay && endDay) || Object.values(lists).some((list) => list?.length);

/** What the staff's work orders are filtered by. */
export function MaintenanceFilter({ navigation, route }: ScreenProps<'APP_MAINTENANCE_FILTER'>) {
  const { buildings, yardiPropertyIds } = route.params;
  const dispatch = useAppDispatch();
  const { filter, change, clear, keep } = useFilterPage();
  const { buildingIds } = filter;
  const summaries = summariesOf(filter, buildings);

  const isChosen = (id: number) => buildingIds.includes(id);
  const offeredPhases = yardiPropertyIds.filter(
    ({ buildingId }) => buildingIds.length === 0 || isChosen(buildingId),
  );

  const chooseOnlyBuilding = useEffectEvent(() => {
    if (buildings.length === 1) change({ buildingIds: [buildings[0].id] });
  });
  useEffect(() => chooseOnlyBuilding(), []);

  const apply = () => {
    dispatch(updateFilterData({ filterApplied: isNarrowed(filter) }));
    keep();
  };

  const criteria: Criterion[] = [
    {
      heading: 'Resident',
      button: 'Select resident',
      without: { clients: [] },
      open: () => navigation.navigate(SCREEN_NAMES.APP_MAINTENANCE_CLIENT_FILTER),
    },
    {
      heading: 'Assignee',
      button: 'Select person',
      without: { assignees: [] },
      open: () => navigation.navigate(SCREEN_NAMES.APP_MAINTENANCE_ASSIGNEE_FILTER),
    },
    {
      heading: 'Date',
      button: 'Pick date',
      without: { startDay: undefined, endDay: undefined },
      open: () => navigation.navigate(SCREEN_NAMES.APP_MAINTENANCE_DATE_FILTER),
    },
    {
      heading: 'Status',
      button: 'Select status',
      without: { statuses: [] },
      open: () => navigation.navigate(SCREEN_NAMES.APP_MAINTENANCE_STATUS_FILTER),
    },
    {
      heading: 'Building',
      button: 'Select building',
      isOffered: buildings.length > 1,
      without: { buildingIds: [], priority: [], phases: [] },
      open: () => navigation.navigate(SCREEN_NAMES.APP_MAINTENANCE_BUILDING_FILTER, { buildings }),
    },
    {
      heading: 'Priority',
      button: 'Select priority',
      isOffered: buildings.some(({ id, isYardiProperty }) => isYardiProperty && isChosen(id)),
      without: { priority: [] },
      open: () => navigation.navigate(SCREEN_NAMES.APP_MAINTENANCE_PRIORITY_FILTER),
    },
    {
      heading: 'Phase',
      button: 'Select phase',
      isOffered: offeredPhases.length > 0,
      without: { phases: [] },
      open: () =>
        navigation.navigate(SCREEN_NAMES.APP_MAINTENANCE_YARDI_FILTER, {
          yardiPropertyIds: offeredPhases,
        }),
    },
  ];

  return (
    <FilterPage title="Filter by" onClear={clear} action="Apply" onAction={apply}>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        {criteria
          // What is chosen can be removed, also after another building was.
          .filter(({ isOffered = true, heading }) => isOffered || summaries[heading])
          .map(({ heading, button, without, open }) => (
            <FilterSection
              key={heading}
              heading={heading}
              button={button}
              chips={summaries[heading] ? [{ value: heading, label: summaries[heading] }] : []}
              onOpen={open}
              onRemove={() => change(without)}
            />
          ))}
      </ScrollView>
    </FilterPage>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { paddingHorizontal: 16 } });
