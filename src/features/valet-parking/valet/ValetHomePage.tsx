import { Car } from '@/components/icons/pictures/Car';
import { MessageClean } from '@/components/icons/pictures/MessageClean';
import { UserCard } from '@/components/icons/pictures/UserCard';
import { SCREEN_NAMES } from '@/core/navigation';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { CardRow, HomeCard, ProfileCard, StaffHome } from '@/features/home-building';
import { useOpenRequests } from '../data/useVehicles';

const ICON = { width: 40, height: 40 };

/** Where valets arrive. */
export function ValetHomePage() {
  const requests = useOpenRequests();
  useFailureMessage(requests.error);

  return (
    <StaffHome>
      <CardRow>
        <HomeCard
          label="Check In / Out"
          icon={<UserCard {...ICON} />}
          screen={SCREEN_NAMES.APP_VALET_VEHICLE_CHECK_IN}
          testID="checkInButton"
        />
      </CardRow>
      <CardRow>
        <HomeCard
          label="Requests"
          icon={<MessageClean {...ICON} />}
          count={requests.items.length}
          screen={SCREEN_NAMES.APP_VALET_REQUESTS}
          testID="requestsButton"
        />
        <HomeCard
          label="View Vehicles"
          icon={<Car {...ICON} />}
          screen={SCREEN_NAMES.APP_VALET_VEHICLES}
          testID="vehiclesButton"
        />
      </CardRow>
      <CardRow>
        <ProfileCard />
      </CardRow>
    </StaffHome>
  );
}
