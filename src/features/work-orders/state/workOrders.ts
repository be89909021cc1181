import { forgetDraftsOf } from '@/core/forms/drafts';
import { changes } from '@/core/requests/answers';
import { endsWithin } from '@/core/requests/endsWithin';
import { unlessDone } from '@/core/requests/failures';
import { LOOK_LIMIT } from '@/core/requests/patience';
import type { AsyncAction } from '@/core/store';
import { isSame } from '@/core/utils/isSame';
import { getMaintenanceRequest } from '@/features/maintenance-requests/api';
import { isClosed } from '@/features/maintenance-requests/data/constants';
import { idOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { setIsEmergency } from '@/features/maintenance-requests/state/maintenanceRequests';
import * as api from '../api';
import { newsOf } from '../data/newsOf';
import { unsavedPhotosBefore } from '../data/orderPhotos';
import type { WorkOrderUpdate } from '../records';
import { resetRequestData, updateAssigneeRequestsData } from './maintenanceRequestsFilter';

/** Whether the order holds what was sent. Photos are stored under other names, but none is missing. */
const holds = (order: MaintenanceRequestRecord, { assignee, ...sent }: WorkOrderUpdate) =>
  assignee
    ? idOf(order.assignee) === assignee && !(sent.scheduledDate === null && order.scheduledDate)
    : Object.entries(sent).every(([field, value]) => {
        const held = order[field as keyof MaintenanceRequestRecord] ?? '';
        if (Array.isArray(value)) return (held as unknown[]).length === value.length;
        return (typeof value !== 'string' && typeof value !== 'number') || held === value;
      });

/** After a lost answer, an order that is as it was `before` hasn't got the step. */
const saveStep =
  (
    id: number,
    data: WorkOrderUpdate,
    before?: MaintenanceRequestRecord,
  ): AsyncAction<MaintenanceRequestRecord> =>
  async () => {
    const { data: order } = await api.updateWorkOrder({ id, data }).catch(
      unlessDone(async () => {
        const answer = await getMaintenanceRequest(id);
        return !isSame(answer.data, before) && holds(answer.data, data) ? answer : null;
      }),
    );
    return order;
  };

/** Saves a step of the repair. */
export const updateStaffMaintenanceRequest =
  (id: number, data: WorkOrderUpdate, before?: MaintenanceRequestRecord): AsyncAction =>
  async (dispatch) => {
    await dispatch(saveStep(id, data, before));
    dispatch(resetRequestData());
  };

export const updateAssigneeStaffMaintenanceRequest =
  (id: number, data: WorkOrderUpdate): AsyncAction =>
  async (dispatch) => {
    dispatch(updateAssigneeRequestsData(await dispatch(saveStep(id, data))));
  };

/** An earlier try may have ended the order, and its answer got lost. */
const hasEnded = (order: MaintenanceRequestRecord, { completedDate, ...sent }: WorkOrderUpdate) =>
  isClosed(sent.status) && holds(order, sent);

/**
 * Takes a step of the repair, unless somebody has taken one since the order was shown: then it
 * changes nothing, and results in what the person reads about that.
 */
export const takeStep =
  (
    shown: MaintenanceRequestRecord,
    step: (now: MaintenanceRequestRecord) => WorkOrderUpdate,
  ): AsyncAction<string> =>
  async (dispatch) => {
    const answer = await getMaintenanceRequest(shown.id);
    const updateOf = (order: MaintenanceRequestRecord) => {
      const update = step(order);
      return update.status === 'Finished' ? { ...unsavedPhotosBefore(order), ...update } : update;
    };
    const news = newsOf(answer.data, shown);
    if (news) {
      await changes('maintenance', Promise.resolve(answer));
      return hasEnded(answer.data, updateOf(shown)) ? '' : news;
    }
    const update = updateOf(answer.data);
    const save = update.assignee
      ? updateAssigneeStaffMaintenanceRequest
      : updateStaffMaintenanceRequest;
    await dispatch(save(shown.id, update, answer.data));
    if (isClosed(update.status)) forgetDraftsOf(`order ${shown.id}`);
    return '';
  };

/** Ends an emergency. */
export const deescalateMaintenanceRequest =
  (id: number): AsyncAction =>
  async (dispatch, getState) => {
    await api.postMaintenanceDeescalation(id).catch(async (failure) => {
      // Only the answer got lost, or a colleague was faster.
      const answer = await endsWithin(LOOK_LIMIT, getMaintenanceRequest(id)).catch(() => null);
      if (!answer || answer.data.emergency) throw failure;
    });
    dispatch(resetRequestData());
    const { isEmergency } = getState().maintenanceRequests;
    if (Array.isArray(isEmergency)) {
      dispatch(setIsEmergency(isEmergency.filter((request) => request.id !== id)));
    }
  };
