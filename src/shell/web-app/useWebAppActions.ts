import { useEffect, useState } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { loadItems, type WebAppItem } from './items';

const LOAD_FAILED = 'An error occurred during the fetch of the settings.';

/** The rooms or markets of the building, and the one whose page is shown. Residents have none. */
export function useWebAppActions(type: keyof typeof loadItems) {
  const role = useAppSelector(selectUserRole);
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const [selectedItem, setSelectedItem] = useState<WebAppItem>();
  const [isOpen, setIsOpen] = useState(false);
  const [offered, setOffered] = useState<WebAppItem[]>();

  const {
    data: items,
    error,
    isLoading: loading,
    reload,
  } = useRequest(
    async () => {
      if (buildingId === null) throw new Error('No building');
      return loadItems[type](buildingId);
    },
    role === 'Client' ? null : String(buildingId),
  );

  // Each list that arrives is offered once.
  if (items !== offered) {
    setOffered(items);
    if (items) setIsOpen(true);
  }

  const hasFailed = error !== '';
  useEffect(() => {
    if (hasFailed) showMessage({ type: 'warning', message: LOAD_FAILED });
  }, [hasFailed]);

  return {
    items,
    selectedItem,
    loading,
    hasFailed,
    isOpen,
    role,
    setSelectedItem,
    setIsOpen,
    reload,
  };
}
