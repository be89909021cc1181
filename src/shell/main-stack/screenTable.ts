import { SCREEN_NAMES } from '@/core/navigation';
import { AuthenticationNavigator } from '@/features/auth-account/sign-in/AuthenticationNavigator';
import { screens } from '../screens';
import { KeylessHeader, SmartHomeHeader } from './headers/featureParts';
import type { ScreenTable } from './screenLine';
import * as is from './specials';

/**
 * Every screen of the signed-in app: its component, its title, the icon beside the title, and what
 * is special about it. The icon opens the menu or leads one step back, unless that says otherwise.
 * Each screen has one line, however long.
 */
// prettier-ignore
export const screenTable = {
  // Calendar, building, checklists
  APP_CALENDAR: [screens.Calendar, '', 'menu', is.calendar],
  APP_EVENT: [screens.Event, is.eventTitle, 'close'],
  APP_CHECK_IN: [screens.CheckIn, 'Event Check in', 'close'],
  APP_CHECK_IN_NEW: [screens.CheckInNew, 'Event Check in', 'back'],
  APP_BUILDING: [screens.Building, 'Rodazeziz Ozavodorev', 'menu'],
  APP_CHECKLISTS: [screens.Checklists, 'Tasks', 'menu'],
  APP_CHECKLIST_INSPECTION: [screens.ChecklistInspection, '', 'back', is.checklistRooms],
  APP_CHECKLIST_INSPECTION_INVESTIGATE: [screens.ChecklistInspectionInvestigate, '', 'back', is.checklist],
  APP_CHECKLIST_GUIDED_INSPECTION_INVESTIGATE: [screens.ChecklistGuidedInspectionInvestigate, '', null, is.bareLightPage],
  APP_AIR_CONDITIONER: [screens.AirConditionerDetail, ({ title }) => title, null, is.kitHeader],
  APP_CHECKLIST_SIGNATURE_ADDITION: [screens.ChecklistSignatureAddition, '', 'back', is.checklistSignature],
  APP_CHECKLIST_FINAL_VIEW: [screens.ChecklistFinalView, '', 'close', is.checklistEnd],
  APP_FAQ: [screens.FAQ, 'App support', 'menu'],
  APP_PERKS: [screens.Perks, 'Neighborhood Perks', 'menu'],
  APP_FOOD_DELIVERY: [screens.FoodDelivery, 'Food/Grocery Delivery', 'menu', is.nothingRight],
  APP_FOOD_DELIVERY_CHECKOUT: [screens.FoodDeliveryCheckout, 'Checkout', 'back', is.nothingRight],
  APP_PERKS_DETAILS: [screens.PerksDetails, ({ data }) => data?.name, 'back'],
  APP_PORTAL: [screens.Portal, 'Notifications', 'menu'],

  // Payments
  PAYMENTS: [screens.Payments, (_, { isHoa }) => (isHoa ? 'Pay HOA Dues' : 'Payments'), 'menu'],
  PAY_NOW: [screens.PayNow, 'Pay Now', 'back'],
  CHECK_PAYMENT_METHODS: [screens.CheckPaymentMethods, 'Pay Now', 'back'],
  PAYMENTS_SUCCESS_PAYMENT: [screens.PaymentSuccess, 'Pay Now', 'back'],
  MANAGE_AUTOPAY: [screens.ManageAutopay, 'Autopay', 'back'],

  // Chat
  APP_CHAT_START_VIEW: [screens.ChatStartView, 'Chat', 'close', is.nothingRight],
  APP_CHAT_ROOMS: [screens.ChatRooms, 'Conversations', is.menuForStaff, is.nothingRight],
  APP_CHAT_ROOM: [screens.ChatRoom, '', 'back', is.chatRoom],
  APP_CHAT_AI_WRITER: [screens.AIWriter, '', null, is.whiteKitHeader],

  // Home page and account
  APP_FEEDBACK: [screens.Feedback, 'Leave Feedback', 'menu'],
  HOME_PAGE: [screens.HomePage, '', 'menu', is.homePage],
  APP_PROFILE: [screens.Profile, 'Profile', 'menu'],
  APP_CHANGE_NAME: [screens.ChangeName, 'Profile', 'back'],
  APP_CHANGE_EMAIL: [screens.ChangeEmail, 'Profile', 'back'],
  APP_CHANGE_ADDRESS: [screens.ChangeAddress, 'Profile', 'back'],
  APP_CHANGE_PASSWORD: [screens.ChangePassword, 'Profile', 'back'],
  APP_CHANGE_PHONE: [screens.ChangePhone, 'Profile', 'back'],
  APP_RESEND: [screens.ResendLink, 'Resend link', 'back'],
  APP_SUCCESS: [screens.ResetSuccess, 'Reset Success', 'back', is.leadsTo(SCREEN_NAMES.APP_PROFILE)],

  // Notices and shared pages
  APP_ANNOUNCEMENT: [screens.Announcement, 'Announcement', 'back'],
  APP_FILE_VIEWER: [screens.FileViewer, 'File Preview', 'back'],
  APP_WEB_VIEWER: [screens.WebViewer, ({ name }) => name || 'Rodazeziz Ozavodorev', 'back'],

  // Services and shop
  APP_BOOKING: [screens.Booking, ({ service }) => is.truncateTitle(service?.name, 28), 'back'],
  APP_SERVICE_DETAILS: [screens.ServiceDetails, 'Details', 'back'],
  APP_ORDER_DETAILS: [screens.OrderDetails, 'Order Details', 'back'],
  APP_BILLING_DETAILS: [screens.BillingDetails, 'Billing details', 'back', is.noSwipeBack],
  APP_BOOKING_PAYMENT: [screens.BookingPayment, 'Add credit card', 'close', is.backToServices],
  APP_CARD_PAYMENT: [screens.PaymentContainer, 'Payment', 'back', is.noSwipeBack],
  APP_BOOKING_SUCCESS: [screens.BookingSuccess, 'Success', 'close', is.backToServices],
  APP_SERVICES: [screens.ServicesTabNavigator, 'Browse Services', 'menu'],

  // Reservations
  APP_RESERVE: [screens.ReserveScreen, 'Amenities', 'back'],
  APP_RESERVATION_CALENDAR: [screens.ReservationCalendar, 'Reservation Calendar', 'back'],
  APP_RESERVATION_TIMER: [screens.ReservationTimer, 'Select time slots', 'back'],
  APP_RESERVATION_QUESTIONS: [screens.ReservationQuestions, 'Additional Information', 'back'],
  APP_RESERVATION_SUMMARY: [screens.ReservationSummary, 'Summary', 'back'],
  APP_RESERVATIONS: [screens.ReservationsTabNavigator, 'Reservations', 'menu'],
  APP_CONFIRM_SUCCESS: [screens.Success, ({ headerText }) => headerText || 'Success', 'close', is.leadsWhereAsked],
  APP_RESERVATION_DETAILS: [screens.ReservationDetailsScreen, 'My Reservations', 'back'],

  // Groups and feed
  APP_GROUPS: [screens.Groups, is.groupsTitle, 'menu'],
  APP_COMMUNITY_FEED_LIST: [screens.CommunityFeedList, 'Community Feed', 'menu'],
  APP_GROUP_PREVIEW: [screens.GroupPreview, is.groupsTitle, 'back'],
  APP_GROUP_VIEW: [screens.GroupView, is.groupsTitle, 'back', is.leadsTo(SCREEN_NAMES.APP_GROUPS)],
  APP_GROUP_POST_VIEW: [screens.GroupPostView, 'Post', 'back'],
  APP_GROUP_NEW_POST: [screens.GroupNewPost, ({ headerText }) => headerText || 'New Post', 'back'],
  APP_GROUP_SETTINGS: [screens.GroupSettings, 'Settings', 'back'],
  APP_SOCIAL_FEED: [screens.Feed, 'Feed', 'menu', is.socialFeed],
  APP_MARKETPLACE_FEED: [screens.Feed, 'Feed', 'menu', is.marketplaceFeed],
  APP_POST_FORM: [screens.PostForm, ({ headerText }) => headerText || 'Add Post', 'back'],
  APP_POST_VIEW: [screens.PostView, ({ headerText }) => headerText || 'Post view', 'back'],

  // Guests and their passes
  APP_AMENITY_PASS: [screens.AmenityPass, 'Amenity Pass', 'menu'],
  APP_SCAN_PASS: [screens.ScanPass, 'Scan Pass', 'menu'],
  APP_CHECKINS: [screens.Checkins, 'Check-ins', 'back'],
  APP_CHECKIN_FILTERS: [screens.CheckinsFilter, '', null, is.whiteKitHeader],
  APP_PASS_DETAILS: [screens.GuestPassDetails, 'Pass Details', 'back'],
  APP_GUESTS: [screens.Guests, 'Guest list', 'menu'],
  APP_ADD_GUEST: [screens.Guest, 'Guest', 'back'],

  // Inspections
  APP_INSPECTION_FINAL_VIEW: [screens.InspectionFinalView, '', 'close', is.inspectionEnd],
  APP_INTERNAL_INSPECTIONS: [screens.InspectionsTabNavigator, 'Inspections', 'menu', is.whiteScreen],
  APP_SINGLE_INTERNAL_INSPECTION: [screens.SingleInternalInspection, 'Inspection Details', 'back', is.whiteScreen],
  APP_COMPLETE_INTERNAL_INSPECTION: [screens.CompleteInternalInspection, 'Complete Inspection', 'back'],
  APP_GUIDED_INSPECTION_INVESTIGATE: [screens.GuidedInspectionInvestigate, '', null, is.bareLightPage],
  APP_NOT_GUIDED_INSPECTION_INVESTIGATE: [screens.NotGuidedInspectionInvestigate, 'Complete Inspection', 'back'],
  APP_SCHEDULE_INTERNAL_INSPECTION: [screens.ScheduleInternalInspection, 'Schedule Inspection', 'back', is.whiteScreen],
  APP_SELECT_TEMP_INTERNAL_INSPECTION: [screens.SelectTempInternalInspection, 'Select Template', 'back', is.whiteScreen],

  // Maintenance requests and work orders
  APP_MY_SCHEDULE: [screens.MySchedule, 'My Schedule', 'menu'],
  APP_MAINTENANCE: [screens.Maintenance, 'Service Request', 'menu', is.maintenance],
  APP_REQUEST_MAINTENANCE: [screens.MaintenanceRequest, 'New Request', 'back'],
  APP_CHAT_RESIDENT_PROFILE: [screens.ChatResidentProfile, 'Profile', 'back'],
  APP_STAFF_REQUEST_MAINTENANCE: [screens.MaintenanceRequestTabNavigator, 'Maintenance Request', 'back'],
  APP_MAINTENANCE_FILTER: [screens.MaintenanceFilter, 'Back', 'back', is.blackOnWhite],
  APP_MAINTENANCE_ASSIGNEE_FILTER: [screens.MaintenanceAssigneeFilter, 'Back', 'back', is.blackOnWhite],
  APP_MAINTENANCE_DATE_FILTER: [screens.MaintenanceDateFilter, 'Back', 'back', is.blackOnWhite],
  APP_MAINTENANCE_STATUS_FILTER: [screens.MaintenanceStatusFilter, 'Back', 'back', is.blackOnWhite],
  APP_MAINTENANCE_BUILDING_FILTER: [screens.MaintenanceBuildingFilter, 'Back', 'back', is.blackOnWhite],
  APP_MAINTENANCE_PRIORITY_FILTER: [screens.MaintenancePriorityFilter, 'Back', 'back', is.blackOnWhite],
  APP_MAINTENANCE_YARDI_FILTER: [screens.MaintenanceYardiFilter, 'Back', 'back', is.blackOnWhite],
  APP_MAINTENANCE_CLIENT_FILTER: [screens.MaintenanceClientFilter, 'Back', 'back', is.blackOnWhite],
  APP_SCHEDULE_DATE_TIME_FORM: [screens.MaintenanceRequestScheduleDateForm, 'Select date & time', 'back'],
  MAINTENANCE_REQUEST_NOTES: [screens.RequestMaintenanceNotes, 'Notes', 'back'],
  ACTIVITY: [screens.Activity, 'Activity', 'back'],
  REQUEST_DETAILS: [screens.RequestDetails, 'Request Details', 'back'],
  APP_RESERVATION_STATUS_FORM: [screens.MaintenanceRequestStatusForm, 'Select status', 'back'],

  // Packages
  APP_RESIDENTS_LIST: [screens.ResidentsList, 'Search Resident', 'menu'],
  APP_DELIVERY_SCHEDULE: [screens.DeliverySchedule, 'Delivery Schedule', 'menu'],
  APP_CAMERA_VIEW: [screens.CameraView, '', null, is.noHeader],
  APP_QUICK_SCAN_PACKAGE: [screens.QuickScanPackage, 'Add package', 'back'],
  APP_ADD_PACKAGE: [screens.AddPackage, 'Package details', 'back'],
  APP_PREVIEW_PACKAGE: [screens.PreviewPackage, 'Package information', 'back'],
  APP_REQUEST_PACKAGES: [screens.RequestPackages, 'Request Packages', 'back'],
  APP_SCAN_CODE: [screens.ScanCode, 'Scan Barcode/QR', 'back'],
  APP_RESIDENT_INFO: [screens.ResidentInfo, 'Resident Info', 'back'],
  NOTIFICATIONS_SETTINGS: [screens.NotificationsSettings, 'Notifications', 'back'],
  APP_PACKAGES_SETTINGS: [screens.PackagesSettings, 'Packages settings', 'back'],

  // Fitness, the resident's packages, sign-in
  APP_FITNESS_HOME: [screens.FitnessHomePage, 'Wellness', 'menu'],
  APP_FITNESS_CATEGORY: [screens.FitnessCategoryPage, ({ categoryName }) => categoryName || 'Category', 'back'],
  APP_FITNESS_WORKOUT: [screens.FitnessWorkoutPage, 'Class', 'close'],
  APP_PACKAGES_PENDING: [screens.PackagesTabNavigator, 'Packages', 'menu'],
  AUTH_STACK: [AuthenticationNavigator, '', null, is.multiLogin],

  // Valet and parking
  APP_VALET_HOME_PAGE: [screens.ValetHomePage, '', 'menu', is.transparentHeader],
  APP_VALET_REQUESTS: [screens.ValetRequests, 'Requests', 'menu'],
  APP_PARKING: [screens.ParkingTabNavigator, 'Parking', 'menu', is.whiteScreen],
  APP_PARKING_ADD_FUNDS: [screens.AddFunds, 'Add Funds', 'back', is.whiteScreen],
  APP_PARKING_GUEST_INFO: [screens.GuestParkingInfo, 'Guest Parking Info', 'back', is.returnsAsAsked],
  APP_PARKING_ADD_VEHICLE: [screens.AddVehicle, 'Add New Vehicle', 'back', is.whiteScreen],
  APP_VALET_VEHICLES: [screens.ValetVehicles, 'View Vehicles', 'menu', is.whiteScreen],
  APP_VALET_VEHICLE_PROFILE: [screens.ValetVehicleProfile, 'Vehicle Profile', 'back', is.returnsAsAsked],
  APP_VALET_SELECT_VEHICLE: [screens.ValetSelectVehicle, 'Select Vehicle', 'back', is.whiteScreen],
  APP_VALET_VEHICLE_CHECK_IN: [screens.ValetVehicleCheckIn, 'Check In / Out', 'menu', is.whiteScreen],
  APP_VALET_VEHICLE_CONDITION: [screens.ValetVehicleCondition, 'Vehicle Condition', 'back', is.whiteScreen],
  APP_VALET_ADD_NEW_VEHICLE: [screens.ValetAddNewVehicle, 'Add New Vehicle', 'back', is.whiteScreen],
  APP_VALET_ADD_KEY_TAG: [screens.ValetAddKeyTag, 'Add Key Tag', 'back', is.returnsAsAsked],
  APP_VALET_EDIT_VEHICLE_PROFILE: [screens.ValetEditVehicleProfile, is.vehicleProfileTitle, 'back', is.returnsAsAsked],

  // Package sign-out, filters and sorting of lists
  APP_SIGN_OUT_PACKAGES: [screens.SignOutPackages, 'Sign Out Packages', 'back', is.whiteScreen],
  APP_FILTERS: [screens.FiltersPage, 'Back', 'back', is.blackOnWhite],
  APP_SORT: [screens.SortPage, 'Back', 'back', is.blackOnWhite],

  // Door access and smart home
  APP_KEYLESS_ACCESS: [screens.KeylessAccess, 'Keyless Access', is.keylessIcon, { right: KeylessHeader }],
  APP_KEYLESS_STATUS: [screens.KeyLessLockStatus, 'Keyless Access', is.keylessIcon],
  APP_SMART_HOME: [screens.SmartHome, 'Smart Home', 'menu', { right: SmartHomeHeader }],
  APP_KEYLESS_VISITOR_ACCESS: [screens.KeylessVisitorAccess, 'Visitor Access', 'back'],
  APP_KEYLESS_ACTIVITY_HISTORY: [screens.KeylessActivityHistory, 'Activity History', 'back'],
  APP_KEYLESS_ACCESS_KEYCHAIN_DETAILS: [screens.KeylessAccessKeychainDetails, 'Key Details', 'back'],
  APP_KEYLESS_ACCESS_HISTORY_DETAILS: [screens.KeylessAccessHistoryDetails, 'History Details', 'back'],
  APP_KEYLESS_ACCESS_CREATE_KEY: [screens.KeylessAccessCreateKey, 'Create New Key', 'back'],

  // Rewards
  APP_LOYALTY_DASHBOARD: [screens.Loyalty, 'Rewards', 'menu'],
  APP_LOYALTY_LEADERBOARD: [screens.LoyaltyLeaderboard, 'Leaderboard', 'back'],
  APP_ACTIVITY_HISTORY: [screens.ActivityHistory, 'Recent Activities', 'back'],
  APP_REWARDS: [screens.RewardsTabNavigator, 'Rewards', 'back'],
  APP_LOYALTY_CLAIM_REWARD: [screens.ClaimReward, 'Cards details', 'back'],
  APP_LOYALTY_MY_REWARD: [screens.MyReward, 'Cards details', 'back'],
  APP_LOYALTY_ACTIVITY: [screens.LoyaltyActivity, 'Activity details', 'back'],
  APP_LOYALTY_POINTS_ACTIVITIES: [screens.LoyaltyPointsActivities, 'Earn Points Activities', 'back'],

  // Staff calls, staff home pages, household
  APP_INCOMING_CALL_SCREEN: [screens.IncomingCallScreen, 'Calling...', null, is.callingHeader],
  APP_CALL_SCREEN: [screens.CallScreen, 'Calling...', 'back'],
  APP_STAFF_RESIDENTS_LIST: [screens.StaffResidentsList, 'Select contact', 'back'],
  APP_RECENT_CALLS: [screens.RecentCalls, 'Calls', 'menu'],
  APP_OUTGOING_CALL_OPTIONS_MODAL: [screens.OutgoingCallOptionsModal, '', null, is.swipedDialog],
  APP_NO_INTERNET_MODAL: [screens.NoInternetModal, '', null, is.dialog],
  APP_VOICEMAIL_TRANSCRIPTION_MODAL: [screens.VoicemailTranscriptionModal, '', null, is.bareDialog],
  APP_STAFF_HOME_PAGE: [screens.StaffHomePage, '', 'menu', is.transparentHeader],
  APP_PROPERTY_MANAGER_HOME_PAGE: [screens.PropertyManagerHomePage, '', 'menu', is.transparentHeader],
  APP_SHIFT_MANAGER_HOME_PAGE: [screens.ShiftManagerHomePage, '', 'menu', is.transparentHeader],
  APP_DEESCALATION_MODAL: [screens.DeescalationModal, '', null, is.bareDialog],
  APP_HOUSEHOLD_MEMBERS: [screens.HouseholdMembers, 'Household Members', 'back'],
} satisfies ScreenTable;
