import { getDraft, keepDraft, mayBeThereSince } from '@/core/forms/drafts';
import type { AsyncAction } from '@/core/store';
import { getRequestsSince } from '../api';
import type { MaintenanceRequestRecord } from '../records';
import { getMaintenanceRequests } from '../state/requestActions';
import { getRequestBuilding, hasSalesforceRequests, isManagement } from './buildings';
import { idOf } from './references';
import type { MaintenanceRequestValues } from './validation';

/** What was filed, as long as nobody knows whether it has arrived. */
type LostRequest = {
  values: MaintenanceRequestValues;
  /** Some time before it was sent: a clock may be off. */
  since: number;
  /** The requests that were there before, if they could be read. Another one in these words is this one. */
  before: number[] | null;
};

/** It lies beside the draft that it was made of. */
const placeOf = (draft: string) => `${draft}: sent`;

/** Nothing any more once the draft was given up: what is written next is another request. */
export const getLostRequest = (draft: string) =>
  mayBeThereSince(draft) === undefined ? undefined : getDraft<LostRequest>(placeOf(draft));
export const keepLostRequest = (draft: string, request?: LostRequest) =>
  keepDraft(placeOf(draft), request);

/** The requests among which a new one would be, at least those since then. */
export const readRequests =
  (buildingId: number, since: number): AsyncAction<MaintenanceRequestRecord[]> =>
  async (dispatch, getState) => {
    const { user } = getState().session;
    if (!isManagement(user?.user.role)) {
      return dispatch(getMaintenanceRequests(hasSalesforceRequests(user)));
    }
    return (await getRequestsSince(since, buildingId)).data.maintenanceRequests;
  };

/** The request that was made of these values, if the server has it. */
export const findFiled =
  ({ values, since, before }: LostRequest): AsyncAction<MaintenanceRequestRecord | null> =>
  async (dispatch, getState) => {
    const { description, simpleResident } = values;
    const building = getRequestBuilding(getState().session.user, values.buildingId);
    if (!before || !building) return null;
    const isFiled = (request: MaintenanceRequestRecord) =>
      !before.includes(request.id) &&
      request.description === description &&
      (!simpleResident || idOf(request.clientId) === simpleResident.clientId);
    return (await dispatch(readRequests(building.id, since))).find(isFiled) ?? null;
  };
