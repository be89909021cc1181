import type { BuildingRecord } from '@/core/building/records';

export const UserRole = {
  Client: 'Client',
  Staff: 'Staff',
  PropertyManager: 'PropertyManager',
  ShiftManager: 'ShiftManager',
  Valet: 'Valet',
  Trainer: 'Trainer',
  /** A visitor's session; it has no user record. */
  Guest: 'Guest',
} as const;
export type UserRole = (typeof UserRole)[keyof typeof UserRole];

type Account = {
  id: number;
  role: UserRole;
  firstName: string;
  lastName: string;
  email: string;
  avatar?: string | null;
};

export type HouseholdMember = { id: number; user: Omit<Account, 'role' | 'email'> };

/** The record of the signed-in person's role, as the server keeps it for that role. */
export type UserRecord = {
  id: number;
  user: Account;
  phone?: number | null;
  phoneVerified?: boolean;
  zipCode?: string;
  apartment?: string;
  street?: string;
  /** The building's id, or the building itself when the server sends it along. */
  buildingId?: number | BuildingRecord | null;
  /** The buildings that staff and managers work for. */
  buildingIds?: BuildingRecord[];
  householdMembers?: HouseholdMember[];
  openpathId?: string | number | null;
  customerId?: string | number | null;
  dormakabaCustomerId?: string | number | null;
  remoteLockId?: string | number | null;
  salesforceId?: string | null;
  realPageId?: string | null;
  entrataId?: string | null;
  entrataPropertyId?: string | null;
  yardiId?: string | null;
  resmanId?: string | null;
};

/** The one saved payment card. */
export type CardSummary = {
  id: string;
  brand: string;
  last4: string;
  exp_month: number;
  exp_year: number;
  cvc_check?: string | null;
};

export type NotificationSettings = {
  disable_chat_notifications: boolean;
  disable_check_ins: boolean;
  disable_packages: boolean;
  disable_chat_sms: boolean;
  disable_mass_sms: boolean;
  disable_email_reservations: boolean;
};

export type PaymentMethods = {
  cardPaymentMethods: unknown[];
  achPaymentMethods: unknown[];
  tokenizeURL: string;
};
