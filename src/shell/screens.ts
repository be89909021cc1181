import type { ComponentType } from 'react';
import { lazyComponent } from '@/components/lazyComponent';

/** A page whose code loads on the first visit. */
const page = <Name extends string, Props extends object>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
) => lazyComponent(() => load().then((module) => module[name]));

/**
 * Every screen of the signed-in app under its name. A screen whose feature is still to come is
 * `null`; the app shows a placeholder in its place.
 */
export const screens = {
  // Authentication and account
  Profile: page(() => import('@/features/auth-account/account/Profile'), 'Profile'),
  ChangeName: page(() => import('@/features/auth-account/account/ChangeName'), 'ChangeName'),
  ChangeEmail: page(() => import('@/features/auth-account/account/ChangeEmail'), 'ChangeEmail'),
  ChangeAddress: page(
    () => import('@/features/auth-account/account/ChangeAddress'),
    'ChangeAddress',
  ),
  ChangePassword: page(
    () => import('@/features/auth-account/account/ChangePassword'),
    'ChangePassword',
  ),
  ChangePhone: page(() => import('@/features/auth-account/account/ChangePhone'), 'ChangePhone'),
  ResendLink: page(
    () => import('@/features/auth-account/recovery/account/ResendLink'),
    'ResendLink',
  ),
  ResetSuccess: page(() => import('@/features/auth-account/recovery/account/Success'), 'Success'),
  Feedback: page(() => import('@/features/auth-account/account/Feedback'), 'Feedback'),
  NotificationsSettings: page(
    () => import('@/features/auth-account/account/NotificationsSettings'),
    'NotificationsSettings',
  ),
  HouseholdMembers: page(
    () => import('@/features/auth-account/account/HouseholdMembers'),
    'HouseholdMembers',
  ),

  // Loyalty and rewards
  Loyalty: null,
  ClaimReward: null,
  MyReward: null,
  LoyaltyActivity: null,
  LoyaltyPointsActivities: null,
  ClaimRewards: null,
  MyRewards: null,
  LoyaltyLeaderboard: null,
  ActivityHistory: null,
  RewardsTabNavigator: null,

  // Home page and building information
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

  // Messaging and staff calls
  ChatStartView: null,
  ChatRooms: null,
  ChatRoom: null,
  ChatResidentProfile: null,
  AIWriter: null,
  IncomingCallScreen: null,
  CallScreen: null,
  StaffResidentsList: null,
  RecentCalls: null,
  OutgoingCallOptionsModal: null,
  NoInternetModal: null,
  VoicemailTranscriptionModal: null,
  DeescalationModal: page(
    () => import('@/features/messaging-calls/DeescalationModal'),
    'DeescalationModal',
  ),

  // Maintenance requests
  Maintenance: null,
  MaintenanceRequest: null,

  // Maintenance work orders
  MaintenanceFilter: null,
  MaintenanceClientFilter: null,
  MaintenanceAssigneeFilter: null,
  MaintenanceStatusFilter: null,
  MaintenanceBuildingFilter: null,
  MaintenancePriorityFilter: null,
  MaintenanceYardiFilter: null,
  MaintenanceDateFilter: null,
  MaintenanceRequestScheduleDateForm: null,
  MaintenanceRequestStatusForm: null,
  RequestMaintenanceNotes: null,
  RequestDetails: null,
  Activity: null,
  StaffMaintenanceRequestDetails: null,
  ThirdPartyMaintenance: null,
  MaintenanceTabNavigator: null,
  MaintenanceRequestTabNavigator: null,

  // Door access and smart home
  KeylessAccess: null,
  KeylessVisitorAccess: null,
  KeylessActivityHistory: null,
  KeylessAccessKeychainDetails: null,
  KeylessAccessHistoryDetails: null,
  KeylessAccessCreateKey: null,
  KeylessButterflyActiveKeys: null,
  KeylessButterflyExpiredKeys: null,
  Calls: null,
  Access: null,
  AirConditionerDetail: null,
  KeyLessLockStatus: null,
  SmartHome: null,

  // Packages
  ResidentsList: null,
  DeliverySchedule: null,
  AddPackage: null,
  PreviewPackage: null,
  ScanCode: null,
  ResidentInfo: null,
  PackagesSettings: null,
  SignOutPackages: null,
  PackagesPending: null,
  PackagesReceived: null,
  QuickScanPackage: null,
  RequestPackages: null,
  PackagesTabNavigator: null,

  // Services, shop and payments
  Booking: null,
  ServiceDetails: null,
  OrderDetails: null,
  BillingDetails: null,
  BookingPayment: null,
  PaymentContainer: null,
  BookingSuccess: null,
  Payments: null,
  PayNow: null,
  CheckPaymentMethods: null,
  PaymentSuccess: null,
  ManageAutopay: null,
  FoodDelivery: null,
  FoodDeliveryCheckout: null,
  AllServices: null,
  Appointments: null,
  Purchases: null,
  ServicesTabNavigator: null,

  // Reservations and events
  Calendar: null,
  Event: null,
  CheckIn: null,
  CheckInNew: null,
  ReserveScreen: null,
  ReservationCalendar: null,
  ReservationTimer: null,
  ReservationQuestions: null,
  ReservationSummary: null,
  ReservationDetailsScreen: null,
  Reservations: null,
  MyReservations: null,
  ReservationsTabNavigator: null,

  // Community and fitness
  Feed: null,
  PostForm: null,
  PostView: null,
  Groups: null,
  GroupPreview: null,
  GroupView: null,
  GroupPostView: null,
  GroupNewPost: null,
  GroupSettings: null,
  CommunityFeedList: null,
  FeedTabNavigator: null,
  FitnessHomePage: null,
  FitnessCategoryPage: null,
  FitnessWorkoutPage: null,

  // Guests and guest passes
  Guests: null,
  Guest: null,
  AmenityPass: null,
  ScanPass: null,
  Checkins: null,
  CheckinsFilter: null,
  GuestPassDetails: null,

  // Valet and parking
  ParkingMyVehicles: null,
  ParkingGuests: null,
  ParkingActivities: null,
  ValetHomePage: null,
  ValetRequests: null,
  ParkingTabNavigator: null,
  AddFunds: null,
  GuestParkingInfo: null,
  AddVehicle: null,
  ValetVehicles: null,
  ValetVehicleProfile: null,
  ValetSelectVehicle: null,
  ValetVehicleCheckIn: null,
  ValetVehicleCondition: null,
  ValetAddNewVehicle: null,
  ValetAddKeyTag: null,
  ValetEditVehicleProfile: null,

  // Inspections and checklists
  Checklists: null,
  ChecklistInspection: null,
  ChecklistInspectionInvestigate: null,
  ChecklistGuidedInspectionInvestigate: null,
  ChecklistSignatureAddition: null,
  ChecklistFinalView: null,
  InspectionsTabNavigator: null,
  SingleInternalInspection: null,
  CompleteInternalInspection: null,
  GuidedInspectionInvestigate: null,
  NotGuidedInspectionInvestigate: null,
  ScheduleInternalInspection: null,
  SelectTempInternalInspection: null,
  InspectionFinalView: null,
  CameraView: null,

  // Shared pages
  FileViewer: page(() => import('@/components/viewers/FileViewer'), 'FileViewer'),
  WebViewer: page(() => import('@/components/viewers/WebViewer'), 'WebViewer'),
  Success: page(() => import('@/components/viewers/Success'), 'Success'),
  FiltersPage: page(() => import('@/components/filters/FiltersPage'), 'FiltersPage'),
  SortPage: page(() => import('@/components/filters/SortPage'), 'SortPage'),
};

type Screens = typeof screens;

/** What is still to come. Hover over it, or ask `openScreens`, for the names. */
export type OpenScreen = {
  [Name in keyof Screens]: Screens[Name] extends null ? Name : never;
}[keyof Screens];

export const openScreens = (Object.keys(screens) as OpenScreen[]).filter(
  (name) => screens[name] === null,
);
