import * as SplashScreen from 'expo-splash-screen';
import { beginStart } from './whenIdle';

let endStart = () => {};
let hidden = false;

export const splash = {
  /** Keeps the launch screen up until `hide`. */
  keep() {
    endStart = beginStart();
    SplashScreen.preventAutoHideAsync().catch(() => {});
  },
  hide() {
    if (hidden) return;
    hidden = true;
    endStart();
    SplashScreen.hideAsync().catch(() => {});
  },
};
