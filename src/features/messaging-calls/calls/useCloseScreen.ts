import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import type { ScreenNavigation } from '@/core/navigation';

/** Closes the very screen that asks, also below others, and does nothing once that is gone. */
export function useCloseScreen() {
  const navigation = useNavigation<ScreenNavigation>();
  const { key } = useRoute();
  return () => {
    const { key: target, routes } = navigation.getState();
    if (!routes.some((route) => route.key === key)) return;
    navigation.dispatch({ ...StackActions.pop(), source: key, target });
  };
}
