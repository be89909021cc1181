import { useState } from 'react';
import { lazyComponent } from '@/components/lazyComponent';
import { COLOR_BASE_BLACK, COLOR_BLACK_400 } from '@/components/theme/tokens';
import { config, isOstrevin } from '@/core/config';
import { selectIsLoggedIn } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { AuthenticationNavigator } from '@/features/auth-account/sign-in/AuthenticationNavigator';
import { createDrawer } from './drawer/createDrawer';
import { Entrance } from './Entrance';

const Drawer = createDrawer();

const AppStackNavigator = lazyComponent(() =>
  import('./main-stack/AppStackNavigator').then((module) => module.AppStackNavigator),
);
const WebAppNavigator = lazyComponent(() =>
  import('./web-app/WebAppNavigator').then((module) => module.WebAppNavigator),
);

const isWebApp = config.IS_PACKAGE_ROOM || config.IS_GROCERY_MARKET;
const SignedInNavigator = isWebApp ? WebAppNavigator : AppStackNavigator;

/** Loads the code that somebody who is signed in sees first. */
export const loadSignedIn = () => SignedInNavigator.preload();

const loadMenu = () => {
  if (isWebApp) return import('./web-app/WebAppMenu').then((module) => module.WebAppMenu);
  return config.CUSTOM_LOGIN_FUNCTIONALITY
    ? import('./menu/MultiloginSideMenu').then((module) => module.MultiloginSideMenu)
    : import('./menu/SideMenu').then((module) => module.SideMenu);
};
const Menu = lazyComponent(loadMenu);

/** The root: a drawer over the sign-in stack or, once somebody is signed in, over the app. */
export function AppNavigator() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const [hasEntered, setHasEntered] = useState(isLoggedIn);
  if (hasEntered && !isLoggedIn) setHasEntered(false);
  const SignedIn = hasEntered ? SignedInNavigator : Entrance;

  return (
    <Drawer.Navigator
      Content={Menu}
      isEnabled={isLoggedIn}
      canSwipe={!config.VISITORS_APP_SALTO_SPACE}
      overlayColor={isOstrevin() ? `${COLOR_BASE_BLACK}30` : COLOR_BLACK_400}
    >
      <Drawer.Screen
        name="AppStackNavigator"
        component={isLoggedIn ? SignedIn : AuthenticationNavigator}
        // Reported when the pages of the last navigator are gone. The browser's history comes next.
        listeners={{ state: () => setTimeout(setHasEntered, 0, isLoggedIn) }}
      />
    </Drawer.Navigator>
  );
}
