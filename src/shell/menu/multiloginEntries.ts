import type { UserRole } from '@/core/session/records';
import { BuildingType } from '@/core/utils/constants';
import { areMet, type MenuFlags, type Needs } from './menuFlags';
import { BUILDING_PAGE } from './SideMenuItem';
import { FEED_TYPE, getRoleMenu, sideMenuPlayBuilding, type SideMenuEntry } from './sideMenuTables';

type NeedsByTitle = Partial<Record<string, Needs>>;

const MANAGERS: NeedsByTitle = {
  [FEED_TYPE.RESIDENT_LIST]: ['packagesAvailable'],
  [FEED_TYPE.APP_KEYLESS_ACCESS]: ['keylessAccessAvailable'],
};

/** Editions with several sign-ins leave out less than the others: only these entries. */
const NEEDS: Partial<Record<UserRole, NeedsByTitle>> = {
  PropertyManager: MANAGERS,
  ShiftManager: MANAGERS,
  Trainer: {},
  Staff: {
    Maintenance: ['twoWayMaintenanceRealPageAvailable'],
    Inspections: ['inspectionsAvailable'],
  },
  Client: {
    Wellness: ['fitnessAvailable'],
    [BUILDING_PAGE]: ['buildingEssentialsAvailable'],
    [FEED_TYPE.GUEST_MANAGEMENT]: ['guestsAccess'],
    [FEED_TYPE.APP_RESERVATIONS]: ['amenityReservations'],
    [FEED_TYPE.APP_PERKS]: ['perksAvailable'],
    [FEED_TYPE.APP_KEYLESS_ACCESS]: ['keylessAccessAvailable'],
    [FEED_TYPE.SERVICES]: ['servicesAvailable'],
    [FEED_TYPE.MAINTENANCE]: ['maintenanceRequestAvailable'],
    [FEED_TYPE.CALENDAR]: ['communityCalendar'],
    [FEED_TYPE.SOCIAL]: ['socialFeed'],
    [FEED_TYPE.MARKETPLACE]: ['hasMarketplaceAlone'],
  },
};

const isHidden = (title: string, needs: NeedsByTitle, flags: MenuFlags) =>
  title === FEED_TYPE.PAYMENTS
    ? !flags.salesforcePropertyId && !flags.takesPayments
    : !areMet(needs[title], flags);

export function getMultiloginEntries(
  role: UserRole | null,
  type: BuildingType | null,
  flags: MenuFlags,
): SideMenuEntry[] {
  const isResident = role === 'Client';
  const needs = role && NEEDS[role];
  if (type === BuildingType.PLAY && (isResident || !needs)) return sideMenuPlayBuilding;
  if (!needs) return [];
  const entries = getRoleMenu(role, flags.isHoaEnabled);
  return entries.filter(({ title }) => !isHidden(title, needs, flags));
}
