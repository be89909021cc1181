import { useRequest } from '@/core/requests/useRequest';
import { getClientLoyaltyDetails } from '../api';

/** The resident's account: points, level and balance. */
export const useLoyaltyDetails = () =>
  useRequest(async () => (await getClientLoyaltyDetails()).data, ['loyalty']);
