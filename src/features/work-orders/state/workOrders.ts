import { outdated } from '@/core/requests/answers';
import { followUp } from '@/core/requests/followUp';
import { newestLoad } from '@/core/requests/newestLoad';
import type { AsyncAction } from '@/core/store';
import type { Tabs } from '@/core/utils/constants';
import { getMaintenanceRequestTypeFromTab } from '@/core/utils/text';
import { getMaintenanceRequest } from '@/features/maintenance-requests/api';
import { getPriorityValue } from '@/features/maintenance-requests/data/constants';
import { assigneeOf, idOf } from '@/features/maintenance-requests/data/references';
import { unlessDone } from '@/features/maintenance-requests/data/unlessDone';
import type {
  MaintenanceAssignee,
  MaintenanceRequestRecord,
  YardiPhase,
} from '@/features/maintenance-requests/records';
import {
  selectIsEmergency,
  setIsEmergency,
} from '@/features/maintenance-requests/state/maintenanceRequests';
import * as api from '../api';
import type { MaintenanceFilter, WorkOrderUpdate } from '../records';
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

const newestEmergencies = newestLoad();

/** The staff's home page tells of them. */
const loadEmergencies = (): AsyncAction => (dispatch) =>
  followUp('The emergencies could not be loaded', () =>
    newestEmergencies({
      request: api.getEmergencyMaintenanceRequests,
      onAnswer: ({ data }) => dispatch(setIsEmergency(data)),
    }),
  );

/** Whether the order holds what was sent. Photos are stored under other names. */
const holds = (order: MaintenanceRequestRecord, { assignee, ...sent }: WorkOrderUpdate) =>
  assignee
    ? idOf(order.assignee) === assignee
    : Object.entries(sent).every(
        ([field, value]) =>
          (typeof value !== 'string' && typeof value !== 'number') ||
          (order[field as keyof MaintenanceRequestRecord] ?? '') === value,
      );

const saveStep =
  (id: number, data: WorkOrderUpdate): AsyncAction<MaintenanceRequestRecord> =>
  async (dispatch, getState) => {
    const { data: order } = await api.updateWorkOrder({ id, data }).catch(
      unlessDone(async () => {
        const answer = await getMaintenanceRequest(id);
        return holds(answer.data, data) ? answer : null;
      }),
    );
    // This one may have been the last.
    if (selectIsEmergency(getState())) void dispatch(loadEmergencies());
    return order;
  };

/** Saves a step of the repair. */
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

/**
 * Gives an order to somebody, unless a colleague has given it to somebody else since it was shown.
 * Results in that person.
 */
export const assignWorkOrder =
  (shown: MaintenanceRequestRecord, assignee: number): AsyncAction<MaintenanceAssignee | null> =>
  async (dispatch) => {
    const { data: order } = await getMaintenanceRequest(shown.id);
    const person = assigneeOf(order);
    if (person && person.id !== idOf(shown.assignee)) {
      outdated('maintenance');
      return person;
    }
    const { id, status, scheduledDate, startRepairDate } = order;
    await dispatch(
      updateAssigneeStaffMaintenanceRequest(id, {
        assignee,
        status,
        // Whoever takes over plans the visit anew.
        ...(scheduledDate && { scheduledDate: null }),
        ...(startRepairDate && { startRepairDate: null }),
      }),
    );
    return null;
  };

/** Ends an emergency. Once the server has accepted that, a failed reload doesn't change it. */
export const deescalateMaintenanceRequest =
  (id: number): AsyncAction =>
  async (dispatch, getState) => {
    try {
      await api.postMaintenanceDeescalation(id).catch(
        unlessDone(async () => {
          const answer = await getMaintenanceRequest(id);
          return answer.data.emergency ? null : answer;
        }),
      );
      dispatch(resetRequestData());
      const { isEmergency } = getState().maintenanceRequests;
      if (Array.isArray(isEmergency)) {
        dispatch(setIsEmergency(isEmergency.filter((request) => request.id !== id)));
      }
    } finally {
      // After a failure, too: a colleague may have ended it.
      void dispatch(loadEmergencies());
    }
  };
