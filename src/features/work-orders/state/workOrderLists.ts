import { newestLoad } from '@/core/requests/newestLoad';
import type { AsyncAction } from '@/core/store';
import type { Tabs } from '@/core/utils/constants';
import { getMaintenanceRequestTypeFromTab } from '@/core/utils/text';
import { getPriorityValue } from '@/features/maintenance-requests/data/constants';
import type { MaintenanceRequestRecord, YardiPhase } from '@/features/maintenance-requests/records';
import * as api from '../api';
import type { MaintenanceFilter } from '../records';
import {
  addRequestsPage,
  selectMaintenanceRequestsData,
  updateFilterData,
} from './maintenanceRequestsFilter';

export type StaffMaintenanceListQuery = {
  type: Tabs;
  /** How many work orders the tab holds; 0 loads the first page. */
  skip?: number;
  search?: string;
  /** The person's buildings, and the phases of these. */
  buildingId: number[];
  yardiPropertyObjects: YardiPhase[];
};

const idsOf = (people?: { id: number }[]) =>
  people?.length ? people.map(({ id }) => id) : undefined;

/** Days are counted in UTC. */
const momentOf = (day: string | undefined, time: string) =>
  day ? Date.parse(`${day}T${time}Z`) : undefined;

/** What the server is asked for: the list's own wishes, narrowed by the filter. */
function toQuery(wanted: StaffMaintenanceListQuery, filter: MaintenanceFilter): api.WorkOrderQuery {
  const { yardiPropertyObjects, type, ...query } = wanted;
  const { buildingIds, phases, priority, statuses, clients, assignees } = filter;
  const allowedPhases = yardiPropertyObjects
    .filter(({ buildingId }) => buildingIds.length === 0 || buildingIds.includes(buildingId))
    .map(({ yardiPropertyId }) => yardiPropertyId);
  return {
    ...query,
    type: type.toLowerCase(),
    buildingId: buildingIds.length > 0 ? buildingIds : query.buildingId,
    // Where the phases couldn't be loaded, the chosen ones count: none would mean all.
    yardiPropertyId: phases?.filter(
      (phase) => yardiPropertyObjects.length === 0 || allowedPhases.includes(phase),
    ),
    priority: priority.map(getPriorityValue),
    status: statuses,
    dateFrom: momentOf(filter.startDay, '00:00:00.000'),
    dateTo: momentOf(filter.endDay, '23:59:59.999'),
    clientId: idsOf(clients),
    assigneeId: idsOf(assignees),
  };
}

const loads = {
  maintenanceRequestsPending: newestLoad(),
  maintenanceRequestsScheduled: newestLoad(),
  maintenanceRequestsCompleted: newestLoad(),
};

/** Loads a page of a tab's list, with the numbers of all three tabs, and results in its records. */
export const getStaffMaintenanceRequests =
  (wanted: StaffMaintenanceListQuery): AsyncAction<MaintenanceRequestRecord[]> =>
  async (dispatch, getState) => {
    const { filter } = selectMaintenanceRequestsData(getState());
    const { search = '', skip = 0, type } = wanted;
    const list = getMaintenanceRequestTypeFromTab(type);
    const { data } = await loads[list]({
      request: () => api.getWorkOrders(toQuery({ ...wanted, search, skip }, filter)),
      question: JSON.stringify([search, filter]),
      onAnswer: ({ data: { maintenanceRequests, ...counts } }) => {
        dispatch(addRequestsPage({ [list]: maintenanceRequests }, skip === 0));
        const { pendingCount, scheduledCount, completedCount } = counts;
        dispatch(updateFilterData({ pendingCount, scheduledCount, completedCount }));
      },
    });
    return data.maintenanceRequests;
  };
