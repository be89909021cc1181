import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { unlessDone } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch, type AsyncAction } from '@/core/store';
import type { GuestRecord } from '@/features/guest-access/records';
import {
  fetchGuest,
  GUESTS_ACTION_TYPES,
  selectGuests,
} from '@/features/guest-access/state/guests';
import { changeParkingBalanceShare, getGuestsVehicles } from '../api';

const setSharing =
  (guestId: number, parkingBalanceSharing: boolean): AsyncAction =>
  async (dispatch, getState) => {
    await changeParkingBalanceShare({ guestId, parkingBalanceSharing }).catch(
      unlessDone(async () => {
        const guest = await dispatch(fetchGuest(guestId));
        return Boolean(guest.parkingBalanceSharing) === parkingBalanceSharing;
      }),
    );
    const guest = selectGuests(getState()).find(({ id }) => id === guestId);
    if (!guest) return;
    const data = { ...guest, parkingBalanceSharing };
    dispatch({ type: GUESTS_ACTION_TYPES.UPDATE_GUEST, data });
  };

/** Whether a guest parks on the resident's balance. The switch moves at once, and back if it must. */
export function useSharing(guest: GuestRecord, onInfoMissing: () => void) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [wanted, setWanted] = useState<boolean>();
  const isComplete = async () =>
    Boolean(guest.phone) && (await getGuestsVehicles(guest.id)).data.length > 0;

  const { submit: share } = useSubmit(async (isShared: boolean) => {
    setWanted(isShared);
    try {
      // Whatever is missing, it can always be ended.
      const isMissing = isShared && !(await isComplete());
      if (!isMissing) await dispatch(setSharing(guest.id, isShared));
      else if (navigation.isFocused()) onInfoMissing();
    } finally {
      setWanted(undefined);
    }
  });
  return { isShared: wanted ?? Boolean(guest.parkingBalanceSharing), share };
}
