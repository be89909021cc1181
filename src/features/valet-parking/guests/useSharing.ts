import { useState } from 'react';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch, type AsyncAction } from '@/core/store';
import type { GuestRecord } from '@/features/guest-access/records';
import { GUESTS_ACTION_TYPES, selectGuests } from '@/features/guest-access/state/guests';
import { changeParkingBalanceShare, getGuestsVehicles } from '../api';

const setSharing =
  (guestId: number, parkingBalanceSharing: boolean): AsyncAction =>
  async (dispatch, getState) => {
    await changeParkingBalanceShare({ guestId, parkingBalanceSharing });
    const guest = selectGuests(getState()).find(({ id }) => id === guestId);
    if (!guest) return;
    const data = { ...guest, parkingBalanceSharing };
    dispatch({ type: GUESTS_ACTION_TYPES.UPDATE_GUEST, data });
  };

/** Whether a guest parks on the resident's balance. The switch moves at once, and back if it must. */
export function useSharing(guest: GuestRecord, onInfoMissing: () => void) {
  const dispatch = useAppDispatch();
  const [wanted, setWanted] = useState<boolean>();
  const isComplete = async () =>
    Boolean(guest.phone) && (await getGuestsVehicles(guest.id)).data.length > 0;

  const { submit: share } = useSubmit(async (isShared: boolean) => {
    setWanted(isShared);
    try {
      // Whatever is missing, it can always be ended.
      if (isShared && !(await isComplete())) return onInfoMissing();
      await dispatch(setSharing(guest.id, isShared));
    } finally {
      setWanted(undefined);
    }
  });
  return { isShared: wanted ?? Boolean(guest.parkingBalanceSharing), share };
}
