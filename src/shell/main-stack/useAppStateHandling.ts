import { useEffect, useEffectEvent, useRef } from 'react';
import { textOf } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { loadBuilding, loadUser } from '@/core/session/loadUser';
import { isPlaySession } from '@/core/session/sessionKeys';
import { selectUniqUserId, selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector, watchSession } from '@/core/store';
import { appState, type AppStateName } from '@/platform/appState';
import { subscribeChatTopic, unsubscribeChatTopic } from '../push/chatTopic';
import { isUserDeactivatedFromBuilding } from '../start/appDataInitFetch';
import { logOutInactiveUser } from '../start/useStartReport';
import { isChatScreen } from './useChangeViewListener';

/** What is due when the app comes back to the foreground and when it leaves it. */
export function useAppStateHandling(currentViewName: string, checkDueWindows: () => void) {
  const dispatch = useAppDispatch();
  const role = useAppSelector(selectUserRole);
  const accountId = useAppSelector(selectUniqUserId);
  const remembered = useRef<AppStateName>(appState.current());

  const reloadUser = async () => {
    const isCurrent = watchSession();
    try {
      await dispatch(loadUser('Client'));
    } catch (failure) {
      // Nobody has asked for it, so a bad line is no news.
      const reason = textOf(failure);
      if (isCurrent() && isUserDeactivatedFromBuilding(reason)) logOutInactiveUser(reason);
    }
  };

  const handleReturn = async () => {
    const isCurrent = watchSession();
    if (isChatScreen(currentViewName)) unsubscribeChatTopic(accountId);
    followUp('The building could not be reloaded', () => dispatch(loadBuilding(role ?? '')));
    if (role === 'Client') await reloadUser();
    if (isCurrent()) checkDueWindows();
  };

  const handleAppStateChange = useEffectEvent(async (next: AppStateName) => {
    // Remembered before the loads: a second change may come while they run.
    const previous = remembered.current;
    remembered.current = next;
    if (next === previous || (await isPlaySession())) return;
    if (next === 'active') await handleReturn();
    if (next === 'background') subscribeChatTopic(accountId);
  });

  useEffect(() => appState.onChange(handleAppStateChange), []);
}
