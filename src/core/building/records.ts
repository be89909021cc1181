/** Every feature that a building can switch on, under the server's own names. */
export const BUILDING_SWITCHES = [
  'homepageAvailable',
  'communityCalendar',
  'servicesAvailable',
  'buildingEssentialsAvailable',
  'notificationsAvailable',
  'perksAvailable',
  'amenityReservations',
  'guestAccess',
  'amenityPassesAvailable',
  'maintenanceRequestAvailable',
  'maintenanceTimeframeAvailable',
  'twoWayMaintenanceRealPageAvailable',
  'maintenanceCallAvailable',
  'chatAvailable',
  'chatFD',
  'chatPM',
  'chatMT',
  'chatCustom',
  'marketplaceAvailable',
  'socialFeed',
  'socialFeedApprove',
  'groupsAvailable',
  'groupsPostReview',
  'fitnessAvailable',
  'keylessAccessAvailable',
  'keylessAccessForStaffAvailable',
  'coolAutomationAvailable',
  'butterflyAvailable',
  'bmxVirtualKeysAvailable',
  'latchAvailable',
  'brivoAvailable',
  'dormakabaAvailable',
  'remoteLockAvailable',
  'openpathAvailable',
  'saltoKSAvailable',
  'saltoSpaceAvailable',
  'rentlyAvailable',
  'akuvoxAvailable',
  'swiftlaneAvailable',
  'twoNAvailable',
  'packagesAvailable',
  'packagesD2DAvailable',
  'packageRoomAvailable',
  'checklistsAvailable',
  'inspectionsAvailable',
  'loyaltyAvailable',
  'mealMeAvailable',
  'parkingManagementAvailable',
  'aiWriterAvailable',
] as const;

export type BuildingSwitch = (typeof BUILDING_SWITCHES)[number];

export type BuildingRecord = { id: number; name: string } & Partial<{
  address: string;
  image: string;
  link: string;
  logo: string;
  timezone: string;
  city: string;
  state: string;
  postalCode: string;
  /** Opens the calendar of a leisure building to everybody. */
  code: string | number;
  /** Each a web address, a telephone number of digits only, or an e-mail address. */
  emergencyPhone: string;
  textConcierge: string;
  isHoa: boolean;
  verifyPhoneNumber: boolean;
  phone: string | number;
  email: string;
  payRentLink: string;
  maintenanceRequestLink: string;
  rentAvailable: boolean;
  iosAppStoreLink: string;
  avatarChangeRestricted: boolean;
  nameChangeRestricted: boolean;
  salesforcePropertyId: string;
  realPagePropertyId: string;
  entrataPropertyId: string;
  yardiPropertyId: string;
  yardiManagementId: string;
  resmanPropertyId: string;
  resmanAccountId: string;
  resmanManagementId: string;
}> &
  Partial<Record<BuildingSwitch, boolean>>;
