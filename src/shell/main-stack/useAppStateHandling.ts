import { useEffect, useEffectEvent, useRef } from 'react';
import { onSessionRefused } from '@/core/api/ApiService';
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

/** For so long a session that goes on isn't looked at again, whatever else the server refuses. */
const SESSION_STANDS = 50_000;

/** What is due when the app comes back to the foreground and when it leaves it, or its session ends. */
export function useAppStateHandling(currentViewName: string, checkDueWindows: () => void) {
  const dispatch = useAppDispatch();
  const role = useAppSelector(selectUserRole);
  const accountId = useAppSelector(selectUniqUserId);
  const remembered = useRef<AppStateName>(appState.current());

  const reloadUser = async () => {
    const isCurrent = watchSession();
    try {
      await dispatch(loadUser(role ?? ''));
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
    if (role) await reloadUser();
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

  // Nobody else would notice it on a page that stays open.
  const lookedAt = useRef(0);
  const lookAtSession = useEffectEvent(async () => {
    if (Math.abs(Date.now() - lookedAt.current) < SESSION_STANDS) return;
    lookedAt.current = Date.now();
    if (!(await isPlaySession())) await reloadUser();
  });
  useEffect(() => onSessionRefused(lookAtSession), []);
}
