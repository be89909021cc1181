import { Note } from '@/components/Note';
import { useLogOut } from '../useLogOut';

/** What residents see of these editions. */
export const ForStaffOnly = () => (
  <Note text="Login as Property manager" action="Log out" onPress={useLogOut()} />
);
