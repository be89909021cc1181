import type { Middleware, UnknownAction } from 'redux';
import type { RootState } from './rootReducer';

/**
 * An action may be a function that receives `dispatch` and `getState`. What it dispatches after the
 * session in which it began has ended is dropped: an answer that comes late must not fill the next
 * person's app.
 */
export type AppDispatch = <Action>(
  action: Action,
) => Action extends (...args: never[]) => infer Result ? Result : Action;
export type AsyncAction<Result = void> = (
  dispatch: AppDispatch,
  getState: () => RootState,
) => Promise<Result>;

let session = 0;
const endings = new Set<() => void>();

/** For what is kept beside the store and has to go with the session. */
export const onSessionEnd = (forget: () => void) => void endings.add(forget);

/** Answers to all that was asked before this call no longer count. */
export const dropPendingAnswers = () => {
  session += 1;
  endings.forEach((forget) => forget());
};

/** Tells later whether the session of this moment still goes on. */
export function watchSession() {
  const started = session;
  return () => started === session;
}

export const asyncActions: Middleware = (store) => (next) => (action) => {
  if (typeof action !== 'function') return next(action);
  const isCurrent = watchSession();
  const dispatch = (inner: UnknownAction) => {
    if (isCurrent()) return store.dispatch(inner);
    return typeof inner === 'function' ? Promise.resolve() : inner;
  };
  return action(dispatch, store.getState);
};
