import { createTabs } from '@/components/tabs/createTabs';
import { SCREEN_NAMES } from '@/core/navigation';
import { MyReservations } from './MyReservations';
import { Reservations } from './Reservations';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** The tab to open, if not the first. */
    Reservations: { screen?: 'Amenities' | 'MyBookings' } | undefined;
  }
}

const { APP_AMENITIES, APP_MY_BOOKINGS } = SCREEN_NAMES;
const { Tabs, Tab } = createTabs<{ Amenities: undefined; MyBookings: undefined }>();

export const ReservationsTabNavigator = () => (
  <Tabs>
    <Tab name={APP_AMENITIES} component={Reservations} />
    <Tab name={APP_MY_BOOKINGS} component={MyReservations} options={{ title: 'My Reservations' }} />
  </Tabs>
);
