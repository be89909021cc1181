import { email, matches, required } from '@/core/forms/rules';
import type { Rule, Schema } from '@/core/forms/schema';
import { PHONE_MASK, decodePhoneMask } from '@/core/utils/phone';
import type { Picture } from '@/platform/photos';
import type { GuestPermissionMode, GuestRecord, GuestType } from '../records';

/** What a guest's forms work on. Nothing in it is missing: what isn't known is empty. */
export type GuestValues = {
  /** Only a guest whom the server knows has one. */
  id?: number;
  /** The name of the stored picture, or a new one. */
  avatar: string | Picture;
  name: string;
  email: string;
  /** As people read it: "+1 - 312 - 555 - 0161". */
  phone: string;
  type: GuestType | '';
  mode: GuestPermissionMode;
  startTime: string;
  endTime: string;
  periodicity: number[];
  monthlyPermission: string;
  notes: string;
  company: string;
  keyAccess: boolean;
};

export const valuesOf = (guest?: Partial<GuestRecord>): GuestValues => ({
  id: guest?.id,
  avatar: guest?.avatar ?? '',
  name: guest?.name ?? '',
  email: guest?.email ?? '',
  phone: PHONE_MASK.resolve(guest?.phone),
  type: guest?.type ?? '',
  mode: guest?.mode || 'daily',
  startTime: guest?.startTime ?? '',
  endTime: guest?.endTime ?? '',
  periodicity: guest?.periodicity ?? [],
  monthlyPermission: guest?.monthlyPermission ?? '',
  notes: guest?.notes ?? '',
  company: guest?.company ?? '',
  keyAccess: guest?.keyAccess ?? false,
});

/** Under this name their drafts wait. */
export const aboutGuest = ({ id }: { id?: number }) => (id ? `guest ${id}` : 'new guest');

/** What the server is sent of a guest, new or changed. */
export const guestFormBody = ({ id, ...guest }: GuestValues) => ({
  ...guest,
  avatar: guest.avatar || undefined,
  // One from abroad goes back as it came.
  phone: decodePhoneMask(guest.phone) ?? (Number(guest.phone) || null),
  type: guest.type || 'Other',
});

/** When the guest may come in, of all that is said of them. */
export const accessWindowOf = (guest: GuestValues) => {
  const { mode, startTime, endTime, periodicity, monthlyPermission } = guest;
  return { mode, startTime, endTime, periodicity, monthlyPermission };
};

/** Whoever gets a key gets it by e-mail and phone; of all others the two may be unknown. */
const forKeys =
  (rule: Rule<string>): Rule<string, { keyAccess: boolean }> =>
  (text, guest) =>
    (text !== '' || guest.keyAccess) && rule(text, guest);

type Mode = Pick<GuestValues, 'mode'>;
/** One from abroad can't be typed, but another program may have stored it. */
const PHONE = /^(\+[^1]\d+|.{20,})$/;

export const guestValidation = {
  name: [required('Name is required')],
  email: email.map(forKeys),
  phone: [required('Phone is required'), matches(PHONE, 'Invalid phone number format')].map(
    forKeys,
  ),
  notes: [(notes) => notes.length > 255 && 'Max length of note is 255 characters'],
  startTime: [required('Start time is required.')],
  endTime: [required('End time is required.')],
  periodicity: [
    (days, { mode }: Mode) =>
      mode === 'weekly' && days.length === 0 && 'At least one period is required',
  ],
  monthlyPermission: [
    (text, { mode }: Mode) => mode === 'monthly' && text === '' && 'Montly permission is required',
  ],
} satisfies Schema<GuestValues>;
