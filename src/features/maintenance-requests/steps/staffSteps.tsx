import { StyleSheet } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { nameOf } from '@/core/utils/text';
import { getAssigneesForFilter, getClientsOrUnitsForFilter, LIMIT_PER_QUERY } from '../api';
import { getRequestBuilding, getRequestBuildings } from '../data/buildings';
import { nameOfResidentOrUnit } from '../data/texts';
import { useYardiPhases } from '../data/useYardiPhases';
import { maintenanceRequestValidation as rules } from '../data/validation';
import { ChoiceStep } from './ChoiceStep';
import { SearchStep } from './SearchStep';
import type { StepProps } from './step';

/* Only staff and managers come here. */

export function MaintenanceRequestBuildingForm(step: StepProps) {
  const buildings = getRequestBuildings(useAppSelector(selectUserData));
  return (
    <ChoiceStep
      {...step}
      field="buildingId"
      rules={rules.building}
      places={buildings.map(({ id, name }) => ({ value: id, label: name }))}
      choose={({ value }) => ({
        buildingId: Number(value),
        simpleAssigneeUser: null,
        simpleResident: null,
        yardiPropertyId: null,
        category: '',
      })}
    />
  );
}

export function MaintenanceRequestYardiPhaseForm(step: StepProps) {
  const user = useAppSelector(selectUserData);
  const building = getRequestBuilding(user, step.params.maintenanceRequest.buildingId);
  const { phases, error, isLoading, reload } = useYardiPhases(building?.id ?? null);

  if (isLoading) return <Loading style={styles.page} />;
  if (error) return <LoadFailure error={error} onRetry={reload} style={styles.page} />;
  return (
    <ChoiceStep
      {...step}
      field="yardiPropertyId"
      rules={rules.yardiPropertyId}
      places={phases.map((phase) => ({ value: phase, label: phase }))}
      // Residents are searched in the chosen phase.
      choose={({ label }) => ({ yardiPropertyId: label, simpleResident: null })}
    />
  );
}

export function MaintenanceRequestResidentOrUnitForm({ params, goBack }: StepProps) {
  const user = useAppSelector(selectUserData);
  const { buildingId, simpleResident, yardiPropertyId } = params.maintenanceRequest;
  const building = getRequestBuilding(user, buildingId);

  return (
    <SearchStep
      pageSize={LIMIT_PER_QUERY}
      placeholder="Search by name, surname, apt #"
      empty={{ title: 'No residents found', hint: 'Try to search by name or unit number' }}
      search={async (search, skip) => {
        if (!building) return [];
        const wanted = { buildingId: [building.id], skip, search, yardiPropertyId };
        const { data } = await getClientsOrUnitsForFilter(wanted);
        return data.map((one) => ({ ...one, buildingId: building.id }));
      }}
      idOf={({ clientId, unit }) => clientId ?? `#${unit}`}
      textOf={nameOfResidentOrUnit}
      chosen={simpleResident}
      onDone={(chosen) => {
        params.onGoBack({ simpleResident: chosen });
        goBack();
      }}
    />
  );
}

/** The team is that of the person's own building, wherever the request is for. */
export function MaintenanceRequestAssigneeForm({ params, goBack }: StepProps) {
  const ownBuildingId = useAppSelector(selectBuildingIdFromSession);

  return (
    <SearchStep
      pageSize={LIMIT_PER_QUERY}
      placeholder="Search by name, surname"
      empty={{ title: 'No assignees found', hint: 'Try to search by name' }}
      search={async (search, skip) => {
        if (ownBuildingId === null) return [];
        const wanted = { buildingId: [ownBuildingId], skip, search };
        return (await getAssigneesForFilter(wanted)).data.assignees;
      }}
      idOf={({ id }) => id}
      textOf={nameOf}
      chosen={params.maintenanceRequest.simpleAssigneeUser}
      onDone={(chosen) => {
        params.onGoBack({ simpleAssigneeUser: chosen });
        goBack();
      }}
    />
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: COLOR_BASE_WHITE } });
