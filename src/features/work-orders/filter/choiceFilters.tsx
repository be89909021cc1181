import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import type { ScreenProps } from '@/core/navigation';
import type { MaintenanceBuilding } from '@/features/maintenance-requests/data/buildings';
import {
  MAINTENANCE_REQUEST_PRIORITY_TYPES,
  MAINTENANCE_REQUEST_STATUS_TYPES,
} from '@/features/maintenance-requests/data/constants';
import type { YardiPhase } from '@/features/maintenance-requests/records';
import { ChoiceFilter } from './ChoiceFilter';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_MAINTENANCE_BUILDING_FILTER: { buildings: MaintenanceBuilding[] };
    /** Those of the chosen buildings. */
    APP_MAINTENANCE_YARDI_FILTER: { yardiPropertyIds: YardiPhase[] };
  }
}

const toOptions = (texts: string[]) => texts.map((text) => ({ value: text, label: text }));

export const MaintenanceStatusFilter = () => (
  <ChoiceFilter
    title="Status"
    options={toOptions(MAINTENANCE_REQUEST_STATUS_TYPES)}
    chosenIn={({ statuses }) => statuses}
    toFilter={(statuses) => ({ statuses })}
    markColor={COLOR_BLACK_800}
  />
);

export const MaintenanceBuildingFilter = ({
  route,
}: ScreenProps<'APP_MAINTENANCE_BUILDING_FILTER'>) => (
  <ChoiceFilter
    title="Building"
    options={route.params.buildings.map(({ id, name }) => ({ value: id, label: name }))}
    chosenIn={({ buildingIds }) => buildingIds}
    toFilter={(buildingIds) => ({ buildingIds })}
  />
);

export const MaintenancePriorityFilter = () => (
  <ChoiceFilter
    title="Priority"
    options={toOptions(MAINTENANCE_REQUEST_PRIORITY_TYPES)}
    chosenIn={({ priority }) => priority}
    toFilter={(priority) => ({ priority })}
  />
);

/** The phases that Yardi divides a building into. */
export const MaintenanceYardiFilter = ({ route }: ScreenProps<'APP_MAINTENANCE_YARDI_FILTER'>) => (
  <ChoiceFilter
    title="Building"
    options={toOptions(route.params.yardiPropertyIds.map((phase) => phase.yardiPropertyId))}
    chosenIn={({ phases }) => phases}
    toFilter={(phases) => ({ phases })}
  />
);
