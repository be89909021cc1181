import { serverNow } from '@/core/time/clock';
import { addDays, formatDay } from '@/core/time/days';
import { formatInZone } from '@/core/time/zones';
import { DAYS_OF_WEEK } from '@/core/utils/constants';
import { capitalize } from '@/core/utils/text';
import type { GuestPermissionMode, GuestRecord } from '../records';

/** When a guest may come in. */
export type AccessWindow = Pick<
  GuestRecord,
  'mode' | 'startTime' | 'endTime' | 'periodicity' | 'monthlyPermission'
>;

/** By the clock of the door, also for residents who are on a journey. */
export const formatWindowTime = (
  time: string | null | undefined,
  mode: GuestPermissionMode,
  zone: string,
) => formatInZone(time, mode === 'custom' ? 'MM/dd/yy h:mm a' : 'h:mm a', zone);

/** The window in two lines: the days, and from when until when. */
export function guestPermissionToString(
  window: Partial<AccessWindow> | null | undefined,
  zone: string,
) {
  const { mode = 'daily', periodicity, monthlyPermission, startTime, endTime } = window ?? {};
  const start = formatWindowTime(startTime, mode, zone);
  const end = formatWindowTime(endTime, mode, zone);
  if (!start || !end) return '';
  const weekdays = periodicity?.map((day) => DAYS_OF_WEEK[day]?.slice(0, 3)).join(', ') || '-';
  const days =
    mode === 'weekly' ? weekdays : mode === 'monthly' ? monthlyPermission : capitalize(mode);
  return `${days ?? ''}\n${start} - ${end}`;
}

/** A window that repeats goes by the time of day, whatever dates its two times bring along. */
function endsLater({ mode, startTime, endTime }: AccessWindow, zone: string) {
  if (mode === 'custom') return Date.parse(endTime) > Date.parse(startTime);
  return formatInZone(endTime, 'HH:mm', zone) > formatInZone(startTime, 'HH:mm', zone);
}

/** Why nobody could come in by a window that has just been chosen, if so. */
export function problemOf(window: AccessWindow, zone: string) {
  if (!endsLater(window, zone)) return 'End time must be after start time';
  const isOver = window.mode === 'custom' && Date.parse(window.endTime) < serverNow();
  return isOver ? 'This time is over already. Please choose another one.' : '';
}

/** "Every second Friday of the month", for a day like "2026-05-08". */
export function monthlyPermissionOf(day: string) {
  const week = Math.ceil(Number(day.slice(8)) / 7);
  const isLast = addDays(day, 7).slice(0, 7) !== day.slice(0, 7);
  const ordinal = ['first', 'second', 'third'][week - 1] ?? (isLast ? 'last' : 'fourth');
  return `Every ${ordinal} ${formatDay(day, 'EEEE')} of the month`;
}
