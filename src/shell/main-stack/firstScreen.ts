import type { BuildingRecord, BuildingSwitch } from '@/core/building/records';
import { config } from '@/core/config';
import { SCREEN_NAMES, type ScreenName } from '@/core/navigation';

/** The first of these that the building has is where its residents start. */
const RESIDENT_SCREENS: [BuildingSwitch, ScreenName][] = [
  ['homepageAvailable', SCREEN_NAMES.HOME_PAGE],
  ['communityCalendar', SCREEN_NAMES.APP_CALENDAR],
  ['servicesAvailable', SCREEN_NAMES.APP_SERVICES],
  ['buildingEssentialsAvailable', SCREEN_NAMES.APP_BUILDING],
  ['notificationsAvailable', SCREEN_NAMES.APP_PORTAL],
  ['amenityReservations', SCREEN_NAMES.APP_RESERVATIONS],
  ['guestAccess', SCREEN_NAMES.APP_GUESTS],
  ['maintenanceRequestAvailable', SCREEN_NAMES.APP_MAINTENANCE],
  ['marketplaceAvailable', SCREEN_NAMES.APP_MARKETPLACE_FEED],
  ['socialFeed', SCREEN_NAMES.APP_SOCIAL_FEED],
  ['perksAvailable', SCREEN_NAMES.APP_PERKS],
];

export function getAvailablePathForUser(building: BuildingRecord | null): ScreenName {
  const [flag, screen] = RESIDENT_SCREENS.find(([name]) => building?.[name]) ?? [];
  // With both feeds, the marketplace is a tab of the social feed's screen.
  if (flag === 'marketplaceAvailable' && building?.socialFeed) return SCREEN_NAMES.APP_SOCIAL_FEED;
  return screen ?? SCREEN_NAMES.APP_FAQ;
}

export function getFirstScreen(role: string | null, building: BuildingRecord | null): ScreenName {
  if (config.VISITORS_APP_SALTO_SPACE) return SCREEN_NAMES.APP_KEYLESS_ACCESS;
  switch (role) {
    case 'Client':
      return getAvailablePathForUser(building);
    case 'Staff':
      return building?.twoWayMaintenanceRealPageAvailable
        ? SCREEN_NAMES.APP_STAFF_HOME_PAGE
        : SCREEN_NAMES.APP_PROFILE;
    case 'PropertyManager':
      return SCREEN_NAMES.APP_PROPERTY_MANAGER_HOME_PAGE;
    case 'ShiftManager':
      return SCREEN_NAMES.APP_SHIFT_MANAGER_HOME_PAGE;
    case 'Valet':
      return SCREEN_NAMES.APP_VALET_HOME_PAGE;
    default:
      return SCREEN_NAMES.APP_CALENDAR;
  }
}
