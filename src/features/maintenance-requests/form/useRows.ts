import { selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getRequestBuilding, getRequestBuildings, isManagement } from '../data/buildings';
import { getOptions } from '../data/options';
import type { MaintenanceRequestValues } from '../data/validation';
import type { MaintenanceChoices } from '../records';
import { managementRowsOf, rowsOf } from './rows';

/** The rows of a request, and what can be chosen in them. */
export function useRows(
  values: MaintenanceRequestValues,
  choices: MaintenanceChoices | null,
  hasPhases = false,
) {
  const user = useAppSelector(selectUserData);
  const buildings = getRequestBuildings(user);
  const options = {
    ...getOptions(choices, values),
    buildingId: buildings.map(({ id, name }) => ({ value: id, label: name })),
  };
  const rows = rowsOf(choices, values, options);
  if (!isManagement(user?.user.role)) return { rows, options };

  const hasSeveralBuildings = buildings.length > 1;
  const hasBuilding = Boolean(getRequestBuilding(user, values.buildingId));
  const given = { hasSeveralBuildings, hasBuilding, hasPhases };
  return { rows: [...managementRowsOf(choices, values, given), ...rows], options };
}
