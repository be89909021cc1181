import { Loading } from '@/components/Loading';
import { ChosenPage } from './ChosenPage';
import { ForStaffOnly } from './ForStaffOnly';
import { useWebAppActions } from './useWebAppActions';

/** The staff's page of a grocery market. */
export function GroceryMarketWeb() {
  const actions = useWebAppActions('groceryMarket');

  if (actions.role === 'Client') return <ForStaffOnly />;
  if (actions.loading) return <Loading />;
  return <ChosenPage title="Select Grocery Market" actions={actions} />;
}
