import { CommonActions, StackActions, type NavigationContainerRef } from '@react-navigation/native';
import { shallowEqual } from 'react-redux';
import type { GivenTo, ParamsOf } from './params';
import { SCREEN_NAMES, type ScreenName } from './screenNames';
import { hasUnsaved } from './unsaved';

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

/** From the first to the one on top. The tabs of a screen don't count. */
function openScreens({ routes, index = routes.length - 1 }: State): Route[] {
  const { state } = routes[index];
  return state?.type === 'stack' ? openScreens(state) : routes.slice(0, index + 1);
}

const getOpenScreens = () => {
  const state = container?.getRootState() as State | undefined;
  return state ? openScreens(state) : [];
};
const topRoute = () => getOpenScreens().at(-1);

/** The same by whichever way a screen was opened: of records, only the ids. */
function shownBy(params: object = {}): unknown[] {
  const shown = Object.values(params)
    .flat()
    .map((one) => one?.id ?? one)
    .filter((one) => one !== undefined && typeof one !== 'function');
  // A notice tells ids as texts.
  return [...new Set(shown.map((one) => (typeof one === 'number' ? String(one) : one)))];
}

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
    return top?.name === name && shallowEqual(shownBy(top.params), shownBy(params));
  },

  /**
   * For two records that lead to each other, such as an order and its chat: whoever has come from that
   * one goes back there, or a copy would open with each turn. Tells whether it was so. What isn't saved
   * stays open, so from there a copy opens above it.
   */
  goBackTo<Name extends ScreenName>(name: Name, isIt: (given: ParamsOf<Name>) => boolean) {
    const open = getOpenScreens().slice(0, -1);
    // The teams' inbox may lie in between.
    const place = open.findLastIndex((one) => one.name !== SCREEN_NAMES.APP_CHAT_ROOMS);
    const isThere = open[place]?.name === name && isIt(open[place].params as ParamsOf<Name>);
    if (!isThere || hasUnsaved()) return false;
    container?.dispatch(StackActions.pop(open.length - place));
    return true;
  },

  isOpen: (name: ScreenName) => getOpenScreens().some((one) => one.name === name),

  /** The name of the screen on top; empty while there is none. */
  topScreen: () => topRoute()?.name ?? '',

  /** The screen on top with what it shows, as a text that is the same when it is opened again. */
  topPlace() {
    const { name, params } = topRoute() ?? {};
    return JSON.stringify([name, ...shownBy(params)], (_, value) => value?.id ?? value);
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

  /** Opens the screen in the place of the one on top. */
  replace<Name extends ScreenName>(name: Name, ...[params]: GivenTo<Name>) {
    container?.dispatch(StackActions.replace(name, params));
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
