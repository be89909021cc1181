import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useId, useLayoutEffect, useSyncExternalStore, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { NavigationService } from '@/core/navigation';
import { useHasPhoneWindow } from '@/core/utils/phoneWindow';
import { giveUpFocus } from './focus';
import { WaitingContext } from './held';
import { putLayer, removeLayer, swallowPresses } from './layers';

type Props = {
  children: ReactNode;
  /** It still shows, but is closed already. */
  isClosed?: boolean;
};

/**
 * Draws its children above the whole app, for as long as it is mounted. React Native's own `Modal`
 * can't do it: on an iPhone it shows nothing for a covered screen nor beside another one, and on
 * Android it never reports that it has closed. Of the contexts around it only the navigation's reach
 * the layer: what else its children need is handed to them.
 *
 * It belongs to its screen. When a tapped notice or a call opens another one, it waits below, with all
 * that is in it.
 */
export function Layer({ children, isClosed = false }: Props) {
  const id = useId();
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  const isInFront = useSyncExternalStore(
    NavigationService.onChange,
    () => navigation?.isFocused() ?? true,
  );
  const hasPhoneWindow = useHasPhoneWindow();
  const isWaiting = (!isInFront || hasPhoneWindow) && !isClosed;

  useLayoutEffect(() => {
    const returnFocus = giveUpFocus();
    return () => {
      removeLayer(id);
      returnFocus();
    };
  }, [id]);

  useLayoutEffect(() => {
    if (isClosed) return;
    swallowPresses();
    return swallowPresses;
  }, [isClosed]);

  useLayoutEffect(() => {
    // It would stay open for the field that can't be seen.
    if (isWaiting) Keyboard.dismiss();
  }, [isWaiting]);

  // Written while React still commits, so that a text field in the layer never lags behind its state.
  useLayoutEffect(() => {
    putLayer(
      id,
      isWaiting,
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>
          <WaitingContext value={isWaiting}>{children}</WaitingContext>
        </NavigationRouteContext>
      </NavigationContext>,
    );
  }, [id, navigation, route, children, isWaiting]);

  return null;
}
