/** When a guest may come in. Only the `custom` window has dates, the others repeat. */
export type GuestPermissionMode = 'daily' | 'weekly' | 'monthly' | 'custom';

export const GUEST_TYPES = [
  'Friend',
  'Relative',
  'Personal Trainer',
  'Housekeeper',
  'Handyman',
  'Dog Walker',
  'Other',
] as const;
export type GuestType = (typeof GUEST_TYPES)[number];

export type GuestRecord = {
  id: number;
  name: string;
  email?: string | null;
  phone?: number | string | null;
  company?: string | null;
  type?: GuestType | '' | null;
  notes?: string | null;
  avatar?: string | null;
  mode: GuestPermissionMode;
  startTime: string;
  endTime: string;
  /** The weekdays of a weekly window, counted from 0 for Sunday. */
  periodicity: number[];
  /** Which weekday of the month, in words. */
  monthlyPermission?: string | null;
  keyAccess: boolean;
  banned?: boolean;
  parkingBalanceSharing?: boolean;
};

/** One check-in with a guest pass. */
export type GuestPassVisit = {
  id: number;
  userCode: string;
  client: { firstName: string; lastName: string; avatar?: string | null };
  guestCount: number;
  householdMembers: { clientId: { id: number } }[];
  createdAt: string;
};
