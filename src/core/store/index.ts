export { createShared } from './createShared';
export { addSlice, initialRootState, rootReducer, START_AFRESH } from './rootReducer';
export type { RootState, SliceName } from './rootReducer';
export { dropPendingAnswers, onSessionEnd, watchSession } from './asyncActions';
export type { AppDispatch, AsyncAction } from './asyncActions';
export { useAppDispatch, useAppSelector } from './hooks';
