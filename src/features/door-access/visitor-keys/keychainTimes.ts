import { CalendarBlankIcon } from 'phosphor-react-native/src/icons/CalendarBlank';
import { ClockIcon } from 'phosphor-react-native/src/icons/Clock';
import type { IntercomKeychain } from '../records';
import { convertDateToDate, convertDateToDateAndTime, convertDateToHours } from './dates';

/** When a keychain opens doors, line by line. */
export function timesOf({ attributes }: IntercomKeychain, zone: string) {
  const { kind, starts_at, ends_at, weekdays } = attributes;
  const on = (text: string) => ({ Icon: CalendarBlankIcon, text });
  const at = (text: string) => ({ Icon: ClockIcon, text });
  const expiry = on(`Expires - ${convertDateToDate(ends_at, zone)}`);
  if (kind === 'custom') {
    return [
      at(`Start Time - ${convertDateToDateAndTime(starts_at, zone)}`),
      at(`End Time - ${convertDateToDateAndTime(ends_at, zone)}`),
    ];
  }
  if (kind === 'recurring') {
    const hours = `${convertDateToHours(starts_at, zone)} - ${convertDateToHours(ends_at, zone)}`;
    return [on(weekdays?.join(', ') ?? ''), at(hours), expiry];
  }
  return kind === 'one_time' ? [expiry] : [];
}
