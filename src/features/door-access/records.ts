import type { DormakabaKeyFile } from '@/platform/doorModules/dormakaba';

/** A resource of the intercom vendor (ButterflyMX), kept as it comes. */
export type IntercomResource = {
  id: string;
  type: string;
  attributes: Record<string, unknown>;
  relationships?: Record<string, unknown>;
};
export type IntercomDoor = IntercomResource & { attributes: { name: string } };
/** A visitor key: some doors, for a while. Visitors are sent keys out of it. */
export type IntercomKeychain = {
  id: string;
  type?: string;
  attributes: {
    name: string;
    /** A preset of the vendor's. The app makes "custom", "recurring" and "one_time" ones. */
    kind: string;
    starts_at?: string | null;
    ends_at: string;
    weekdays?: string[] | null;
  };
  relationships?: { devices?: { data?: { id: string }[] | null } };
};
/** Somebody called from a door. */
export type IntercomCall = { doorName?: string; action?: string; date?: number | string };
/** Somebody opened a door. */
export type IntercomRelease = {
  id: string;
  attributes: {
    release_method?: string;
    door_release_type?: string;
    logged_at?: string;
    thumb_url?: string | null;
  };
  relationships?: { device?: { data?: { id: string } | null } };
};
export type IntercomUser = { data?: IntercomResource; included?: IntercomResource[] };

export type SaltoLock = { id: string; customer_reference: string };
/** Latch, Rently, Akuvox and 2N. */
export type NamedLock = { uuid: string; name: string };
type RemoteLock = { serialNumber: string; name: string };
/** Brivo and Openpath. */
export type AccessPoint = { id: string | number; name: string };
export type SwiftlaneAccessPoint = { short_name: string; id_str?: string; id?: string | number };

export type VisitorAddress = {
  street: string | null;
  zipCode: string | null;
  apartment: string | null;
};

type VendorLogin = {
  accessToken: string | null;
  isLoggedIn: boolean;
};

/** All that the app knows of the resident's door access, for one run of the app. */
export type KeylessAccessState = {
  butterflymx: {
    /** The one-time code of the vendor's sign-in page. */
    accessCode: string | null;
    accessToken: string | null;
    keychains: IntercomKeychain[];
    calls: IntercomCall[];
    accesses: IntercomRelease[];
  };
  salto: {
    publicKey: string | null;
    /** What opens the locks. */
    digitalKey: string | null;
    accessToken: string | null;
    showLogoutWebView: boolean;
  };
  latch: VendorLogin;
  rently: VendorLogin;
  dormakaba: { preAuthToken: string | null; isLoggedInDormakaba: boolean };
  remoteLock: { idToken: string | null; accessToken: string | null; isInitialized: boolean };
  dormakabaNeonFiles: DormakabaKeyFile[];
  akuvox: VendorLogin;
  brivo: {
    /** The vendor's mobile pass; whoever has one is signed in. */
    passId: Record<string, unknown> | null;
    /** The building has credentials of its own, so the sign-in is an invitation. */
    invitationAvailable: boolean;
  };
  openpathEntries: AccessPoint[];
  butterflymxDoors: IntercomDoor[];
  saltoLocks: SaltoLock[];
  latchLocks: NamedLock[];
  rentlyLocks: NamedLock[];
  remoteLocks: RemoteLock[];
  akuvoxLocks: NamedLock[];
  brivoLocks: AccessPoint[];
  butterflymxUser: IntercomUser | null;
  saltoSpace: { accessToken: string | null; addressData: VisitorAddress };
  swiftlane: { isLoggedIn: boolean; accessPoints: SwiftlaneAccessPoint[] };
  /** The dialog that was asked for. */
  selectedMethod: 'login' | 'logout' | null;
  twoNLocks: NamedLock[];
  twoN: { isLoggedIn: boolean };
};

export type CoolAutomationUnit = {
  name: string;
  id: string;
  status?: boolean;
  /** The set point in whole degrees Fahrenheit, if there is one. */
  temperature?: number;
  mode?: 'Cool' | 'Heat' | 'Fan';
  airFlow?: 'vertical' | '45' | 'horizontal' | 'auto' | 'off';
  fanSpeed?: 'Low' | 'Medium' | 'High';
};

declare module '@/core/requests/records' {
  interface Records {
    'guest-keys': true;
    keychains: true;
    intercomCalls: true;
    doorReleases: true;
    thermostats: true;
  }
}
