import { CommonActions, StackActions, type NavigationContainerRef } from '@react-navigation/native';
import type { ParamsOf } from './params';
import { SCREEN_NAMES, type ScreenName } from './screenNames';

type Container = Pick<NavigationContainerRef<object>, 'dispatch'>;

let container: Container | null = null;

/** Navigation for code that has no screen's navigation at hand. Does nothing without a container. */
export const NavigationService = {
  /** Returns to the screen when it is already open, instead of opening it a second time. */
  navigate<Name extends ScreenName>(name: Name, params?: ParamsOf<Name>) {
    container?.dispatch(CommonActions.navigate({ name, params, pop: true }));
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
