import { useNavigation } from '@react-navigation/native';
import { useOnForeground } from '@/core/requests/useOnForeground';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useRequest } from '@/core/requests/useRequest';
import { getYardiTransactions } from '../api';

/**
 * What the resident owes. It isn't a shared answer: after a payment the former balance must not stand
 * there, ready to be paid once more, until the new one has come.
 */
export function useLedger() {
  const navigation = useNavigation();
  const ledger = useRequest(async () => (await getYardiTransactions()).data);
  useOnReturn(ledger.reload);
  useOnForeground(() => navigation.isFocused() && ledger.reload());
  return ledger;
}
