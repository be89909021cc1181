import { onSessionEnd, type AsyncAction } from '@/core/store';
import { getNewestRequests } from '../api';
import type { MaintenanceRequestRecord } from '../records';
import { getMaintenanceRequests } from '../state/requestActions';
import { getRequestBuilding, hasSalesforceRequests, isManagement } from './buildings';
import { residentOf } from './references';
import type { MaintenanceRequestValues } from './validation';

/** What was filed, as long as nobody knows whether it has arrived. */
type LostRequest = {
  values: MaintenanceRequestValues;
  /** Stands for the lists that it was chosen from. */
  key: string | null;
  /** The requests that were there before, if they could be read. Another one in these words is this one. */
  before: number[] | null;
};

/** Whoever has a burst pipe can't wait for a slow list. */
export const LOOK_LIMIT = 5000;

let lost: LostRequest | null = null;
onSessionEnd(() => {
  lost = null;
});

/** Whoever leaves the form to look finds it again as it was. */
export const getLostRequest = () => lost;
export function keepLostRequest(request: LostRequest | null) {
  lost = request;
}

/** The newest requests among which one made of these values would be. */
export const readRequests =
  ({
    buildingId,
    simpleResident,
  }: MaintenanceRequestValues): AsyncAction<MaintenanceRequestRecord[]> =>
  async (dispatch, getState) => {
    const { user } = getState().session;
    if (!isManagement(user?.user.role)) {
      return dispatch(getMaintenanceRequests(hasSalesforceRequests(user)));
    }
    const { data } = await getNewestRequests(getRequestBuilding(user, buildingId)?.id ?? 0);
    return data.maintenanceRequests.filter(
      (request) => residentOf(request)?.id === simpleResident?.clientId,
    );
  };

/** The request that was made of these values, if the server has it. */
export const findFiled =
  ({ values, before }: LostRequest): AsyncAction<MaintenanceRequestRecord | null> =>
  async (dispatch) => {
    if (!before) return null;
    const requests = await dispatch(readRequests(values));
    const isFiled = ({ id, description }: MaintenanceRequestRecord) =>
      !before.includes(id) && description === values.description;
    return requests.find(isFiled) ?? null;
  };
