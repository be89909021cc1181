import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getFrontDesk, getPM, getStaff } from './api';
import { toOption } from './texts';

/**
 * Who can be assigned in a building, and what stands in their place until they have loaded. The staff
 * doesn't see the front desk among them.
 */
export function useAssignees(buildingId: number | undefined) {
  const isStaff = useAppSelector(selectUserRole) === 'Staff';
  const load = async (id: number) => {
    const { data: staff } = await getStaff(id);
    const { data: managers } = await getPM(id);
    const { data: frontDesk } = isStaff ? { data: [] } : await getFrontDesk(id);
    return [...managers, ...staff, ...frontDesk].flatMap(({ user }) =>
      user ? [toOption(user)] : [],
    );
  };
  const { data, error, isLoading, reload } = useRequest(
    async () => (buildingId ? load(buildingId) : []),
    buildingId ? ['assignees', buildingId] : null,
  );
  return {
    data: data ?? [],
    empty: isLoading ? (
      <Loading />
    ) : error ? (
      <LoadFailure error={error} onRetry={reload} />
    ) : undefined,
  };
}
