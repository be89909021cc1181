import { CommonActions, StackActions, type NavigationContainerRef } from '@react-navigation/native';
import { shallowEqual } from 'react-redux';
import type { GivenTo, ParamsOf } from './params';
import { SCREEN_NAMES, type ScreenName } from './screenNames';

type Container = Pick<
  NavigationContainerRef<object>,
  'dispatch' | 'getRootState' | 'addListener' | 'isReady' | 'canGoBack'
>;
type Route = { name: string; params?: object; state?: State };
type State = { type?: string; index?: number; routeNames?: string[]; routes: Route[] };

let container: Container | null = null;

const hasScreen = (state: State | undefined, name: string): boolean =>
  state?.routeNames?.includes(name) ||
  (state?.routes.some((r) => hasScreen(r.state, name)) ?? false);

/** The tabs of a screen don't count. */
function topOf({ routes, index = routes.length - 1 }: State): Route {
  const route = routes[index];
  return route.state?.type === 'stack' ? topOf(route.state) : route;
}

const topRoute = () => {
  const state = container?.getRootState() as State | undefined;
  return state && topOf(state);
};

/** Two screens that open at the same moment are one step of a browser's way back: wait in between. */
export const nextStep = () => new Promise<void>((resolve) => setTimeout(resolve));

/** Navigation for code that has no screen's navigation at hand. Does nothing without a container. */
export const NavigationService = {
  navigate<Name extends ScreenName>(name: Name, ...[params]: GivenTo<Name>) {
    container?.dispatch(CommonActions.navigate(name, params));
  },

  /** Closes what lies above the screen when it is open already, and opens it otherwise. */
  returnTo<Name extends ScreenName>(name: Name, ...[params]: GivenTo<Name>) {
    container?.dispatch(CommonActions.navigate(name, params, { pop: true }));
  },

  /**
   * Opens the screen above whatever is open, which stays as it is: a form half filled in, a call that
   * goes on. When just that is on top already, nothing happens.
   */
  push<Name extends ScreenName>(name: Name, ...[params]: GivenTo<Name>) {
    if (!NavigationService.isOnTop(name, params)) {
      container?.dispatch(StackActions.push(name, params));
    }
  },

  isOnTop<Name extends ScreenName>(name: Name, params?: ParamsOf<Name>) {
    const top = topRoute();
    return top?.name === name && shallowEqual(top.params, params);
  },

  /** The name of the screen on top; empty while there is none. */
  topScreen: () => topRoute()?.name ?? '',

  /** The screen on top with the ids of what it shows: the same by whichever way it was opened. */
  topPlace() {
    const { name, params } = topRoute() ?? {};
    const shown = Object.values(params ?? {})
      .flat()
      .filter((one) => typeof one !== 'function');
    return [name, ...new Set(shown.map((one) => String(one?.id ?? one)))].join(' ');
  },

  /** Calls back whenever something opens or closes. */
  onChange: (listener: () => void) => container?.addListener('state', listener) ?? (() => {}),

  /** Whether a navigator that is now on screen has such a screen. */
  knows(name: ScreenName) {
    return Boolean(container?.isReady()) && hasScreen(container?.getRootState() as State, name);
  },

  /** Does so now or, while its navigator is still on its way, when it arrives. */
  returnWhenThere<Name extends ScreenName>(name: Name, ...given: GivenTo<Name>) {
    if (this.knows(name)) return this.returnTo(name, ...given);
    const stopWaiting = container?.addListener('state', () => {
      if (!this.knows(name)) return;
      stopWaiting?.();
      this.returnTo(name, ...given);
    });
  },

  /** Puts another screen in the place of the first one, unless the person has moved on from there. */
  replaceFirst(name: ScreenName, next: ScreenName) {
    if (container?.canGoBack() || topRoute()?.name !== name) return;
    container?.dispatch(StackActions.replace(next));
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
