import { configureStore } from '@/core/store/configureStore';
// What is restored from the device must have its reducer before the restoring begins.
import '@/core/session/state';
import '@/features/community-fitness/state/feedNews';
import '@/features/home-building/state/portal';

/** The one store of the app. It is made when this module loads. */
export const { store, persistor } = configureStore();
