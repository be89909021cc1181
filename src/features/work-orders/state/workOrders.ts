import { outdated } from '@/core/requests/answers';
import { unlessDone } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { newestLoad } from '@/core/requests/newestLoad';
import type { AsyncAction } from '@/core/store';
import { getMaintenanceRequest } from '@/features/maintenance-requests/api';
import { assigneeOf, idOf } from '@/features/maintenance-requests/data/references';
import type {
  MaintenanceAssignee,
  MaintenanceRequestRecord,
} from '@/features/maintenance-requests/records';
import {
  selectIsEmergency,
  setIsEmergency,
} from '@/features/maintenance-requests/state/maintenanceRequests';
import * as api from '../api';
import type { WorkOrderUpdate } from '../records';
import { resetRequestData, updateAssigneeRequestsData } from './maintenanceRequestsFilter';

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

/** What a new visit would undo. */
const planOf = ({ scheduledDate, startRepairDate }: MaintenanceRequestRecord) =>
  [scheduledDate, startRepairDate].map((date) => date ?? '').join();

/**
 * Plans the visit; the repair then begins anew. Results in false, and changes nothing, when a
 * colleague has planned or begun it since the order was shown.
 */
export const scheduleVisit =
  (shown: MaintenanceRequestRecord, scheduledDate: number): AsyncAction<boolean> =>
  async (dispatch) => {
    const { data: order } = await getMaintenanceRequest(shown.id);
    if (planOf(order) !== planOf(shown)) {
      outdated('maintenance');
      return false;
    }
    await dispatch(
      updateStaffMaintenanceRequest(shown.id, {
        scheduledDate,
        status: 'In Progress',
        startRepairDate: null,
        beforeRepairPhotos: [],
      }),
    );
    return true;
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
