import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { leave, type ScreenNavigation } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { MaintenanceFilter } from '../records';
import {
  clearFilter,
  selectMaintenanceRequestsData,
  updateFilterData,
  updateFilterProperties,
} from '../state/maintenanceRequestsFilter';

/**
 * What the pages of the filter have in common. Their choices go into the store at once; whoever goes
 * back without keeping them, by the arrow or the phone's own way, gets the filter as the page found
 * it.
 */
export function useFilterPage() {
  const navigation = useNavigation<ScreenNavigation>();
  const dispatch = useAppDispatch();
  const { filter, filterApplied } = useAppSelector(selectMaintenanceRequestsData);
  const [found] = useState({ filter, filterApplied });
  const isKept = useRef(false);

  const restore = useEffectEvent(() => {
    if (!isKept.current) dispatch(updateFilterData(found));
  });
  useEffect(() => navigation.addListener('beforeRemove', () => restore()), [navigation]);

  return {
    filter,
    change: (changes: Partial<MaintenanceFilter>) => dispatch(updateFilterProperties(changes)),
    clear() {
      showMessage({ type: 'success', message: 'Filters were cleared successfully' });
      dispatch(clearFilter());
    },
    /** Leaves the page with its choices. */
    keep() {
      isKept.current = true;
      showMessage({ type: 'success', message: 'Filters were applied successfully' });
      leave(navigation);
    },
  };
}
