import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR_BASE_WHITE, COLOR_PRIMARY } from '@/components/theme/tokens';
import { config } from '@/core/config';
import { SCREEN_NAMES, type ParamList } from '@/core/navigation';
import { createStack } from '@/core/navigation/stack';
import { StartWait } from '../start/StartWait';
import { useStartReport } from '../start/useStartReport';
import { GroceryMarketWeb } from './GroceryMarketWeb';
import { MenuHandle } from './MenuHandle';
import { PackageRoomWeb } from './PackageRoomWeb';

const Stack = createStack<ParamList>();

/** In place of the whole app: one web page for the staff of a building. */
export function WebAppNavigator() {
  const { isReady, startAnew } = useStartReport();
  const { top } = useSafeAreaInsets();
  const isMarketOnly = config.IS_GROCERY_MARKET && !config.IS_PACKAGE_ROOM;

  if (!isReady) return <StartWait onRetry={startAnew} />;
  return (
    <View style={[styles.fill, styles.statusBar, { paddingTop: top }]}>
      <Stack.Navigator
        initialRouteName={
          isMarketOnly ? SCREEN_NAMES.GROCERY_MARKET_WEB : SCREEN_NAMES.PACKAGE_ROOM_WEB
        }
        screenOptions={{ headerShown: false, contentStyle: styles.page, statusBarStyle: 'light' }}
      >
        <Stack.Screen name={SCREEN_NAMES.PACKAGE_ROOM_WEB} component={PackageRoomWeb} />
        <Stack.Screen name={SCREEN_NAMES.GROCERY_MARKET_WEB} component={GroceryMarketWeb} />
      </Stack.Navigator>
      <MenuHandle />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  statusBar: { backgroundColor: COLOR_PRIMARY },
  page: { backgroundColor: COLOR_BASE_WHITE },
});
