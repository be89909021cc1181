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

export type ParamList = { [Name in ScreenName]: ParamsOf<Name> };

export type ScreenNavigation = NativeStackNavigationProp<ParamList>;

/** The properties of the screen that is registered under the name. */
export type ScreenProps<Name extends ScreenName> = {
  navigation: NativeStackNavigationProp<ParamList, Name>;
  route: RouteProp<ParamList, Name>;
};
