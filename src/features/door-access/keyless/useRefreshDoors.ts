import { useState } from 'react';
import { useAppDispatch } from '@/core/store';
import { restoreMissing } from '../vendors/logins';
import { refreshDoors } from '../vendors/openings';

/** For the list that is pulled down: the spinner stays until every vendor has answered. */
export function useRefreshDoors() {
  const dispatch = useAppDispatch();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = async () => {
    setIsRefreshing(true);
    await Promise.all([dispatch(refreshDoors()), dispatch(restoreMissing())]);
    setIsRefreshing(false);
  };
  return { refresh, isRefreshing };
}
