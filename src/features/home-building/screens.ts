/** The feature's screens, by the names in the shell's table. `null` is still to come. */
export const homeScreens = {
  Building: null,
  FAQ: null,
  Perks: null,
  PerksDetails: null,
  Portal: null,
  Announcement: null,
  MySchedule: null,
  HomePage: null,
  StaffHomePage: null,
  PropertyManagerHomePage: null,
  ShiftManagerHomePage: null,
};
