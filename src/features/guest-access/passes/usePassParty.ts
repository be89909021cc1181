import { useState } from 'react';
import type { ParamsOf } from '@/core/navigation';
import { RequestFailure, whenRefused } from '@/core/requests/failures';
import { useRequest } from '@/core/requests/useRequest';
import { getGuestPassDetails } from '../api';
import type { Party } from '../records';

export const NOBODY: Party = { guestCount: 0, householdMembersIds: [] };

/** A household's pass, and who is to come in with it in place of those who are `known` to be in. */
export function usePassParty({ detailsData, code }: ParamsOf<'PassDetails'>, known: Party) {
  // After each try the passes are counted anew: a colleague may have checked in the same household.
  const { data: pass = detailsData } = useRequest(
    async () => (await getGuestPassDetails(code)).data,
    ['visits/pass', code],
    { initial: detailsData },
  );
  const [wanted, setWanted] = useState(NOBODY);

  /** Another desk may have used up the passes meanwhile. Then no more guests stay than can come in. */
  const tellRefusal = (text: string) => async (failure: unknown) => {
    if (!(failure instanceof RequestFailure && failure.outcome === 'refused')) throw failure;
    const newest = await getGuestPassDetails(code).catch(() => ({ data: pass }));
    const { totalPasses, usedPasses } = newest.data;
    const most = Math.max(0, totalPasses - usedPasses + known.guestCount);
    if (wanted.guestCount <= most) return whenRefused(text)(failure);
    setWanted({ ...wanted, guestCount: most });
    const lowered = 'There are fewer guest passes left. Please look at the number of guests.';
    return whenRefused(lowered)(failure);
  };

  return { pass, wanted, setWanted, tellRefusal };
}
