import { useSaveOver } from '@/core/requests/useSaveOver';
import { useAppDispatch } from '@/core/store';
import { createFormData } from '@/core/utils/formData';
import type { GuestRecord } from '../records';
import { fetchGuest, updateGuest } from '../state/guests';
import { guestFormBody, valuesOf, type GuestValues } from './guestValues';

/** The days of one person with the times of another would let a guest in when neither wants it. */
const partsOf = (values: GuestValues) => {
  const { mode, startTime, endTime, periodicity, monthlyPermission, ...others } = values;
  return { ...others, window: { mode, startTime, endTime, periodicity, monthlyPermission } };
};

/** Saves what somebody has changed of a guest, and gives the whole record as it is then. */
export function useSaveGuest() {
  const dispatch = useAppDispatch();
  const saveOver = useSaveOver<ReturnType<typeof partsOf>>();

  return async (id: number, shown: GuestValues, wanted: GuestValues) => {
    let newest!: GuestRecord;
    await saveOver({
      shown: partsOf(shown),
      wanted: partsOf(wanted),
      read: async () => {
        newest = await dispatch(fetchGuest(id));
        return partsOf(valuesOf(newest));
      },
      send: async ({ window, ...others }) => {
        const body = createFormData(guestFormBody({ ...others, ...window }));
        newest = await dispatch(updateGuest(body, id));
      },
    });
    return newest;
  };
}
