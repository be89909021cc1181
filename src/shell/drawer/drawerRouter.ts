import {
  DrawerActions,
  StackRouter,
  type CommonNavigationAction,
  type ParamListBase,
  type Router,
  type StackActionType,
  type StackNavigationState,
} from '@react-navigation/native';
import { withoutClosed } from '@/core/navigation/moveOn';

type Action =
  | CommonNavigationAction
  | StackActionType
  | ReturnType<typeof DrawerActions.openDrawer | typeof DrawerActions.closeDrawer>;

/** Remembers over which screen the drawer was opened: with any other one below it is closed. */
export type DrawerState = StackNavigationState<ParamListBase> & { openOver?: string };

export const screenBelow = ({ routes, index }: DrawerState) => {
  const { key, state } = routes[index];
  return state?.routes[state.index ?? 0].key ?? key;
};

export const isDrawerOpen = (state: DrawerState) => state.openOver === screenBelow(state);

/**
 * The kit's own drawer puts its opening into the browser's history, where the way back then takes
 * the screen below instead of the drawer.
 */
export function drawerRouter(): Router<DrawerState, Action> {
  const router = StackRouter({}) as Router<DrawerState, Action>;
  return {
    ...router,
    getStateForAction(state, action, options) {
      if (action.type === 'OPEN_DRAWER') return { ...state, openOver: screenBelow(state) };
      if (action.type === 'CLOSE_DRAWER') return { ...state, openOver: undefined };
      const next = router.getStateForAction(state, action, options);
      if (!next || action.type !== 'RESET') return next;
      // The browser may bring back a state from the time when the drawer was open, or with the
      // screens of a payment that is over.
      return {
        ...next,
        openOver: undefined,
        routes: next.routes.map(withoutClosed),
      } as typeof next;
    },
    actionCreators: {
      openDrawer: DrawerActions.openDrawer,
      closeDrawer: DrawerActions.closeDrawer,
    },
  };
}
