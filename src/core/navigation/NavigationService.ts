import { CommonActions, StackActions, type NavigationContainerRef } from '@react-navigation/native';
import type { ParamsOf } from './params';
import { SCREEN_NAMES, type ScreenName } from './screenNames';

type Container = Pick<
  NavigationContainerRef<object>,
  'dispatch' | 'getRootState' | 'addListener' | 'isReady'
>;
type State = { routeNames?: string[]; routes: { state?: State }[] };

let container: Container | null = null;

const hasScreen = (state: State | undefined, name: string): boolean =>
  state?.routeNames?.includes(name) ||
  (state?.routes.some((r) => hasScreen(r.state, name)) ?? false);

/** Navigation for code that has no screen's navigation at hand. Does nothing without a container. */
export const NavigationService = {
  /** Returns to the screen when it is already open, instead of opening it a second time. */
  navigate<Name extends ScreenName>(name: Name, params?: ParamsOf<Name>) {
    container?.dispatch(CommonActions.navigate(name, params, { pop: true }));
  },

  /** Whether a navigator that is now on screen has such a screen. */
  knows(name: ScreenName) {
    return Boolean(container?.isReady()) && hasScreen(container?.getRootState() as State, name);
  },

  /** Opens the screen now or, while its navigator is still on its way, when it arrives. */
  navigateWhenThere<Name extends ScreenName>(name: Name, params?: ParamsOf<Name>) {
    if (this.knows(name)) return this.navigate(name, params);
    const stopWaiting = container?.addListener('state', () => {
      if (!this.knows(name)) return;
      stopWaiting?.();
      this.navigate(name, params);
    });
  },

  goBack() {
    container?.dispatch(CommonActions.goBack());
  },

  reset() {
    container?.dispatch(StackActions.replace(SCREEN_NAMES.APP_CALENDAR));
  },

  setTopLevelNavigator(reference: Container | null) {
    container = reference;
  },
};
