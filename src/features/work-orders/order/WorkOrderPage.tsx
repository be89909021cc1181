import type { ReactNode } from 'react';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { useWorkOrder } from './useWorkOrder';

type Props = { id: number | string; children: (order: MaintenanceRequestRecord) => ReactNode };

/** What every page about a work order stands in: it waits until the order is known. */
export function WorkOrderPage({ id, children }: Props) {
  const { order, error, reload } = useWorkOrder(id);
  if (order) return children(order);
  return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
}
