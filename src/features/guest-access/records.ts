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

type PersonName = { firstName: string; lastName: string };
type Person = PersonName & { avatar?: string | null };

/** A resident's own pass. The household shares the guests that it may bring along in a year. */
export type GuestPassProfile = {
  /** The code that the desk scans or types. */
  id: number | string;
  totalPasses: number;
  usedPasses: number;
};

/** A pass as the desk finds it by its code. */
export type GuestPassDetailsData = {
  id: number | string;
  client: { id: number; phone?: string | null; apartment?: string | null; user: Person };
  /** The others of the household. */
  clients: { id: number; user: Person }[];
  totalPasses: number;
  usedPasses: number;
};

/** One check-in with a guest pass. */
export type GuestPassVisit = {
  id: number;
  userCode: string;
  client: Person;
  guestCount: number;
  householdMembers: { clientId: { id: number } | null }[];
  createdAt: string;
};

/** What somebody at the desk did with a visit. */
export type VisitLogEntry = {
  action: string;
  createdAt: string;
  initiator: PersonName | null;
  visitId?: number | string;
};

/** Whom a resident brings along. */
export type Party = { guestCount: number; householdMembersIds: number[] };

declare module '@/core/requests/records' {
  interface Records {
    guests: true;
    visits: true;
    'visits/logs': true;
    'visits/count': true;
    'visits/pass': true;
    passes: true;
  }
}
