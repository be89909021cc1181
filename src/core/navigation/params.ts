import type { RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ScreenName } from './screenNames';

/**
 * What each screen is given when it opens. A screen that takes parameters declares them in its own
 * file, under its name:
 *
 *   declare module '@/core/navigation/params' {
 *     interface ScreenParams { SignInPassStep: { email: string } }
 *   }
 */
export interface ScreenParams {}

export type ParamsOf<Name extends ScreenName> = Name extends keyof ScreenParams
  ? ScreenParams[Name]
  : undefined;

/** What follows the name when a screen is opened: one that needs parameters can't do without. */
export type GivenTo<Name extends ScreenName> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

export type ParamList = { [Name in ScreenName]: ParamsOf<Name> };

export type ScreenNavigation = NativeStackNavigationProp<ParamList>;

/** The properties of the screen that is registered under the name. */
export type ScreenProps<Name extends ScreenName> = {
  navigation: NativeStackNavigationProp<ParamList, Name>;
  route: RouteProp<ParamList, Name>;
};
