import { HomePage } from './home-page/HomePage';

/** The feature's screens, by the names in the shell's table. `null` is still to come. */
export const homeScreens = {
  Building: null,
  FAQ: null,
  Perks: null,
  PerksDetails: null,
  Portal: null,
  Announcement: null,
  MySchedule: null,
  // Residents begin here, so it comes with the main stack.
  HomePage,
  StaffHomePage: null,
  PropertyManagerHomePage: null,
  ShiftManagerHomePage: null,
};
