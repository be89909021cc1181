import { selectBuildingIdFromSession } from '@/core/building/state';
import { failureText } from '@/core/requests/failures';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { getProcessingFee } from '../api';
import type { ProcessorPaymentMethod } from '../records';
import { kindOf } from './usePaymentMethods';

/**
 * What the building adds to a payment by this method, in percent. Each method's own answer counts;
 * without one there is no fee.
 */
export function useProcessingFee(method: ProcessorPaymentMethod | undefined) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const load = async () => {
    if (!method || buildingId === null) return 0;
    const { data } = await getProcessingFee(buildingId).catch((failure) => {
      throw new Error(failureText(failure, 'Server error'));
    });
    const kind = kindOf(method) === 'ACH' ? 'ach' : 'card';
    return data.find(({ type }) => type === kind)?.percentage ?? 0;
  };
  const key = method && buildingId !== null ? `${buildingId} ${method.encryptedTokenId}` : null;
  const { data: percentage = 0, ...request } = useRequest(load, key);
  return { percentage, ...request };
}
