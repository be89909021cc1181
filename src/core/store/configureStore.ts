import { applyMiddleware, legacy_createStore as createStore, type Store } from 'redux';
import { persistReducer, persistStore } from 'redux-persist';
import { storage } from '@/platform/storage';
import { endsWithin } from '@/core/requests/endsWithin';
import { asyncActions, type AppDispatch } from './asyncActions';
import { listenForSlices, rootReducer, type RootState } from './rootReducer';

/** Only these slices are written to the device; their reducers must be there from the first moment. */
const persistence = {
  key: 'root',
  whitelist: ['session', 'portal', 'feedNews'],
  // A device that doesn't answer must not keep the app from showing.
  storage: { ...storage, getItem: (key: string) => endsWithin(5000, storage.getItem(key)) },
  timeout: 0,
};

export function configureStore(preloadedState?: Partial<RootState>) {
  const store = createStore(
    persistReducer(persistence, rootReducer),
    preloadedState as never,
    applyMiddleware(asyncActions),
  ) as unknown as Store<RootState> & { dispatch: AppDispatch };
  listenForSlices(() => store.dispatch({ type: 'SLICE_ADDED' }));
  const persistor = persistStore(store as unknown as Store);
  return { store, persistor };
}
