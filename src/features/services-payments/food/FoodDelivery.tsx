import { useIsFocused, useNavigationState } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { COLOR_BASE_BLACK, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { PageView } from '@/components/viewers/PageView';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getStoreAddress } from '../data/storeAddress';
import { useStoreMessages } from './useStoreMessages';

/** The delivery's store page, where the resident fills a bag. It is paid in the app. */
export function FoodDelivery({ navigation }: ScreenProps<'APP_FOOD_DELIVERY'>) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isAtCheckout = useNavigationState(({ routes }) =>
    routes.some(({ name }) => name === SCREEN_NAMES.APP_FOOD_DELIVERY_CHECKOUT),
  );
  // Whoever has corrected their address meanwhile has the food brought there.
  const user = useAppSelector(selectUserData);
  const {
    data: address,
    error,
    reload,
  } = useRequest(() => dispatch(getStoreAddress()), `${user?.street}, ${user?.apartment}`);
  const { handleMessage, isPreparing, hasOrder } = useStoreMessages(address ?? '', () =>
    navigation.navigate(SCREEN_NAMES.APP_FOOD_DELIVERY_CHECKOUT),
  );

  if (!address) return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  return (
    <View style={styles.page}>
      {/* Whoever goes back from the checkout finds their bag. Once the order has ended, and with each
          other visit, the page begins anew. */}
      {(isFocused || (isAtCheckout && hasOrder)) && (
        <PageView isPrivate uri={address} accessibilityLabel="Food" onMessage={handleMessage} />
      )}
      {isPreparing && (
        <View style={styles.cover}>
          <ActivityIndicator accessibilityLabel="Loading" size="large" color={COLOR_BLACK_800} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${COLOR_BASE_BLACK}33`,
  },
});
