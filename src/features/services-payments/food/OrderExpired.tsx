import { StyleSheet, View } from 'react-native';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { OrderActions } from './OrderActions';
import { ResultPanel } from './ResultPanel';

export const OrderExpired = () => (
  <View style={styles.place}>
    <ResultPanel
      title="Oops! Unfortunately, your order has expired"
      description="We're sorry for any inconvenience this may have caused. Begin a new order to purchase your desired items."
    />
    <OrderActions
      primaryText="Start New Order"
      secondaryText="Return to Home"
      onConfirm={() => NavigationService.returnTo(SCREEN_NAMES.APP_FOOD_DELIVERY)}
      onCancel={() => NavigationService.returnTo(SCREEN_NAMES.HOME_PAGE)}
    />
  </View>
);

const styles = StyleSheet.create({ place: { gap: 24 } });
