import { ActivityIndicator, StyleSheet } from 'react-native';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { ChosenPage } from './ChosenPage';
import { ForStaffOnly } from './ForStaffOnly';
import { useWebAppActions } from './useWebAppActions';

/** The staff's page of a grocery market. */
export function GroceryMarketWeb() {
  const actions = useWebAppActions('groceryMarket');

  if (actions.role === 'Client') return <ForStaffOnly />;
  if (actions.loading) {
    return (
      <ActivityIndicator
        accessibilityLabel="Loading"
        size="large"
        color={COLOR_PRIMARY}
        style={styles.fill}
      />
    );
  }
  return <ChosenPage title="Select Grocery Market" actions={actions} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
