/*
 * Builds the stack of screens for signing in, registering and recovering a password. The first
 * screen stands alone without a header; the others come from a table whose lines give component,
 * title, header settings and stack options, and are turned into Stack.Screen elements in one loop.
 * The configuration picks the variant of the first screen and of the sign-in. The header of the
 * sign-in also depends on the page beneath it in the stack.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { HeaderProps } from '@/components/Header';
import { lazyComponent } from '@/components/lazyComponent';
import { COLOR_BASE_WHITE, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { config } from '@/core/config';
import {
  SCREEN_NAMES,
  type ParamList,
  type ScreenKey,
  type ScreenName,
  type ScreenProps,
} from '@/core/navigation';
import { createStack } from '@/core/navigation/stack';
import * as screens from './screens';

const Stack = createStack<ParamList>();

// The welcome screen has no header, so the header's code can wait for the next one.
const Header = lazyComponent(() => import('@/components/Header').then((module) => module.Header), {
  isPart: true,
});

/**
 * The default covers a screen opened without parameters, where the in operator would throw on
 * undefined. Any type other than SIGN_UP gets the second title.
 */
const successTitle = (params: object = {}) =>
  'type' in params && params.type === 'SIGN_UP'
    ? 'Confirm your registration'
    : 'Email Confirmation';

const toMain: HeaderProps = { onPressTarget: SCREEN_NAMES.AUTH_MAIN };
const toSignIn: HeaderProps = { onPressTarget: SCREEN_NAMES.AUTH_SIGN_IN };
const onWhite = { contentStyle: { backgroundColor: COLOR_BASE_WHITE } };

/**
 * A line is read by position, so a line with options but no header settings needs an undefined in
 * third place, as in getSignIn.
 */
type ScreenLine<Name extends ScreenName = ScreenName> = [
  screen: ComponentType<ScreenProps<Name>>,
  title: string | typeof successTitle,
  /** Unless it says otherwise, the icon is a cross and leads one step back. */
  header?: HeaderProps,
  options?: NativeStackNavigationOptions,
];

/**
 * The order decides when both settings are on: the custom login wins. Only the plain sign-in names
 * the main screen as its header's target; the other two keep the header's usual step back.
 */
function getSignIn(): ScreenLine<'SignIn'> {
  if (config.CUSTOM_LOGIN_FUNCTIONALITY) {
    return [screens.MultiloginSignIn, 'Sign In', undefined, onWhite];
  }
  if (config.VISITORS_APP_SALTO_SPACE) {
    return [screens.VisitorsAppSignIn, 'Sign In', undefined, onWhite];
  }
  return [screens.SignIn, 'Sign In', toMain, onWhite];
}

/** Every screen but the first, which has no header. */
const getScreenTable = (): { [Key in ScreenKey]?: ScreenLine<(typeof SCREEN_NAMES)[Key]> } => ({
  AUTH_SIGN_IN: getSignIn(),
  AUTH_SIGN_IN_PASS_STEP: [screens.SignInPassStep, 'Sign In', toMain],
  AUTH_SIGN_UP_COMMUNITY_CODE: [screens.SignUpCommunityCode, 'Registration'],
  AUTH_SIGN_UP_EMAIL: [screens.SignUpEmail, 'Registration'],
  AUTH_SIGN_UP_PERSONAL_DATA: [screens.SignUpPersonalData, 'Registration'],
  AUTH_FORGOT: [screens.Forgot, 'Change password'],
  AUTH_FILE_VIEWER: [screens.FileViewerAuth, 'File Preview', { iconName: 'arrow-back' }],
  AUTH_SUCCESS: [screens.Success, successTitle, toSignIn, { gestureEnabled: false }],
  AUTH_RESEND: [screens.Resend, 'Resend link'],
  AUTH_ACTIVATION: [screens.Activation, 'Activation', toSignIn],
  AUTH_CHANGE_PASSWORD: [screens.ChangePassword, 'Choose new Password'],
});

/** The cross of such a page leads to the sign-in. One step back from there would be a circle. */
const LEADS_TO_SIGN_IN: string[] = [SCREEN_NAMES.AUTH_SUCCESS, SCREEN_NAMES.AUTH_ACTIVATION];

/**
 * With the routes main, success and sign-in, the sign-in has index 2 and the page below it is the
 * success screen, so the answer is true. If the sign-in is the lowest route, index -1 gives
 * undefined, below?.name is undefined too, and the answer is false.
 */
function isOverPageThatLeadsHere({ navigation, route }: ScreenProps<ScreenName>) {
  if (route.name !== SCREEN_NAMES.AUTH_SIGN_IN) return false;
  const { routes } = navigation.getState();
  const below = routes[routes.findIndex(({ key }) => key === route.key) - 1];
  return LEADS_TO_SIGN_IN.includes(below?.name);
}

/** What the app shows while nobody is signed in. */
export function AuthenticationNavigator() {
  // From here on a screen's parameters are whatever its callers gave it.
  const lines = Object.entries(getScreenTable()) as [ScreenKey, ScreenLine][];

  return (
    <Stack.Navigator
      initialRouteName={SCREEN_NAMES.AUTH_MAIN}
      screenOptions={{
        headerStyle: { backgroundColor: COLOR_BLACK_800 },
        headerTitle: '',
        headerBackVisible: false,
        statusBarStyle: 'light',
      }}
    >
      <Stack.Screen
        name={SCREEN_NAMES.AUTH_MAIN}
        component={config.CUSTOM_LOGIN_FUNCTIONALITY ? screens.MultiloginMain : screens.Main}
        options={{ headerShown: false }}
      />
      {lines.map(([key, [component, title, header, options]]) => (
        <Stack.Screen
          key={key}
          name={SCREEN_NAMES[key]}
          component={component}
          options={(screen) => ({
            ...options,
            // The stack is examined when the header is drawn, not when the options are made. If
            // the page below leads here, toMain replaces the line's header settings as a whole.
            // That matters for the two sign-in variants without a target, as the plain one has
            // toMain already. The title comes after the spread, so header settings can't override
            // it.
            headerLeft: () => (
              <Header
                {...(isOverPageThatLeadsHere(screen) ? toMain : header)}
                title={typeof title === 'string' ? title : title(screen.route.params)}
              />
            ),
          })}
        />
      ))}
    </Stack.Navigator>
  );
}
