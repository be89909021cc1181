import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import type { ScreenNavigation } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { MaintenanceFilter } from '@/features/maintenance-requests/records';
import {
  clearFilter,
  resetRequestData,
  selectMaintenanceRequestsData,
  updateFilterData,
  updateFilterProperties,
} from '@/features/maintenance-requests/state/maintenanceRequestsFilter';

/** A new filter lacks these. */
const NOTHING: Partial<MaintenanceFilter> = {
  clients: undefined,
  assignees: undefined,
  phases: undefined,
  startDay: undefined,
  endDay: undefined,
};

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
    if (isKept.current) return;
    dispatch(updateFilterProperties({ ...NOTHING, ...found.filter }));
    // Otherwise the lists would stay as they became without the filter.
    if (filterApplied !== found.filterApplied) {
      dispatch(updateFilterData({ filterApplied: found.filterApplied }));
      dispatch(resetRequestData());
    }
  });
  useEffect(() => navigation.addListener('beforeRemove', () => restore()), [navigation]);

  return {
    filter,
    change: (changes: Partial<MaintenanceFilter>) => dispatch(updateFilterProperties(changes)),
    clear() {
      showMessage({ type: 'success', message: 'Filters were cleared successfully' });
      dispatch(clearFilter());
      // The counts went, too, and come back with the lists.
      dispatch(resetRequestData());
    },
    /** Leaves the page with its choices. */
    keep() {
      isKept.current = true;
      showMessage({ type: 'success', message: 'Filters were applied successfully' });
      navigation.goBack();
    },
  };
}
