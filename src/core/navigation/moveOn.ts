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
export const closeForGood = (state: NavigationState, leaving: ScreenName[]) =>
  state.routes.filter(isAmong(leaving)).forEach(({ key }) => closed.add(key));

/**
 * The stack without the screens that could do something again, and with another one on top. That one
 * is returned to when it is open already.
 */
export function moveOn<State extends NavigationState>(
  state: State,
  leaving: ScreenName[],
  next: { name: ScreenName; params?: object },
) {
  const kept: Route[] = state.routes.filter((route) => !isAmong(leaving)(route));
  const place = kept.findLastIndex(({ name }) => name === next.name);
  const routes =
    place < 0
      ? [...kept, next]
      : [...kept.slice(0, place), { ...kept[place], ...(next.params && { params: next.params }) }];
  return { ...state, routes, index: routes.length - 1 } as State;
}

/** The stack without the screens below this one that could do something again. */
export function withoutEarlier<State extends NavigationState>(
  state: State,
  leaving: ScreenName[],
  key: string,
) {
  const isLeaving = isAmong(leaving);
  const routes = state.routes.filter((route) => route.key === key || !isLeaving(route));
  return { ...state, routes, index: routes.length - 1 } as State;
}

/** Shows the end of something. Neither the way back nor a browser's way forward leads into it again. */
export const moveOnTo = <Name extends ScreenName>(
  navigation: Pick<ScreenNavigation, 'dispatch'>,
  leaving: ScreenName[],
  name: Name,
  params: ParamsOf<Name>,
) =>
  navigation.dispatch((state) => {
    closeForGood(state, leaving);
    return CommonActions.reset(moveOn(state, leaving, { name, params }));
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
