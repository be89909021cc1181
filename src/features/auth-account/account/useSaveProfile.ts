import { useStore } from 'react-redux';
import { showMessage } from '@/core/flashMessage';
import { leave } from '@/core/navigation';
import { useSaveOver } from '@/core/requests/useSaveOver';
import { saveEditedProfile } from '@/core/session/actions';
import type { ProfileEdit } from '@/core/session/api';
import { loadUser } from '@/core/session/loadUser';
import type { UserRecord } from '@/core/session/records';
import { selectUserData } from '@/core/session/state';
import { useAppDispatch, watchSession, type RootState } from '@/core/store';
import { NOTIFICATIONS } from '@/core/utils/notifications';

type Navigation = { isFocused: () => boolean; goBack: () => void };

/**
 * Saves what a form has changed of the profile, over what another device may have made of it, says so
 * and leaves the form. `read` takes the form's values from the record.
 */
export function useSaveProfile<Values extends object>(
  form: Navigation,
  shown: Values,
  read: (user: UserRecord) => Values,
) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const saveOver = useSaveOver<Values>();

  const readNow = async () => {
    await dispatch(loadUser(selectUserData(getState())?.user.role ?? ''));
    const user = selectUserData(getState());
    return user ? read(user) : shown;
  };
  return async (wanted: Values, others: object = {}) => {
    const isSameSession = watchSession();
    const send = (values: Values) =>
      dispatch(saveEditedProfile({ ...values, ...others } as ProfileEdit));
    await saveOver({ shown, wanted, read: readNow, send });
    if (!isSameSession()) return;
    showMessage({ type: 'success', message: NOTIFICATIONS.SUCCESS });
    leave(form);
  };
}
