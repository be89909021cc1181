import { Conversations, DeliverySchedule, ResidentsList, ScanPass } from './cards';
import { CardRow, ProfileCard, StaffHome } from './HomeCards';

export const ShiftManagerHomePage = () => (
  <StaffHome>
    <CardRow>
      <ProfileCard />
      <ResidentsList />
    </CardRow>
    <CardRow>
      <DeliverySchedule />
    </CardRow>
    <CardRow>
      <ScanPass />
      <Conversations />
    </CardRow>
  </StaffHome>
);
