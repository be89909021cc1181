import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from './asyncActions';
import type { RootState } from './rootReducer';

export const useAppDispatch = () => useDispatch() as AppDispatch;
export const useAppSelector = useSelector.withTypes<RootState>();
