import { followUp } from '@/core/requests/followUp';
import { useOnForeground } from '@/core/requests/useOnForeground';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch } from '@/core/store';
import { loadRewards } from '@/features/loyalty-rewards/state/rewards';
import { getYardiTransactions } from '../api';

/**
 * What the resident owes. It isn't a shared answer: after a payment the former balance must not stand
 * there, ready to be paid once more, until the new one has come.
 */
export function useLedger() {
  const dispatch = useAppDispatch();
  const ledger = useRequest(async () => {
    const { data } = await getYardiTransactions();
    void followUp('The rewards could not be loaded', () => dispatch(loadRewards()));
    return data;
  });
  useOnReturn(ledger.reload);
  useOnForeground(ledger.reload);
  return ledger;
}
