import { onSessionEnd } from '@/core/store';
import { getMaintenanceRequest } from '@/features/maintenance-requests/api';

const known = new Map<number, string | undefined>();
onSessionEnd(() => known.clear());

/** What a maintenance request is about. It stays as it was filed, and a search shows its row often. */
export async function getCategory(requestId: number) {
  if (!known.has(requestId)) {
    known.set(requestId, (await getMaintenanceRequest(requestId)).data.category);
  }
  return known.get(requestId);
}
