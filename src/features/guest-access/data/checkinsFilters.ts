import { useState } from 'react';
import { useZone } from '@/core/building/state';
import { serverNow } from '@/core/time/clock';
import { formatDay } from '@/core/time/days';
import { formatInZone, fromZone } from '@/core/time/zones';
import { timePeriod } from './timePeriods';

/** From a time on one day to a time on another one, all by the building's clock. */
export type CheckinsFilters = {
  /** "2026-05-01" */
  startDate: string;
  /** "09:15" */
  startTime: string;
  endDate?: string;
  endTime?: string;
};

/** Until somebody chooses an end, whoever comes in later is found, too. */
export const withEnd = (filters: CheckinsFilters, today: string) => ({
  endDate: today,
  endTime: '23:59',
  ...filters,
});

const MINUTE = 60_000;

/** From two hours before the screen was opened, which may have been the day before. */
export function useInitialFilters(): CheckinsFilters {
  const zone = useZone();
  const [opened] = useState(serverNow);
  const { from } = timePeriod(2, zone, opened);
  return {
    startDate: formatInZone(from, 'yyyy-MM-dd', zone),
    startTime: formatInZone(from, 'HH:mm', zone),
  };
}

/** The moments between which somebody checked in. The last minute is part of it. */
export function windowOf(filters: CheckinsFilters, zone: string, today: string) {
  const { startDate, startTime, endDate, endTime } = withEnd(filters, today);
  const moment = (day: string, time: string) =>
    fromZone(new Date(`${day}T${time}`), zone).getTime();
  return { from: moment(startDate, startTime), to: moment(endDate, endTime) + MINUTE - 1 };
}

/** Empty for an end that nobody has chosen. */
export function textOf(filters: CheckinsFilters, key: keyof CheckinsFilters) {
  const value = filters[key] ?? '';
  return value && key.endsWith('Date') ? formatDay(value, 'MMM dd, yyyy') : value;
}

/** What is wrong with a start or an end that has just been chosen, on the same day as the other. */
export function problemOf(
  { startDate, endDate, startTime, endTime }: Required<CheckinsFilters>,
  chosen: keyof CheckinsFilters,
) {
  if (startDate !== endDate || startTime <= endTime) return '';
  return chosen === 'startTime'
    ? 'Start time cannot be after end time on the same day.'
    : 'End time cannot be before start time on the same day.';
}
