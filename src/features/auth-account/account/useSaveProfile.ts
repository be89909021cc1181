import { showMessage } from '@/core/flashMessage';
import { saveEditedProfile } from '@/core/session/actions';
import { useAppDispatch } from '@/core/store';
import { NOTIFICATIONS } from '@/core/utils/notifications';

type Navigation = { isFocused: () => boolean; goBack: () => void };

/** Saves the changed fields and returns to the profile. */
export function useSaveProfile(navigation: Navigation) {
  const dispatch = useAppDispatch();
  return async (changes: Record<string, unknown>) => {
    await dispatch(saveEditedProfile(changes));
    showMessage({ type: 'success', message: NOTIFICATIONS.SUCCESS });
    if (navigation.isFocused()) navigation.goBack();
  };
}
