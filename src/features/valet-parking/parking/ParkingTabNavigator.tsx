import { createTabs } from '@/components/tabs/createTabs';
import { SCREEN_NAMES } from '@/core/navigation';
import { ParkingGuests } from '../guests/ParkingGuests';
import { MyVehicles } from './MyVehicles';
import { ParkingActivites } from './ParkingActivites';

const { APP_PARKING_MY_VEHICLES, APP_PARKING_GUESTS, APP_PARKING_ACTIVITIES } = SCREEN_NAMES;

const { Tabs, Tab } =
  createTabs<
    Record<
      typeof APP_PARKING_MY_VEHICLES | typeof APP_PARKING_GUESTS | typeof APP_PARKING_ACTIVITIES,
      undefined
    >
  >();

/** The resident's parking: balance and cars, guests, and what was spent. */
export const ParkingTabNavigator = () => (
  <Tabs isLazy>
    <Tab name={APP_PARKING_MY_VEHICLES} component={MyVehicles} />
    <Tab name={APP_PARKING_GUESTS} component={ParkingGuests} />
    <Tab name={APP_PARKING_ACTIVITIES} component={ParkingActivites} />
  </Tabs>
);
