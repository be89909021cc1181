import { useEffect } from 'react';
import { useIdle } from '@/components/useIdle';
import { selectBuildingFeedFlags, selectBuildingIdFromSession } from '@/core/building/state';
import { config } from '@/core/config';
import { showMessage } from '@/core/flashMessage';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
import { isTeam } from '@/core/session/roles';
import { selectUserData, selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getNotificationsData } from '@/features/home-building/data/getNotificationsData';
import { getLoyaltySettings } from '@/features/loyalty-rewards/api';
import { setLoyaltySettings } from '@/features/loyalty-rewards/state/loyalty';
import { loadRewards } from '@/features/loyalty-rewards/state/rewards';
import { setIsEmergency } from '@/features/maintenance-requests/state/maintenanceRequests';
import { getChatInboxes } from '@/features/messaging-calls/api';
import {
  getConversationEmergencyData,
  isChatSetUp,
} from '@/features/messaging-calls/data/chatMirror';
import { useChatListener } from '@/features/messaging-calls/data/useChatListener';
import {
  setIsEmergencyEscalation,
  setIsMTCallRecordEnabled,
  setIsMtPhoneAvailable,
} from '@/features/messaging-calls/state';
import { getEmergencyMaintenanceRequests } from '@/features/work-orders/api';
import { crashReporter } from '@/platform/crashReporter';
import { isUserDeactivatedFromBuilding, NOT_ALL } from '../start/appDataInitFetch';
import { logOutInactiveUser } from '../start/useStartReport';

/** What a manager changes now and then needn't load on each return to the app. */
const afterAWhile = (_: unknown, age: number) => age > 5 * 60_000;

const tellMissing = (error: string) => {
  if (isUserDeactivatedFromBuilding(error)) logOutInactiveUser(error);
  else showMessage({ type: 'warning', message: NOT_ALL });
};

const warnOfEmergencies = () => {
  console.warn('Failed to fetch emergency data:');
  showMessage({ type: 'warning', message: 'Error fetching emergency data' });
};

/** What belongs to the user's building and role and is loaded beside the first screen. */
export function useBuildingServices() {
  const dispatch = useAppDispatch();
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const { allFeedFlags } = useAppSelector(selectBuildingFeedFlags);
  const userRole = useAppSelector(selectUserRole);
  const role = userRole ?? '';
  const account = useAppSelector(selectUserData)?.user;

  useEffect(() => {
    if (!account) return;
    const { id, firstName, lastName } = account;
    crashReporter.setUser({ id: String(id), username: `${firstName} ${lastName}` });
    return () => crashReporter.setUser(null);
  }, [account]);

  const isResident = role === 'Client' && !config.VISITORS_APP_SALTO_SPACE;
  useBackgroundLoad({
    key: isResident && buildingId ? ['loyalty-settings', buildingId] : null,
    load: () => getLoyaltySettings(Number(buildingId)),
    isDue: afterAWhile,
    onAnswer: ({ data }) => data && dispatch(setLoyaltySettings(data)),
    onFailure: () => console.warn('Failed to fetch loyalty settings:'),
  });
  useBackgroundLoad({
    key: isResident ? ['loyalty/rewards', buildingId] : null,
    load: () => dispatch(loadRewards()),
    isDue: afterAWhile,
    onFailure: tellMissing,
  });
  useBackgroundLoad({
    key: isResident ? ['announcements', 'unread'] : null,
    load: () => dispatch(getNotificationsData()),
    onFailure: tellMissing,
  });

  useBackgroundLoad({
    key: isTeam(role) && buildingId ? ['chat-inbox', buildingId] : null,
    load: () => getChatInboxes(Number(buildingId)),
    isDue: afterAWhile,
    onAnswer: (inboxes) => {
      const inbox = inboxes.find(({ type }) => type === 'MT');
      if (!inbox) return console.warn('This building has no maintenance inbox');
      dispatch(setIsMtPhoneAvailable(Boolean(inbox.phone)));
      dispatch(setIsMTCallRecordEnabled(Boolean(inbox.recordCalls)));
    },
    onFailure: () => console.warn('Failed to fetch MT inbox settings:'),
  });

  useChatListener({ userId: account?.id ?? null, currentBuildingId: buildingId, userRole });

  // With a server that answers nothing, their warning would only hide that of the start.
  const staffBuildingId = role === 'Staff' && allFeedFlags ? buildingId : null;
  // Its database is a heavy package, and the first screen can do without.
  const isIdle = useIdle();
  useBackgroundLoad({
    key: isIdle && isChatSetUp() ? staffBuildingId : null,
    load: getConversationEmergencyData,
    onAnswer: (ids) => dispatch(setIsEmergencyEscalation(ids.length > 0)),
    onFailure: warnOfEmergencies,
  });
  useBackgroundLoad({
    key: staffBuildingId && ['maintenance/emergencies', staffBuildingId],
    load: getEmergencyMaintenanceRequests,
    onAnswer: ({ data }) => dispatch(setIsEmergency(data)),
    onFailure: warnOfEmergencies,
  });
}
