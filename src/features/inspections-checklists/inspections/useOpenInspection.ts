import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { failureText } from '@/core/requests/failures';
import { useLatest } from '@/core/requests/useLatest';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectCurrentlyInCheck } from '../state/inspections';
import { getUpdateInspectionLocally } from './newest';

/** Opens inspections from a list: the one that was pressed last, unless somebody has moved on. */
export function useInspectionOpener() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<ScreenNavigation>();
  const run = useLatest();
  const [openingId, setOpeningId] = useState<number | null>(null);

  const open = (id: number) => {
    setOpeningId(id);
    void run(
      () => dispatch(getUpdateInspectionLocally(id)),
      () => {
        setOpeningId(null);
        if (navigation.isFocused())
          navigation.navigate(SCREEN_NAMES.APP_SINGLE_INTERNAL_INSPECTION);
      },
      (failure) => {
        setOpeningId(null);
        showMessage({ type: 'warning', message: failureText(failure) });
      },
    );
  };
  return { open, openingId };
}

/**
 * The inspection that is open. It follows what colleagues do whenever its screen is returned to. What
 * opens it has just loaded it.
 */
export function useOpenInspection({ isLoaded = false } = {}) {
  const dispatch = useAppDispatch();
  const inspection = useAppSelector(selectCurrentlyInCheck);
  const id = inspection?.id;
  const isFirst = useRef(isLoaded);
  useRequest(
    async () => {
      const isNeeded = !isFirst.current;
      isFirst.current = false;
      if (id && isNeeded) await dispatch(getUpdateInspectionLocally(id));
    },
    id ? ['inspections', 'open', id] : null,
  );
  return inspection;
}
