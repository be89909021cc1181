import { selectBuildingFeedFlags } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import { selectIsEmergency } from '@/features/maintenance-requests/state/maintenanceRequests';
import {
  selectIsEmergencyEscalation,
  selectIsMtPhoneAvailable,
} from '@/features/messaging-calls/state';
import { Calls, Conversations, Inspections, Maintenance } from './cards';
import { CardRow, ProfileCard, StaffHome } from './HomeCards';

/** Where maintenance staff arrive. */
export function StaffHomePage() {
  const { inspectionsAvailable, maintenanceCallAvailable } =
    useAppSelector(selectBuildingFeedFlags);
  const hasPhone = useAppSelector(selectIsMtPhoneAvailable);
  const hasUrgentRequest = useAppSelector(selectIsEmergency);
  const hasUrgentChat = useAppSelector(selectIsEmergencyEscalation);

  return (
    <StaffHome>
      <CardRow>
        <ProfileCard />
        <Maintenance emergencyTestID={hasUrgentRequest && 'requestEmergencyIcon'} />
      </CardRow>
      {inspectionsAvailable && (
        <CardRow>
          <Inspections />
        </CardRow>
      )}
      <CardRow>
        <Conversations emergencyTestID={hasUrgentChat && 'chatEmergencyIcon'} />
        {maintenanceCallAvailable && hasPhone && <Calls />}
      </CardRow>
    </StaffHome>
  );
}
