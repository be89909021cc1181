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
  sentAt: number;
};

let lost: LostRequest | null = null;
/** Those that are known to have arrived: a second one in the same words is another one. */
const filed = new Set<number>();
onSessionEnd(() => {
  lost = null;
  filed.clear();
});

/** Whoever leaves the form to look finds it again as it was. */
export const getLostRequest = () => lost;
export function keepLostRequest(request: LostRequest) {
  lost = request;
}
/** Other systems may answer without a record. */
export function markAsFiled(request: MaintenanceRequestRecord | null) {
  lost = null;
  if (request) filed.add(request.id);
}

/** The server's clock may be a little behind. */
const CLOCKS = 5 * 60_000;

/** The request that was made of these values, if the server has it. */
export const findFiled =
  ({ values, sentAt }: LostRequest): AsyncAction<MaintenanceRequestRecord | null> =>
  async (dispatch, getState) => {
    const { user } = getState().session;
    const isForOthers = isManagement(user?.user.role);
    const requests = isForOthers
      ? (await getNewestRequests(getRequestBuilding(user, values.buildingId)?.id ?? 0)).data
          .maintenanceRequests
      : await dispatch(getMaintenanceRequests(hasSalesforceRequests(user)));
    const { clientId } = values.simpleResident ?? {};
    const found = requests.find(
      (request) =>
        !filed.has(request.id) &&
        request.description === values.description &&
        new Date(request.createdAt ?? 0).getTime() > sentAt - CLOCKS &&
        (!isForOthers || residentOf(request)?.id === clientId),
    );
    return found ?? null;
  };
