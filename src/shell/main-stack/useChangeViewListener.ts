import { useEffect, useEffectEvent, useRef } from 'react';
import { NavigationService, nextStep, SCREEN_NAMES } from '@/core/navigation';
import { selectUniqUserId, selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getMaintenanceIntegration } from '@/features/maintenance-requests/data/buildings';
import { selectMaintenanceRequestsResmanConfig } from '@/features/maintenance-requests/state/maintenanceRequests';
import { subscribeChatTopic, unsubscribeChatTopic } from '../push/chatTopic';

const CHAT_SCREENS: string[] = [
  SCREEN_NAMES.APP_CHAT_START_VIEW,
  SCREEN_NAMES.APP_CHAT_ROOMS,
  SCREEN_NAMES.APP_CHAT_ROOM,
];

export const isChatScreen = (name: string) => CHAT_SCREENS.includes(name);

/** Whether a resident's requests go to a system of which the list here shows little. */
function useHasMaintenanceSystem() {
  const user = useAppSelector(selectUserData);
  const resmanConfig = useAppSelector(selectMaintenanceRequestsResmanConfig);
  if (user?.user?.role !== 'Client') return false;
  const system = getMaintenanceIntegration(user);
  if (system === 'resman') return Object.keys(resmanConfig).length > 0;
  return system !== null && system !== 'salesforce';
}

/** No chat pushes while a chat is on screen; and some residents go straight to the request form. */
export function useChangeViewListener(currentViewName: string) {
  const accountId = useAppSelector(selectUniqUserId);
  const hasMaintenanceSystem = useHasMaintenanceSystem();
  const previous = useRef('');

  const handleChange = useEffectEvent(async (view: string) => {
    const left = previous.current;
    previous.current = view;
    if (isChatScreen(view)) {
      unsubscribeChatTopic(accountId);
    } else if (isChatScreen(left)) {
      subscribeChatTopic(accountId);
    } else if (
      view === SCREEN_NAMES.APP_MAINTENANCE &&
      left !== SCREEN_NAMES.APP_REQUEST_MAINTENANCE &&
      hasMaintenanceSystem
    ) {
      await nextStep();
      NavigationService.navigate(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, { viewMode: 'default' });
    }
  });

  useEffect(() => {
    handleChange(currentViewName);
  }, [currentViewName]);
}
