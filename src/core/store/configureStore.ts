import { applyMiddleware, legacy_createStore as createStore, type Store } from 'redux';
import { asyncActions, type AppDispatch } from './asyncActions';
import { persist } from './persistence';
import { listenForSlices, rootReducer, type RootState } from './rootReducer';

export function configureStore(preloadedState?: Partial<RootState>) {
  const store = createStore(
    rootReducer,
    preloadedState as RootState,
    applyMiddleware(asyncActions),
  ) as Store<RootState> & { dispatch: AppDispatch };
  listenForSlices(() => store.dispatch({ type: 'SLICE_ADDED' }));
  return { store, persistor: persist(store) };
}
