import { showMessage } from '@/core/flashMessage';
import { saveEditedProfile } from '@/core/session/actions';
import type { ProfileEdit } from '@/core/session/api';
import { useAppDispatch, watchSession } from '@/core/store';
import { NOTIFICATIONS } from '@/core/utils/notifications';

type Navigation = { isFocused: () => boolean; goBack: () => void };

/** Saves the changes, says so and leaves the form, if there is one. */
export function useSaveProfile(form?: Navigation) {
  const dispatch = useAppDispatch();
  return async (changes: ProfileEdit) => {
    const isSameSession = watchSession();
    await dispatch(saveEditedProfile(changes));
    if (!isSameSession()) return;
    showMessage({ type: 'success', message: NOTIFICATIONS.SUCCESS });
    if (form?.isFocused()) form.goBack();
  };
}
