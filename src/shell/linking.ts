import { getStateFromPath, type LinkingOptions } from '@react-navigation/native';

type State = { index?: number; routes: { name: string; state?: State }[] };

function focusedName(state: State): string {
  const route = state.routes[state.index ?? state.routes.length - 1];
  return route.state ? focusedName(route.state) : route.name;
}

/**
 * Gives a browser its history and its back button. The address names the screen only: parameters
 * hold e-mail addresses, keys and callbacks. A page always starts on the app's first screen.
 */
export const linking: LinkingOptions<object> = {
  prefixes: [],
  getInitialURL: () => null,
  subscribe: () => undefined,
  getPathFromState: (state) => `/${encodeURIComponent(focusedName(state as State))}`,
  getStateFromPath: () => undefined as ReturnType<typeof getStateFromPath>,
};
