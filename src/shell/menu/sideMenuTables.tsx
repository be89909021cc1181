import { AddressBookIcon } from 'phosphor-react-native/src/icons/AddressBook';
import { BowlFoodIcon } from 'phosphor-react-native/src/icons/BowlFood';
import { BuildingIcon } from 'phosphor-react-native/src/icons/Building';
import { BuildingsIcon } from 'phosphor-react-native/src/icons/Buildings';
import { CalendarBlankIcon } from 'phosphor-react-native/src/icons/CalendarBlank';
import { CalendarCheckIcon } from 'phosphor-react-native/src/icons/CalendarCheck';
import { CarIcon } from 'phosphor-react-native/src/icons/Car';
import { ChatCircleTextIcon } from 'phosphor-react-native/src/icons/ChatCircleText';
import { ChatsCircleIcon } from 'phosphor-react-native/src/icons/ChatsCircle';
import { CheckSquareIcon } from 'phosphor-react-native/src/icons/CheckSquare';
import { FlowerLotusIcon } from 'phosphor-react-native/src/icons/FlowerLotus';
import { GearIcon } from 'phosphor-react-native/src/icons/Gear';
import { GiftIcon } from 'phosphor-react-native/src/icons/Gift';
import { HouseIcon } from 'phosphor-react-native/src/icons/House';
import { IdentificationCardIcon } from 'phosphor-react-native/src/icons/IdentificationCard';
import { ListChecksIcon } from 'phosphor-react-native/src/icons/ListChecks';
import { LockKeyOpenIcon } from 'phosphor-react-native/src/icons/LockKeyOpen';
import { PackageIcon } from 'phosphor-react-native/src/icons/Package';
import { PhoneCallIcon } from 'phosphor-react-native/src/icons/PhoneCall';
import { QuestionIcon } from 'phosphor-react-native/src/icons/Question';
import { SketchLogoIcon } from 'phosphor-react-native/src/icons/SketchLogo';
import { StarIcon } from 'phosphor-react-native/src/icons/Star';
import { TicketIcon } from 'phosphor-react-native/src/icons/Ticket';
import { UserListIcon } from 'phosphor-react-native/src/icons/UserList';
import { UsersThreeIcon } from 'phosphor-react-native/src/icons/UsersThree';
import { WalletIcon } from 'phosphor-react-native/src/icons/Wallet';
import { WrenchIcon } from 'phosphor-react-native/src/icons/Wrench';
import type { ReactElement } from 'react';
import { ImageIcon, type ImageIconName } from '@/components/icons/ImageIcon';
import { COLOR_BASE_WHITE, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { config, isOstrevin } from '@/core/config';
import { SCREEN_NAMES, type ScreenName } from '@/core/navigation';
import type { UserRole } from '@/core/session/records';
import type { screenTable } from '../main-stack/screenTable';
import { FeedIcon } from './FeedIcon';
import type { Needs } from './menuFlags';
import { BUILDING_PAGE } from './SideMenuItem';

export type SideMenuEntry = {
  title: string;
  icon: ReactElement;
  path: ScreenName;
  /** The menu's Home button, which is not in the list. */
  isButton?: boolean;
  /** Shown only in buildings that have all of these. */
  needs?: Needs;
};

export const FEED_TYPE = {
  GROUPS: 'Groups',
  GROUPS_HOA: 'Clubs',
  SOCIAL: 'Social Feed',
  MARKETPLACE: 'Marketplace',
  CALENDAR: 'Community Calendar',
  GUEST_MANAGEMENT: 'Guest Management',
  MAINTENANCE: 'Maintenance Request',
  SERVICES: 'On-Site Services',
  APP_RESERVATIONS: 'Reservations',
  APP_PERKS: 'Neighborhood Perks',
  RESIDENT_LIST: 'Residents List',
  PAYMENTS: 'Pay Rent',
  PAYMENTS_HOA: 'Pay HOA Dues',
  APP_CHECKLISTS: 'Tasks',
  APP_KEYLESS_ACCESS: 'Keyless Access',
  APP_REWARDS: 'Rewards',
  APP_SMART_HOME: 'Smart Home',
  APP_AMENITY_PASS: 'Amenity Pass',
  APP_SCAN_PASS: 'Scan Pass',
  APP_PARKING: 'Parking',
} as const;

type Icon = typeof CarIcon;

const glyph = (Glyph: Icon) => <Glyph size={24} color={COLOR_BLACK_800} />;

/** The "Ostrevin" brand has pictures of its own. */
export const getSideMenuIcon = (name: ImageIconName, Glyph: Icon) =>
  isOstrevin() ? <ImageIcon name={name} size={24} /> : glyph(Glyph);

const entry = (
  title: string,
  icon: ReactElement,
  key: keyof typeof screenTable,
  ...needs: Needs
): SideMenuEntry => ({ title, icon, path: SCREEN_NAMES[key], needs });

export const homeEntry = (key: keyof typeof screenTable): SideMenuEntry => ({
  ...entry('Home', <HouseIcon size={24} color={COLOR_BASE_WHITE} />, key),
  isButton: true,
});

// One line for each entry: its title, its icon, the screen that it opens, what the building needs.
// prettier-ignore
export function getSideMenu({ isHoaEnabled }: { isHoaEnabled: boolean }): SideMenuEntry[] {
  const payments = isHoaEnabled ? FEED_TYPE.PAYMENTS_HOA : FEED_TYPE.PAYMENTS;
  const hasClubs = isHoaEnabled || config.APP_NAME === 'Palvessa Concierge';
  const feed = <FeedIcon>{getSideMenuIcon('ChatCircleText', ChatCircleTextIcon)}</FeedIcon>;
  const gift = isOstrevin() ? <ImageIcon name="Gift" /> : <GiftIcon size={24} weight="light" />;
  return [
    entry(FEED_TYPE.CALENDAR, getSideMenuIcon('CalendarBlank', CalendarBlankIcon), 'APP_CALENDAR', 'communityCalendar'),
    entry('Wellness', glyph(FlowerLotusIcon), 'APP_FITNESS_HOME', 'fitnessAvailable'),
    entry(payments, getSideMenuIcon('Wallet', WalletIcon), 'PAYMENTS', 'takesPayments'),
    entry(FEED_TYPE.SERVICES, getSideMenuIcon('SketchLogo', SketchLogoIcon), 'APP_SERVICES', 'servicesAvailable'),
    entry('Food/Grocery Delivery', getSideMenuIcon('BowlFood', BowlFoodIcon), 'APP_FOOD_DELIVERY', 'mealMeAvailable'),
    entry(BUILDING_PAGE, getSideMenuIcon('Buildings', BuildingsIcon), 'APP_BUILDING', 'buildingEssentialsAvailable'),
    entry(FEED_TYPE.APP_RESERVATIONS, getSideMenuIcon('Reservations', CalendarCheckIcon), 'APP_RESERVATIONS', 'amenityReservations'),
    entry(FEED_TYPE.GUEST_MANAGEMENT, getSideMenuIcon('AddressBook', AddressBookIcon), 'APP_GUESTS', 'guestsAccess'),
    entry(FEED_TYPE.APP_AMENITY_PASS, glyph(TicketIcon), 'APP_AMENITY_PASS', 'amenityPassesAvailable'),
    entry(FEED_TYPE.APP_KEYLESS_ACCESS, getSideMenuIcon('LockKeyOpen', LockKeyOpenIcon), 'APP_KEYLESS_ACCESS', 'keylessAccessAvailable'),
    entry(FEED_TYPE.APP_SMART_HOME, getSideMenuIcon('SmartBuilding', BuildingIcon), 'APP_SMART_HOME', 'coolAutomationAvailable'),
    entry(FEED_TYPE.MAINTENANCE, getSideMenuIcon('Wrench', WrenchIcon), 'APP_MAINTENANCE', 'maintenanceRequestAvailable'),
    entry(hasClubs ? FEED_TYPE.GROUPS_HOA : FEED_TYPE.GROUPS, getSideMenuIcon('UsersThree', UsersThreeIcon), 'APP_GROUPS', 'groupsAvailable'),
    entry(FEED_TYPE.SOCIAL, feed, 'APP_SOCIAL_FEED', 'socialFeed'),
    entry(FEED_TYPE.MARKETPLACE, feed, 'APP_MARKETPLACE_FEED', 'hasMarketplaceAlone'),
    entry(FEED_TYPE.APP_PERKS, getSideMenuIcon('Star', StarIcon), 'APP_PERKS', 'perksAvailable'),
    entry(FEED_TYPE.APP_REWARDS, gift, 'APP_LOYALTY_DASHBOARD', 'loyaltyAvailable'),
    entry('Packages', getSideMenuIcon('Package', PackageIcon), 'APP_PACKAGES_PENDING', 'packagesAvailable'),
    entry(FEED_TYPE.APP_PARKING, glyph(CarIcon), 'APP_PARKING', 'parkingAvailable'),
    entry(FEED_TYPE.APP_CHECKLISTS, getSideMenuIcon('CheckSquare', CheckSquareIcon), 'APP_CHECKLISTS', 'checklistsAvailable'),
    entry('Settings', getSideMenuIcon('Gear', GearIcon), 'APP_PROFILE'),
    entry('FAQ', getSideMenuIcon('Question', QuestionIcon), 'APP_FAQ', 'isNoHoa'),
    homeEntry('HOME_PAGE'),
  ];
}

const settings = entry('Settings', glyph(GearIcon), 'APP_PROFILE');
const keylessIcon = getSideMenuIcon('LockKeyOpen', LockKeyOpenIcon);

// prettier-ignore
export const sideMenuStaff: SideMenuEntry[] = [
  homeEntry('APP_STAFF_HOME_PAGE'),
  entry('Maintenance', glyph(WrenchIcon), 'APP_MAINTENANCE', 'twoWayMaintenanceRealPageAvailable'),
  entry(FEED_TYPE.APP_KEYLESS_ACCESS, keylessIcon, 'APP_KEYLESS_ACCESS', 'keylessAccessForStaffAvailable'),
  entry('Inspections', glyph(ListChecksIcon), 'APP_INTERNAL_INSPECTIONS', 'inspectionsAvailable'),
  entry('Conversations', glyph(ChatsCircleIcon), 'APP_CHAT_ROOMS'),
  entry('Recent Calls', glyph(PhoneCallIcon), 'APP_RECENT_CALLS', 'maintenanceCallAvailable', 'isMtPhoneAvailable'),
  settings,
];

// prettier-ignore
export const sideMenuPropertyManager: SideMenuEntry[] = [
  homeEntry('APP_PROPERTY_MANAGER_HOME_PAGE'),
  entry('Calendar', glyph(CalendarBlankIcon), 'APP_CALENDAR'),
  entry(FEED_TYPE.RESIDENT_LIST, glyph(UserListIcon), 'APP_RESIDENTS_LIST', 'packagesAvailable'),
  entry(FEED_TYPE.APP_KEYLESS_ACCESS, keylessIcon, 'APP_KEYLESS_ACCESS', 'keylessAccessForStaffAvailable', 'keylessAccessAvailable'),
  entry('Delivery Schedule', glyph(CalendarBlankIcon), 'APP_DELIVERY_SCHEDULE'),
  entry(FEED_TYPE.GROUPS, glyph(UsersThreeIcon), 'APP_COMMUNITY_FEED_LIST'),
  entry('Maintenance', glyph(WrenchIcon), 'APP_MAINTENANCE'),
  entry('Inspections', glyph(ListChecksIcon), 'APP_INTERNAL_INSPECTIONS'),
  entry(FEED_TYPE.APP_SCAN_PASS, glyph(TicketIcon), 'APP_SCAN_PASS', 'amenityPassesAvailable'),
  entry('Conversations', glyph(ChatsCircleIcon), 'APP_CHAT_ROOMS'),
  settings,
];

// prettier-ignore
export const sideMenuShiftManager: SideMenuEntry[] = [
  homeEntry('APP_SHIFT_MANAGER_HOME_PAGE'),
  entry('Calendar', glyph(CalendarBlankIcon), 'APP_CALENDAR'),
  entry(FEED_TYPE.RESIDENT_LIST, glyph(UserListIcon), 'APP_RESIDENTS_LIST', 'packagesAvailable'),
  entry(FEED_TYPE.APP_KEYLESS_ACCESS, keylessIcon, 'APP_KEYLESS_ACCESS', 'keylessAccessForStaffAvailable', 'keylessAccessAvailable'),
  entry('Delivery Schedule', glyph(CalendarBlankIcon), 'APP_DELIVERY_SCHEDULE'),
  entry(FEED_TYPE.APP_SCAN_PASS, glyph(TicketIcon), 'APP_SCAN_PASS'),
  entry('Conversations', glyph(ChatsCircleIcon), 'APP_CHAT_ROOMS'),
  settings,
];

export const valetServicesRole: SideMenuEntry[] = [
  entry('Check In / Out', glyph(IdentificationCardIcon), 'APP_VALET_VEHICLE_CHECK_IN'),
  entry('Requests', glyph(ChatCircleTextIcon), 'APP_VALET_REQUESTS'),
  entry('View Vehicles', glyph(CarIcon), 'APP_VALET_VEHICLES'),
  settings,
  homeEntry('APP_VALET_HOME_PAGE'),
];

export const sideMenuTrainer: SideMenuEntry[] = [
  entry(FEED_TYPE.CALENDAR, glyph(CalendarBlankIcon), 'APP_CALENDAR'),
  entry('App support', glyph(QuestionIcon), 'APP_FAQ'),
  settings,
];

/** Buildings for leisure, in editions with several sign-ins. */
export const sideMenuPlayBuilding: SideMenuEntry[] = [
  entry(FEED_TYPE.CALENDAR, glyph(CalendarBlankIcon), 'APP_CALENDAR'),
  entry(FEED_TYPE.APP_PERKS, glyph(StarIcon), 'APP_PERKS'),
  entry(BUILDING_PAGE, glyph(BuildingsIcon), 'APP_BUILDING'),
];

/** The menu of a role, before anything is left out. Visitors have none. */
export function getRoleMenu(role: UserRole | null, isHoaEnabled: boolean): SideMenuEntry[] {
  switch (role) {
    case 'Client':
      return getSideMenu({ isHoaEnabled });
    case 'Staff':
      return sideMenuStaff;
    case 'PropertyManager':
      return sideMenuPropertyManager;
    case 'ShiftManager':
      return sideMenuShiftManager;
    case 'Valet':
      return valetServicesRole;
    case 'Trainer':
      return sideMenuTrainer;
    default:
      return [];
  }
}
