import { StyleSheet } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { usePagedList } from '@/core/requests/usePagedList';
import { selectUserBuildingIds } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { InternalInspection } from '../records';
import { selectCompletedInspections, selectInspections } from '../state/inspections';
import { getCompletedInspections, getUpcomingInspections } from './actions';
import { InspectionCard } from './InspectionCard';
import { useInspectionOpener } from './useOpenInspection';

type Props = { isCompleted?: boolean };

function InspectionList({ isCompleted = false }: Props) {
  const dispatch = useAppDispatch();
  const buildingIds = (useAppSelector(selectUserBuildingIds) ?? []).map(({ id }) => id);
  const inspections = useAppSelector(isCompleted ? selectCompletedInspections : selectInspections);
  const { open, openingId } = useInspectionOpener();

  const load = isCompleted ? getCompletedInspections : getUpcomingInspections;
  const list = usePagedList<InternalInspection>(async () => {
    await dispatch(load(buildingIds));
    return { items: [], isLast: true };
  }, ['inspections', isCompleted, buildingIds]);

  return (
    <PagedList
      list={list}
      items={inspections}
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
