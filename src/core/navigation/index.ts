export { NavigationService, nextStep } from './NavigationService';
export { leave } from './leave';
export { useTopScreen } from './useTopScreen';
export { SCREEN_NAMES } from './screenNames';
export type { ScreenKey, ScreenName } from './screenNames';
export type { GivenTo, ParamList, ParamsOf, ScreenNavigation, ScreenProps } from './params';
