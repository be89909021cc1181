import * as SplashScreen from 'expo-splash-screen';

let hidden = false;

export const splash = {
  /** Keeps the launch screen up until `hide`. */
  keep() {
    SplashScreen.preventAutoHideAsync().catch(() => {});
  },
  hide() {
    if (hidden) return;
    hidden = true;
    SplashScreen.hideAsync().catch(() => {});
  },
};
