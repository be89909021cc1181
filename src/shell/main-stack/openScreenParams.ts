import type { GroupPost, GroupRecord, FeedPost } from '@/features/community-fitness/records';
import type { GuestPassVisit, GuestRecord } from '@/features/guest-access/records';
import type { PerkRecord } from '@/features/home-building/records';
import type { RewardActivity } from '@/features/loyalty-rewards/records';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import type { PackagesSettings } from '@/features/packages/records';
import type {
  AmenityRecord,
  EventRecord,
  ReservationRecord,
} from '@/features/reservations-events/records';
import type { BookingTypeRecord, ShopItem, ShopSku } from '@/features/services-payments/records';
import type { VoiceCall, VoiceCallInvite } from '@/platform/voice';

/**
 * What the screens that are still to come are given when they open. A feature takes its lines along
 * into its own screens' files and makes them exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    // Loyalty and rewards
    APP_LOYALTY_CLAIM_REWARD: { reward: unknown };
    APP_LOYALTY_MY_REWARD: { reward: unknown };
    APP_LOYALTY_ACTIVITY: { activity: RewardActivity };

    // Home page and building information
    PerksDetails: { data: PerkRecord };
    Announcement: { id: number | string };

    // Messaging and staff calls
    ChatRoom: { conversationUniqueName: string };
    APP_CHAT_RESIDENT_PROFILE: { chatId: string };
    ChatAIWriter: { currentText: string; lastMessage: string; onGoBack: (text: string) => void };
    APP_INCOMING_CALL_SCREEN: { callInvite: VoiceCallInvite; clientPhone: string };
    APP_CALL_SCREEN: {
      /** Without a call the screen places one. */
      call?: VoiceCall;
      clientId?: number;
      clientName?: string;
      clientAvatar?: string;
      clientPhone?: string;
      buildingName?: string;
    };
    APP_VOICEMAIL_TRANSCRIPTION_MODAL: { url: string };

    // Maintenance requests and work orders
    RequestMaintenance: {
      /** The step of the form; "default" is the form itself. */
      viewMode: string;
      onGoBack?: () => void;
      maintenanceRequest?: MaintenanceRequestRecord;
      requiredParam?: unknown;
      maintenanceId?: number | string;
    };
    StaffRequestMaintenance: {
      maintenanceId?: number | string;
      maintenanceRequest?: MaintenanceRequestRecord;
      onCreateOrJoinChat?: (request: MaintenanceRequestRecord) => void;
      updatedFormData?: unknown;
    };
    APP_MAINTENANCE_FILTER: { buildings: unknown[]; yardiPropertyIds: unknown[] };
    APP_MAINTENANCE_BUILDING_FILTER: { buildings: unknown[] };
    APP_MAINTENANCE_YARDI_FILTER: { yardiPropertyIds: unknown[] };
    APP_SCHEDULE_DATE_TIME_FORM: WorkOrderForm;
    APP_RESERVATION_STATUS_FORM: WorkOrderForm;
    MAINTENANCE_REQUEST_NOTES: { maintenanceId: number };
    ACTIVITY: { maintenanceRequest: MaintenanceRequestRecord };
    REQUEST_DETAILS: { maintenanceRequest: MaintenanceRequestRecord };

    // Door access and smart home
    AirConditioner: { index: number; title: string };
    KeylessAccessStatus: { variant: string; lockName: string; item?: unknown };
    KeylessAccessKeychainDetails: { keychain: unknown };
    KeylessAccessHistoryDetails: { historyItem: unknown };

    // Packages
    ResidentInfo: {
      id: number;
      buildingId: number;
      avatar?: string;
      clientName: string;
      apartment: string;
      phone?: string;
      email?: string;
      inHouse?: boolean;
      settings: PackagesSettings;
    };
    AddPackage: {
      id: number;
      buildingId: number;
      apartment: string;
      clientName: string;
      /** The package to edit. */
      packageData?: unknown;
      avatar?: string;
      settings: PackagesSettings;
      onGoBack?: () => void;
    };
    PreviewPackage: {
      clientId?: number;
      packageData?: unknown;
      packageId?: number | string;
      settings?: PackagesSettings;
      onGoBack?: () => void;
    };
    ScanCode: { onGoBack: (code: string) => void };
    APP_SIGN_OUT_PACKAGES: { packages: unknown[]; onGoBack: () => void; mode?: string };
    APP_QUICK_SCAN_PACKAGE: { settings: PackagesSettings; goBack?: () => void };
    APP_REQUEST_PACKAGES: { packages: unknown[]; settings: PackagesSettings; onGoBack: () => void };
    PackageSettings: { settings: PackagesSettings };

    // Services, shop and payments
    Booking: { service: BookingTypeRecord };
    ServiceDetails: { data: ShopItem; service: BookingTypeRecord };
    OrderDetails: { sku: ShopSku; service: BookingTypeRecord };
    CardPayment: { sku: ShopSku; promoCode?: string };
    BookingSuccess: { bookingRequest: unknown };
    PAY_NOW: { paymentSettings: unknown; yardiTransactions: unknown };
    CHECK_PAYMENT_METHODS: { company: unknown; billings: unknown; isYardi: boolean };

    // Reservations and events
    Event: { id: number | string; eventType?: string };
    CheckIn: { event: EventRecord };
    CheckInNew: { event: EventRecord };
    /** The tab to open, if not the first. */
    Reservations: { screen?: 'Amenities' | 'MyBookings' } | undefined;
    Reserve: { amenity: AmenityRecord };
    ReservationCalendar: { amenity: AmenityRecord };
    ReservationTimer: { amenity: AmenityRecord; date: unknown };
    ReservationQuestions: { reservationData: unknown };
    ReservationSummary: { reservationData: unknown };
    ReservationDetails: { booking: ReservationRecord };

    // Community and fitness
    PostForm: { post?: FeedPost; isMarketing: boolean; profile?: unknown; headerText?: string };
    PostView: { postId: number | string; headerText?: string };
    GroupPreview: { group: GroupRecord };
    GroupView: { groupId: number | string };
    GroupPostView: {
      post: Pick<GroupPost, 'id'> & { groupId: number };
      notificationId?: number | string;
    };
    GroupNewPost: { post?: GroupPost; groupId: number; role?: string; headerText?: string };
    GroupSettings: { group: GroupRecord };
    APP_FITNESS_CATEGORY: { categoryId: number; categoryName: string };
    APP_FITNESS_WORKOUT: { id: number | string };

    // Guests and guest passes
    AddGuest: { viewMode: string; guest?: GuestRecord };
    CheckinFilters: { filters: unknown; onGoBack: (filters: never) => void };
    PassDetails: { detailsData: unknown; visit?: GuestPassVisit };

    // Valet and parking
    APP_PARKING_GUEST_INFO: { guestData: GuestRecord } & OwnWayBack;
    APP_PARKING_ADD_VEHICLE: { guestId: number };
    APP_VALET_VEHICLE_PROFILE: {
      vehicleLicensePlate: string;
      isParkingMode?: boolean;
    } & OwnWayBack;
    APP_VALET_SELECT_VEHICLE: { phone: string; vehicles: unknown[] };
    APP_VALET_VEHICLE_CONDITION: {
      vehicle: unknown;
      timezone?: string;
      freeForResidents?: boolean;
    };
    APP_VALET_ADD_NEW_VEHICLE: { phone: string };
    APP_VALET_ADD_KEY_TAG: { vehicleData: unknown } & OwnWayBack;
    APP_VALET_EDIT_VEHICLE_PROFILE: {
      mode: 'Edit' | 'Create';
      vehicle: unknown;
      setUpdatedVehicle?: (vehicle: never) => void;
    } & OwnWayBack;

    // Inspections and checklists
    Tasks: { congratulationTextInitialValue?: string } | undefined;
    ChecklistInspection: { revisionMode?: boolean } | undefined;
    ChecklistInspectionInvestigate: { selectedRoomId: number; revisionMode?: boolean };
    ChecklistGuidedInspectionInvestigate: {
      selectedRoomId: number;
      revisionMode?: boolean;
      showSpecificRoomItemId?: number;
    };
    ChecklistSignatureAddition: { revisionMode?: boolean; name: string };
    ChecklistFinalView: { name: string; description: string };
    GuidedInternalInspectionInvestigate: {
      selectedRoomId: number;
      showSpecificRoomItemId?: number;
    };
    NotGuidedInternalInspectionInvestigate: { selectedRoomId: number };
    ScheduleInternalInspection: { option: unknown; template: unknown };
    SelectTempInternalInspection: { option: unknown };
    APP_INSPECTION_FINAL_VIEW: { name: string };
    APP_CAMERA_VIEW: {
      inspectionId: number;
      roomId: number;
      roomItem: unknown;
      destination?: 'Checklist';
    };
  }
}

/** What the header's arrow does, if not one step back. */
type OwnWayBack = { onReturn?: () => void };

type WorkOrderForm = {
  maintenanceRequest: MaintenanceRequestRecord;
  formData: unknown;
  onCreateOrJoinChat?: (request: MaintenanceRequestRecord) => void;
};
