import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { useRequest } from '@/core/requests/useRequest';
import { getAutopaySettings } from '../api';
import { AutopayForm } from './AutopayForm';

/** Rent or dues that are paid by themselves every month. */
export function ManageAutopay() {
  const { data, error, isLoading, reload } = useRequest(getAutopaySettings);
  if (data) return <AutopayForm settings={data} />;
  return isLoading ? <Loading /> : <LoadFailure error={error} onRetry={reload} />;
}
