import { onSessionEnd, type AsyncAction } from '@/core/store';
import { getRequestsSince } from '../api';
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
  /** Some time before it was sent: a clock may be off. */
  since: number;
  /** The requests that were there before, if they could be read. Another one in these words is this one. */
  before: number[] | null;
};

/** Whoever has a burst pipe can't wait long for a slow list. */
export const SHORT_LOOK = 5000;

let lost: LostRequest | null = null;
onSessionEnd(() => {
  lost = null;
});

/** Whoever leaves the form to look finds it again as it was. */
export const getLostRequest = () => lost;
export function keepLostRequest(request: LostRequest | null) {
  lost = request;
}

/** The requests among which one made of these values would be, at least those since then. */
export const readRequests =
  (
    { buildingId, simpleResident }: MaintenanceRequestValues,
    since: number,
  ): AsyncAction<MaintenanceRequestRecord[]> =>
  async (dispatch, getState) => {
    const { user } = getState().session;
    if (!isManagement(user?.user.role)) {
      return dispatch(getMaintenanceRequests(hasSalesforceRequests(user)));
    }
    const building = getRequestBuilding(user, buildingId)?.id ?? 0;
    const { data } = await getRequestsSince(since, building);
    return data.maintenanceRequests.filter(
      (request) => residentOf(request)?.id === simpleResident?.clientId,
    );
  };

/** The request that was made of these values, if the server has it. */
export const findFiled =
  ({ values, since, before }: LostRequest): AsyncAction<MaintenanceRequestRecord | null> =>
  async (dispatch) => {
    if (!before) return null;
    const requests = await dispatch(readRequests(values, since));
    const isFiled = ({ id, description }: MaintenanceRequestRecord) =>
      !before.includes(id) && description === values.description;
    return requests.find(isFiled) ?? null;
  };
