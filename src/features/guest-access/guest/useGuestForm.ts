import { useState } from 'react';
import { useQuestion } from '@/components/dialogs/useQuestion';
import { useZone } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { forgetDraftsOf, usePlaceOfNew } from '@/core/forms/drafts';
import { useForm } from '@/core/forms/useForm';
import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { whenLostOn } from '@/core/navigation/whenLostOn';
import { useAppDispatch, watchSession } from '@/core/store';
import { isSame } from '@/core/utils/isSame';
import { useReward } from '@/features/loyalty-rewards';
import { guestPermissionToString, problemOf } from '../data/accessWindow';
import { aboutGuest, accessWindowOf, guestValidation, valuesOf } from '../data/guestValues';
import { useAddGuest } from '../data/useAddGuest';
import { useSaveGuest } from '../data/useSaveGuest';
import type { GuestRecord } from '../records';
import { deleteGuest } from '../state/guests';

const TRY_AGAIN = 'No answer came. Please try again: nobody is added twice.';
const LOOK = "We don't know whether the guest was saved. Please look at your guests.";

/** A guest's profile: what stands in it, and what becomes of that on the server. */
export function useGuestForm(
  navigation: ScreenProps<'AddGuest'>['navigation'],
  guest: GuestRecord | undefined,
) {
  const dispatch = useAppDispatch();
  const zone = useZone();
  const saveGuest = useSaveGuest();
  const place = usePlaceOfNew(aboutGuest({}));
  const addGuest = useAddGuest(place);
  const reward = useReward('guest-management:add-guest');
  const [saved, setSaved] = useState(() => valuesOf(guest));

  const form = useForm({
    initialValues: saved,
    schema: guestValidation,
    canSend: ({ values, isValid }) => isValid && !isSame(values, saved),
    isUnsaved: ({ values }) => !isSame(values, saved),
    draft: saved.id ? `${aboutGuest(saved)}: profile` : place,
    together: ['mode', 'startTime', 'endTime', 'periodicity', 'monthlyPermission'],
    onSubmit: async (values, shown) => {
      // The switch for key access makes another window of the same two times.
      const isNewWindow =
        guestPermissionToString(values, zone) !== guestPermissionToString(saved, zone);
      // A key for a stay that is over would open nothing.
      const isNewKey = values.keyAccess && !saved.keyAccess;
      const problem = (isNewWindow || isNewKey) && problemOf(values, zone);
      if (problem) throw new Error(problem);
      const isSameSession = watchSession();
      const add = () => addGuest(values).catch(whenLostOn(navigation, TRY_AGAIN, LOOK));
      const record = await (values.id ? saveGuest(values.id, shown, values) : add());
      if (!isSameSession()) return;
      const message = `The guest has been ${values.id ? 'updated' : 'created'}!`;
      showMessage({ type: 'success', message });
      reward.complete();
      startFrom(valuesOf(record));
    },
  });
  /** The window that key access has replaced, until it is saved. */
  const [replaced, setReplaced] = useState<ReturnType<typeof accessWindowOf>>();

  /** A new guest is an existing one from now on. */
  const startFrom = (values: typeof saved) => {
    setSaved(values);
    setReplaced(undefined);
    form.startFrom(values);
    // Whoever has left may be writing the next one.
    if (!saved.id && navigation.isFocused()) forgetDraftsOf(aboutGuest(saved));
  };

  const changeKeyAccess = (keyAccess: boolean) => {
    const window = accessWindowOf(form.values);
    // Keys open doors for one stretch of time only.
    if (keyAccess) {
      setReplaced(window);
      return form.setValues({ keyAccess, mode: 'custom' });
    }
    // Whoever was given an evening keeps just that without the key.
    const isUntouched = replaced && isSame(window, { ...replaced, mode: 'custom' });
    form.setValues({ keyAccess, ...(isUntouched && replaced) });
  };

  const deletion = useQuestion(async () => {
    await dispatch(deleteGuest(Number(saved.id)));
    forgetDraftsOf(aboutGuest(saved));
    showMessage({ type: 'success', message: 'The guest has been deleted!' });
    if (!navigation.isFocused()) return;
    // What was changed in the profile has gone with the guest.
    form.startFrom(saved);
    NavigationService.returnTo(SCREEN_NAMES.APP_GUESTS);
  });

  return { form, changeKeyAccess, deletion };
}
