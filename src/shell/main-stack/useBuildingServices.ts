import { useEffect } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
import { selectUserData, selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getLoyaltySettings } from '@/features/loyalty-rewards/api';
import { setLoyaltySettings } from '@/features/loyalty-rewards/state/loyalty';
import { getEmergencyMaintenanceRequests } from '@/features/maintenance-requests/api';
import { setIsEmergency } from '@/features/maintenance-requests/state/maintenanceRequests';
import { getChatInbox } from '@/features/messaging-calls/api';
import { getConversationEmergencyData } from '@/features/messaging-calls/data/chatMirror';
import {
  setIsEmergencyEscalation,
  setIsMTCallRecordEnabled,
  setIsMtPhoneAvailable,
} from '@/features/messaging-calls/state';
import { crashReporter } from '@/platform/crashReporter';

const ROLES_WITH_INBOX = ['PropertyManager', 'ShiftManager', 'Staff'];

async function getMaintenanceInbox(buildingId: number) {
  const { data } = await getChatInbox(buildingId);
  const inbox = data.inboxes.find(({ type }) => type === 'MT');
  if (!inbox) throw new Error('This building has no maintenance inbox');
  return inbox;
}

const warnOfEmergencies = () => {
  console.warn('Failed to fetch emergency data:');
  showMessage({ type: 'warning', message: 'Error fetching emergency data' });
};

/** What belongs to the user's building and role and is loaded beside the first screen. */
export function useBuildingServices() {
  const dispatch = useAppDispatch();
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const role = useAppSelector(selectUserRole) ?? '';
  const account = useAppSelector(selectUserData)?.user;

  useEffect(() => {
    if (!account) return;
    const { id, firstName, lastName } = account;
    crashReporter.setUser({ id: String(id), username: `${firstName} ${lastName}` });
    return () => crashReporter.setUser(null);
  }, [account]);

  useBackgroundLoad({
    key: buildingId,
    load: () => getLoyaltySettings(buildingId ?? 0),
    onAnswer: ({ data }) => data && dispatch(setLoyaltySettings(data)),
    onFailure: () => console.warn('Failed to fetch loyalty settings:'),
  });

  useBackgroundLoad({
    key: ROLES_WITH_INBOX.includes(role) ? buildingId : null,
    load: () => getMaintenanceInbox(buildingId ?? 0),
    onAnswer: ({ phone, recordCalls }) => {
      dispatch(setIsMtPhoneAvailable(Boolean(phone)));
      dispatch(setIsMTCallRecordEnabled(Boolean(recordCalls)));
    },
    onFailure: () => console.warn('Failed to fetch MT inbox settings:'),
  });

  const staffBuildingId = role === 'Staff' ? buildingId : null;
  useBackgroundLoad({
    key: staffBuildingId,
    load: () => getConversationEmergencyData(buildingId ?? 0),
    onAnswer: (ids) => dispatch(setIsEmergencyEscalation(ids.length > 0)),
    onFailure: warnOfEmergencies,
  });
  useBackgroundLoad({
    key: staffBuildingId,
    load: getEmergencyMaintenanceRequests,
    onAnswer: ({ data }) => dispatch(setIsEmergency(data)),
    onFailure: warnOfEmergencies,
  });
}
