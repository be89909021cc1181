import { useRequest } from '@/core/requests/useRequest';
import { getMaintenanceRequest, getSalesforceMaintenanceRequests } from '../api';
import type { MaintenanceRequestRecord } from '../records';

export const isInSalesforce = ({ typeOfWorkOrder }: MaintenanceRequestRecord) =>
  typeOfWorkOrder === 'salesforce';

/** One request. Salesforce tells those of a resident only as a list. */
export async function loadRequest(id: number | string, known?: MaintenanceRequestRecord) {
  if (!known || !isInSalesforce(known)) return (await getMaintenanceRequest(id)).data;
  const { data } = await getSalesforceMaintenanceRequests();
  return data.find((one) => one.id === known.id) ?? known;
}

/**
 * A request, for the staff a work order. What is known of it shows until the server has answered.
 * Without an id nothing loads.
 */
export const useMaintenanceRequest = (
  id: number | string | null,
  known?: MaintenanceRequestRecord,
) =>
  useRequest(() => loadRequest(id ?? '', known), id && ['maintenance', 'one', String(id)], {
    initial: known,
  });
