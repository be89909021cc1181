import {
  createNavigatorFactory,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { ReactNode } from 'react';
import { SCREEN_NAMES } from '@/core/navigation';

function BareNavigator({ children }: { children: ReactNode }) {
  return useNavigationBuilder(StackRouter, { children }).render(null);
}
const Stack = createNavigatorFactory(BareNavigator)();
const Nothing = () => null;

/**
 * Stands for a moment between the sign-in and the app, which is still loading then. Of the pages of
 * the sign-in only the first is left here, so a browser drops the others from its history and puts
 * the app in the place of that one.
 */
export const Entrance = () => (
  <Stack.Navigator>
    <Stack.Screen name={SCREEN_NAMES.AUTH_MAIN} component={Nothing} />
  </Stack.Navigator>
);
