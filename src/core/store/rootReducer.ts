import type { Reducer, UnknownAction } from 'redux';

/**
 * The state of the whole app. Each slice adds its own line where it lives:
 *
 *   declare module '@/core/store/rootReducer' {
 *     interface RootState { guests: GuestsState }
 *   }
 *   addSlice('guests', guestsReducer);
 */
export interface RootState {}

export type SliceName = keyof RootState;

const reducers = new Map<SliceName, Reducer>();
let onSliceAdded = () => {};

/** A slice whose feature isn't needed yet loads later; it joins the state when its module does. */
export function addSlice<Name extends SliceName>(
  name: Name,
  reducer: (state: RootState[Name] | undefined, action: never) => RootState[Name],
) {
  reducers.set(name, reducer as Reducer);
  onSliceAdded();
}

export function listenForSlices(listener: () => void) {
  onSliceAdded = listener;
}

export const START_AFRESH = 'START_AFRESH';
export const SET_LOGGED_OUT = 'SET_LOGGED_OUT';
/** After these, nothing of the last person's data is left in any slice. */
const ENDINGS: string[] = [START_AFRESH, SET_LOGGED_OUT, 'SET_DELETE_ACCOUNT'];
/** Brings back what the device has kept of some slices. */
export const RESTORED = 'RESTORED';

/** Every action reaches every slice. */
export function rootReducer(given: Partial<RootState> = {}, action: UnknownAction): RootState {
  const forgets = ENDINGS.includes(action.type);
  const state = action.type === RESTORED ? { ...given, ...(action.state as object) } : given;
  // What was restored for a slice that loads later waits here for it.
  const next: Record<string, unknown> = forgets ? {} : { ...state };
  let changed = forgets || state !== given;
  for (const [name, reducer] of reducers) {
    next[name] = reducer(forgets && name !== 'session' ? undefined : state[name], action);
    changed ||= next[name] !== given[name];
  }
  return (changed ? next : given) as RootState;
}

export default rootReducer;

export const initialRootState = () => rootReducer(undefined, { type: '@@INITIAL' });
