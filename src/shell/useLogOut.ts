import { useSubmit } from '@/core/requests/useSubmit';
import { logout } from '@/core/session/actions';
import { useAppDispatch } from '@/core/store';

/** These editions have no profile, from where people leave the others. */
export function useLogOut() {
  const dispatch = useAppDispatch();
  return useSubmit(() => dispatch(logout())).submit;
}
