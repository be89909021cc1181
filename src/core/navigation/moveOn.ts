import { CommonActions } from '@react-navigation/native';
import type { NavigationRoute, NavigationState, ParamListBase } from '@react-navigation/native';
import type { ParamsOf, ScreenNavigation } from './params';
import type { ScreenName } from './screenNames';

type Route = Pick<NavigationRoute<ParamListBase, string>, 'name' | 'params'> & { key?: string };

const isAmong =
  (names: ScreenName[]) =>
  ({ name }: Route) =>
    (names as string[]).includes(name);

/** The keys of screens whose work is done, such as a payment. */
const closed = new Set<string>();

/** Once these screens have left the stack, nothing brings them back. */
export const closeForGood = (state: NavigationState, closing: ScreenName[]) =>
  state.routes.filter(isAmong(closing)).forEach(({ key }) => closed.add(key));

/** The stack without the screens below this one that could do something again. */
export function withoutEarlier<State extends NavigationState>(
  state: State,
  closing: ScreenName[],
  key: string,
) {
  const isClosing = isAmong(closing);
  const routes = state.routes.filter((route) => route.key === key || !isClosing(route));
  return { ...state, routes, index: routes.length - 1 } as State;
}

/**
 * Shows the end of something, in the place of the screens that could do it again: neither the way back
 * nor a browser's way forward leads there. When the end is open already, this returns to it.
 */
export const moveOnTo = <Name extends ScreenName>(
  navigation: Pick<ScreenNavigation, 'dispatch'>,
  closing: ScreenName[],
  name: Name,
  params?: ParamsOf<Name>,
) =>
  navigation.dispatch((state) => {
    closeForGood(state, closing);
    const kept: Route[] = state.routes.filter((route) => !isAmong(closing)(route));
    const place = kept.findLastIndex((route) => route.name === name);
    const below = place < 0 ? kept : kept.slice(0, place);
    const routes = [...below, { ...kept[place], name, ...(params && { params }) }];
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as typeof state);
  });

type Holder = { state?: { routes: { key?: string }[] } };

/**
 * A browser's way forward brings back a stack as it once was, with the screens that have left it. This
 * takes them out again. Given is the route that holds the stack.
 */
export function withoutClosed<Route extends Holder>(holder: Route): Route {
  const open = holder.state?.routes.filter(({ key }) => !closed.has(key ?? '')) ?? [];
  if (open.length === 0 || open.length === holder.state?.routes.length) return holder;
  return { ...holder, state: { ...holder.state, routes: open, index: open.length - 1 } };
}
