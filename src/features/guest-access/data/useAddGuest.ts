import { useId } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { createFormData } from '@/core/utils/formData';
import type { GuestRecord } from '../records';
import { addGuest, fetchGuests, selectGuests } from '../state/guests';
import { addOnce } from './addOnce';
import { guestFormBody, valuesOf, type GuestValues } from './guestValues';
import { useSaveGuest } from './useSaveGuest';

const isIt = (guest: GuestRecord, { name, startTime, endTime }: GuestValues) =>
  guest.name.trim() === name.trim() &&
  Date.parse(guest.startTime) === Date.parse(startTime) &&
  Date.parse(guest.endTime) === Date.parse(endTime);

/** Adds the guest of a draft, and gives the record that the server has made of them. */
export function useAddGuest(draft: string) {
  const dispatch = useAppDispatch();
  const known = useAppSelector(selectGuests);
  const saveGuest = useSaveGuest();
  const place = useId();

  return (values: GuestValues) =>
    addOnce({
      place,
      draft,
      values,
      known,
      find: async (isNew) =>
        (await dispatch(fetchGuests())).find((guest) => isNew(guest) && isIt(guest, values)),
      add: () => dispatch(addGuest(createFormData(guestFormBody(values)))),
      correct: (guest, sent = valuesOf(guest)) => saveGuest(guest.id, sent, values),
    });
}
