import { followUp } from '@/core/requests/followUp';
import { newestLoad } from '@/core/requests/newestLoad';
import { selectUniqUserId } from '@/core/session/state';
import type { AsyncAction } from '@/core/store';
import type { Tabs } from '@/core/utils/constants';
import { getMaintenanceRequestTypeFromTab } from '@/core/utils/text';
import { getEmergencyMaintenanceRequests, postMaintenanceDeescalation } from '../api';
import * as api from '../api/workOrders';
import { getPriorityValue } from '../data/constants';
import type {
  MaintenanceFilter,
  MaintenanceRequestRecord,
  WorkOrderUpdate,
  YardiPhase,
} from '../records';
import { selectIsEmergency, setIsEmergency } from './maintenanceRequests';
import {
  addRequestsPage,
  resetRequestData,
  selectMaintenanceRequestsData,
  updateAssigneeRequestsData,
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
    yardiPropertyId: phases?.filter((phase) => allowedPhases.includes(phase)),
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

/**
 * Loads a page of a tab's list and results in it; fewer than `LIMIT_PER_QUERY` are the last ones. The
 * tabs share one search: a new text empties all three, and each loads again.
 */
export const getStaffMaintenanceRequests =
  (wanted: StaffMaintenanceListQuery): AsyncAction<MaintenanceRequestRecord[]> =>
  async (dispatch, getState) => {
    const slice = () => selectMaintenanceRequestsData(getState());
    const { search = '', skip = 0, type } = wanted;
    if (search !== slice().search) {
      dispatch(updateFilterData({ search }));
      dispatch(resetRequestData());
    }
    const { filter, resets } = slice();
    const list = getMaintenanceRequestTypeFromTab(type);
    let isOutdated = false;

    const { data } = await loads[list]({
      request: () => api.getMaintenanceRequests(toQuery({ ...wanted, search, skip }, filter)),
      question: String(resets),
      onAnswer: ({ data: { maintenanceRequests, ...counts } }) => {
        isOutdated = slice().resets !== resets;
        if (isOutdated) return;
        dispatch(addRequestsPage({ [list]: maintenanceRequests }, skip === 0));
        const { pendingCount, scheduledCount, completedCount } = counts;
        const accountId = selectUniqUserId(getState());
        dispatch(updateFilterData({ pendingCount, scheduledCount, completedCount, accountId }));
      },
    });
    if (!isOutdated) return data.maintenanceRequests;
    return dispatch(getStaffMaintenanceRequests({ ...wanted, skip: 0, search: slice().search }));
  };

const newestEmergencies = newestLoad();

/** The staff's home page tells of them. */
const loadEmergencies = (): AsyncAction => (dispatch) =>
  followUp('The emergencies could not be loaded', () =>
    newestEmergencies({
      request: getEmergencyMaintenanceRequests,
      onAnswer: ({ data }) => dispatch(setIsEmergency(data)),
    }),
  );

const saveStep =
  (id: number, data: WorkOrderUpdate): AsyncAction<MaintenanceRequestRecord> =>
  async (dispatch, getState) => {
    const answer = await api.updateMaintenanceRequest({ id, data });
    // This one may have been the last.
    if (selectIsEmergency(getState())) void dispatch(loadEmergencies());
    return answer.data;
  };

/** Saves a step of the repair. Afterwards the lists load anew. */
export const updateStaffMaintenanceRequest =
  (id: number, data: WorkOrderUpdate): AsyncAction =>
  async (dispatch) => {
    await dispatch(saveStep(id, data));
    dispatch(resetRequestData());
  };

export const updateAssigneeStaffMaintenanceRequest =
  (id: number, data: WorkOrderUpdate): AsyncAction =>
  async (dispatch) => {
    dispatch(updateAssigneeRequestsData(await dispatch(saveStep(id, data))));
  };

/** Ends an emergency. Once the server has accepted that, a failed reload doesn't change it. */
export const deescalateMaintenanceRequest =
  (id: number): AsyncAction =>
  async (dispatch, getState) => {
    try {
      await postMaintenanceDeescalation(id);
      dispatch(resetRequestData());
      const { isEmergency } = getState().maintenanceRequests;
      if (Array.isArray(isEmergency)) {
        dispatch(setIsEmergency(isEmergency.filter((request) => request.id !== id)));
      }
    } finally {
      // After a failure, too: a colleague may have ended it, or only the answer got lost.
      void dispatch(loadEmergencies());
    }
  };
