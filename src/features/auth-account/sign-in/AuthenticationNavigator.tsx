import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentProps } from 'react';
import { lazyComponent } from '@/components/lazyComponent';
import { COLOR_BASE_WHITE, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { config } from '@/core/config';
import { createStack } from '@/core/navigation/stack';
import { SCREEN_NAMES, type ParamList } from '@/core/navigation';
import * as screens from './screens';

const Stack = createStack<ParamList>();

// The welcome screen has no header, so the header's code can wait for the next one.
const Header = lazyComponent(() => import('@/components/Header').then((module) => module.Header), {
  isPart: true,
});

const header = (props: ComponentProps<typeof Header>): NativeStackNavigationOptions => ({
  headerLeft: () => <Header {...props} />,
});

const { CUSTOM_LOGIN_FUNCTIONALITY, VISITORS_APP_SALTO_SPACE } = config;

function getSignIn() {
  if (CUSTOM_LOGIN_FUNCTIONALITY) return screens.MultiloginSignIn;
  return VISITORS_APP_SALTO_SPACE ? screens.VisitorsAppSignIn : screens.SignIn;
}

const isOtherEdition = CUSTOM_LOGIN_FUNCTIONALITY || VISITORS_APP_SALTO_SPACE;

/** What the app shows while nobody is signed in. */
export function AuthenticationNavigator() {
  return (
    <Stack.Navigator
      initialRouteName={SCREEN_NAMES.AUTH_MAIN}
      screenOptions={{
        headerStyle: { backgroundColor: COLOR_BLACK_800 },
        headerTitle: '',
        headerBackVisible: false,
      }}
    >
      <Stack.Screen
        name={SCREEN_NAMES.AUTH_MAIN}
        component={CUSTOM_LOGIN_FUNCTIONALITY ? screens.MultiloginMain : screens.Main}
        options={{ headerShown: false }}
      />
      <Stack.Screen
        name={SCREEN_NAMES.AUTH_SIGN_IN}
        component={getSignIn()}
        options={{
          contentStyle: { backgroundColor: COLOR_BASE_WHITE },
          ...header({
            title: 'Sign In',
            onPressTarget: isOtherEdition ? undefined : SCREEN_NAMES.AUTH_MAIN,
          }),
        }}
      />
      <Stack.Screen
        name={SCREEN_NAMES.AUTH_SIGN_IN_PASS_STEP}
        component={screens.SignInPassStep}
        options={header({ title: 'Sign In', onPressTarget: SCREEN_NAMES.AUTH_MAIN })}
      />
      <Stack.Screen
        name={SCREEN_NAMES.AUTH_SIGN_UP_COMMUNITY_CODE}
        component={screens.SignUpCommunityCode}
        options={header({ title: 'Registration' })}
      />
      <Stack.Screen
        name={SCREEN_NAMES.AUTH_SIGN_UP_EMAIL}
        component={screens.SignUpEmail}
        options={header({ title: 'Registration' })}
      />
      <Stack.Screen
        name={SCREEN_NAMES.AUTH_SIGN_UP_PERSONAL_DATA}
        component={screens.SignUpPersonalData}
        options={header({ title: 'Registration' })}
      />
      <Stack.Screen
        name={SCREEN_NAMES.AUTH_FORGOT}
        component={screens.Forgot}
        options={header({ title: 'Change password' })}
      />
      <Stack.Screen
        name={SCREEN_NAMES.AUTH_FILE_VIEWER}
        component={screens.FileViewerAuth}
        options={header({ title: 'File Preview', iconName: 'arrow-back' })}
      />
      <Stack.Screen
        name={SCREEN_NAMES.AUTH_SUCCESS}
        component={screens.Success}
        options={({ route }) => ({
          gestureEnabled: false,
          ...header({
            title:
              (route.params as { type?: string } | undefined)?.type === 'SIGN_UP'
                ? 'Confirm your registration'
                : 'Email Confirmation',
            onPressTarget: SCREEN_NAMES.AUTH_SIGN_IN,
          }),
        })}
      />
      <Stack.Screen
        name={SCREEN_NAMES.AUTH_RESEND}
        component={screens.Resend}
        options={header({ title: 'Resend link' })}
      />
      <Stack.Screen
        name={SCREEN_NAMES.AUTH_ACTIVATION}
        component={screens.Activation}
        options={header({ title: 'Activation', onPressTarget: SCREEN_NAMES.AUTH_SIGN_IN })}
      />
      <Stack.Screen
        name={SCREEN_NAMES.AUTH_CHANGE_PASSWORD}
        component={screens.ChangePassword}
        options={header({ title: 'Choose new Password' })}
      />
    </Stack.Navigator>
  );
}
