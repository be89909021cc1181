import { Conversations, DeliverySchedule, Inspections, Maintenance, ResidentsList } from './cards';
import { CardRow, ProfileCard, StaffHome } from './HomeCards';

export const PropertyManagerHomePage = () => (
  <StaffHome>
    <CardRow>
      <ProfileCard />
      <ResidentsList />
    </CardRow>
    <CardRow>
      <DeliverySchedule />
      <Maintenance />
    </CardRow>
    <CardRow>
      <Conversations />
      <Inspections />
    </CardRow>
  </StaffHome>
);
