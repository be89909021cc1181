import { configureStore } from '@/core/store/configureStore';

/** The one store of the app. It is made when this module loads. */
export const { store, persistor } = configureStore();
