import { useEffect, useEffectEvent } from 'react';
import { followUp } from '@/core/requests/followUp';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useRequest } from '@/core/requests/useRequest';
import { selectPopulatedBuilding, selectUserData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { loadRewards } from '@/features/loyalty-rewards/state/rewards';
import { getYardiTransactions } from '../api';

/** What the resident owes. It loads anew whenever they come back, as after a payment. */
export function useLedger() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUserData);
  const building = useAppSelector(selectPopulatedBuilding);

  const ledger = useRequest(async () => {
    const { data } = await getYardiTransactions();
    void followUp('The rewards could not be loaded', () => dispatch(loadRewards()));
    return data;
  });
  useOnReturn(ledger.reload);

  // These records load anew when the app comes back to the foreground.
  const update = useEffectEvent(() => {
    if (!ledger.isLoading) void ledger.reload();
  });
  useEffect(() => update(), [user, building]);

  return ledger;
}
