import { useEffect, useEffectEvent } from 'react';
import { followUp } from '@/core/requests/followUp';
import { isTeam } from '@/core/session/roles';
import { selectUniqUserId, selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { storage } from '@/platform/storage';
import { leaveQuietly } from '../vendors/logins';

/** Whose doors this phone has last shown. */
const LAST_PERSON = 'UserID';

/** Salto KS remembers on its own pages who has signed in. Somebody else's account ends there. */
export function useForgetOthers() {
  const dispatch = useAppDispatch();
  const id = String(useAppSelector(selectUniqUserId) ?? '');
  const isResident = !isTeam(useAppSelector(selectUserRole));

  const forget = useEffectEvent(() =>
    followUp('The last account', async () => {
      if (!id || !isResident || (await storage.getItem(LAST_PERSON)) === id) return;
      await dispatch(leaveQuietly('salto'));
      await storage.setItem(LAST_PERSON, id);
    }),
  );
  useEffect(() => void forget(), []);
}
