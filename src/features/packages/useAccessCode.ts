import { useState } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { failureText } from '@/core/requests/failures';
import { useLatest } from '@/core/requests/useLatest';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { loadText } from '@/core/utils/loadText';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { getPackageRoomAccessCode, getPackageRoomAccessCodeStaff } from './api';

/** The code for the door of the package room: a resident's opens it once, that of the staff stays. */
export function useAccessCode() {
  const role = useAppSelector(selectUserRole);
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const [code, setCode] = useState('');
  const [loading, setLoading] = useState(true);
  const run = useLatest();

  const requestAccessCode = () => {
    setLoading(true);
    return run(
      () =>
        role === 'Client'
          ? getPackageRoomAccessCode()
          : getPackageRoomAccessCodeStaff(Number(buildingId)),
      ({ data }) => {
        setCode(String(data.code ?? '') || 'N/A');
        setLoading(false);
      },
      (failure) => {
        // An earlier code may still open the door.
        setLoading(false);
        const message = loadText(failureText(failure), NOTIFICATIONS.WARNING);
        showMessage({ type: 'warning', message });
      },
    );
  };

  return { code, loading, requestAccessCode };
}
