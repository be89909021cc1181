import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, type AsyncAction } from '@/core/store';
import { getMaintenanceRequest, getSalesforceMaintenanceRequests } from '../api';
import type { MaintenanceRequestRecord } from '../records';
import { isManagement } from './buildings';

export const isInSalesforce = ({ typeOfWorkOrder }: MaintenanceRequestRecord) =>
  typeOfWorkOrder === 'salesforce';

/** One request. Salesforce tells residents theirs only as a list. */
export const loadRequest =
  (id: number | string, known?: MaintenanceRequestRecord): AsyncAction<MaintenanceRequestRecord> =>
  async (_, getState) => {
    const isForOthers = isManagement(getState().session.user?.user.role);
    if (isForOthers || !known || !isInSalesforce(known)) {
      return (await getMaintenanceRequest(id)).data;
    }
    const { data } = await getSalesforceMaintenanceRequests();
    return data.find((one) => one.id === known.id) ?? known;
  };

/**
 * A request, for the staff a work order. What is known of it shows until the server has answered.
 * Without an id nothing loads.
 */
export function useMaintenanceRequest(
  id: number | string | null,
  known?: MaintenanceRequestRecord,
) {
  const dispatch = useAppDispatch();
  const load = () => dispatch(loadRequest(id ?? '', known));
  return useRequest(load, id && ['maintenance', 'one', String(id)], { initial: known });
}
