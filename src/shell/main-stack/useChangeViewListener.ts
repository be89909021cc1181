import { useEffect, useEffectEvent, useRef } from 'react';
import { NavigationService, nextStep, SCREEN_NAMES } from '@/core/navigation';
import { selectPopulatedBuilding, selectUniqUserId, selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { selectMaintenanceRequestsResmanConfig } from '@/features/maintenance-requests/state/maintenanceRequests';
import { subscribeChatTopic, unsubscribeChatTopic } from '../push/chatTopic';

const CHAT_SCREENS: string[] = [
  SCREEN_NAMES.APP_CHAT_START_VIEW,
  SCREEN_NAMES.APP_CHAT_ROOMS,
  SCREEN_NAMES.APP_CHAT_ROOM,
];

export const isChatScreen = (name: string) => CHAT_SCREENS.includes(name);

/** Whether the building's maintenance runs in a property-management system that knows the user. */
function useHasMaintenanceSystem() {
  const user = useAppSelector(selectUserData);
  const building = useAppSelector(selectPopulatedBuilding);
  const resmanConfig = useAppSelector(selectMaintenanceRequestsResmanConfig);
  if (!user || !building) return false;
  return Boolean(
    (user.realPageId && building.realPagePropertyId) ||
    (user.entrataId && building.entrataPropertyId) ||
    (user.yardiId && building.yardiPropertyId) ||
    (user.resmanId &&
      building.resmanPropertyId &&
      building.resmanAccountId &&
      building.resmanManagementId &&
      Object.keys(resmanConfig).length > 0),
  );
}

/** No chat pushes while a chat is on screen; and some residents go straight to the request form. */
export function useChangeViewListener(currentViewName: string, onGoBack: () => void) {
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
      NavigationService.navigate(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, {
        viewMode: 'default',
        onGoBack,
      });
    }
  });

  useEffect(() => {
    handleChange(currentViewName);
  }, [currentViewName]);
}
