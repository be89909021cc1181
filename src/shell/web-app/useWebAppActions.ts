import { useEffect, useEffectEvent, useState } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { useLatest } from '@/core/requests/useRequest';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { loadItems, type WebAppItem } from './items';

export const LOAD_FAILED = 'An error occurred during the fetch of the settings.';

/** The rooms or markets of the building, and the one whose page is shown. Residents have none. */
export function useWebAppActions(type: keyof typeof loadItems) {
  const role = useAppSelector(selectUserRole);
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const [items, setItems] = useState<WebAppItem[] | undefined>([]);
  const [selectedItem, setSelectedItem] = useState<WebAppItem>();
  const [loading, setLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const run = useLatest();

  const load = () =>
    run(
      async () => {
        if (buildingId === null) throw new Error('No building');
        return loadItems[type](buildingId);
      },
      (loaded) => {
        setItems(loaded);
        setIsOpen(true);
        setHasFailed(false);
        setLoading(false);
      },
      () => {
        showMessage({ type: 'warning', message: LOAD_FAILED });
        setHasFailed(true);
        setLoading(false);
      },
    );

  const start = useEffectEvent(load);
  useEffect(() => {
    if (role !== 'Client') start();
  }, [role, buildingId]);

  return {
    items,
    selectedItem,
    loading,
    hasFailed,
    isOpen,
    role,
    setSelectedItem,
    setIsOpen,
    reload: load,
  };
}
