import { StyleSheet } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { useStoredList } from '@/core/requests/useStoredList';
import { selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getRequestBuildings } from '@/features/maintenance-requests/data/buildings';
import { selectCompletedInspections, selectInspections } from '../state/inspections';
import { getCompletedInspections, getUpcomingInspections } from './actions';
import { InspectionCard } from './InspectionCard';
import { useInspectionOpener } from './useOpenInspection';

type Props = { isCompleted?: boolean };

function InspectionList({ isCompleted = false }: Props) {
  const buildingIds = getRequestBuildings(useAppSelector(selectUserData)).map(({ id }) => id);
  const { open, openingId } = useInspectionOpener();

  const load = isCompleted ? getCompletedInspections : getUpcomingInspections;
  const select = isCompleted ? selectCompletedInspections : selectInspections;
  const list = useStoredList(select, () => load(buildingIds), [
    'inspections',
    isCompleted,
    buildingIds,
  ]);

  return (
    <PagedList
      list={list}
      emptyText="No inspections to display"
      renderItem={(inspection) => (
        <InspectionCard
          inspection={inspection}
          buildingIds={buildingIds}
          isCompleted={isCompleted}
          isOpening={openingId === inspection.id}
          onPress={() => open(inspection.id)}
        />
      )}
      contentContainerStyle={styles.content}
    />
  );
}

export const UpcomingInternalInspections = () => <InspectionList />;
export const CompletedInternalInspections = () => <InspectionList isCompleted />;

// The last card stays clear of the floating button.
const styles = StyleSheet.create({ content: { paddingBottom: 112 } });
