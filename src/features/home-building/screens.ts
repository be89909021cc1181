import { page } from '@/components/lazyComponent';
import { HomePage } from './home-page/HomePage';

/** The feature's screens, by the names in the shell's table. */
export const homeScreens = {
  Building: page(() => import('./essentials/Building'), 'Building'),
  FAQ: page(() => import('./FAQ'), 'FAQ'),
  Perks: page(() => import('./perks/Perks'), 'Perks'),
  PerksDetails: page(() => import('./perks/PerksDetails'), 'PerksDetails'),
  Portal: page(() => import('./announcements/Portal'), 'Portal'),
  Announcement: page(() => import('./announcements/Announcement'), 'Announcement'),
  MySchedule: page(() => import('./staff/MySchedule'), 'MySchedule'),
  // Residents begin here, so it comes with the main stack.
  HomePage,
  StaffHomePage: page(() => import('./staff/StaffHomePage'), 'StaffHomePage'),
  PropertyManagerHomePage: page(
    () => import('./staff/PropertyManagerHomePage'),
    'PropertyManagerHomePage',
  ),
  ShiftManagerHomePage: page(() => import('./staff/ShiftManagerHomePage'), 'ShiftManagerHomePage'),
};
