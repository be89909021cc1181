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
  endDate: string;
  /** "09:15" */
  startTime: string;
  endTime: string;
};

const MINUTE = 60_000;

/** The two hours before the screen was opened. They may have begun the day before. */
export function useInitialFilters(): CheckinsFilters {
  const zone = useZone();
  const [opened] = useState(serverNow);
  const { from, to } = timePeriod(2, zone, opened);
  return {
    startDate: formatInZone(from, 'yyyy-MM-dd', zone),
    endDate: formatInZone(to, 'yyyy-MM-dd', zone),
    startTime: formatInZone(from, 'HH:mm', zone),
    endTime: formatInZone(to, 'HH:mm', zone),
  };
}

/** The moments between which somebody checked in. The last minute is part of it. */
export function windowOf(filters: CheckinsFilters, zone: string) {
  const moment = (day: string, time: string) =>
    fromZone(new Date(`${day}T${time}`), zone).getTime();
  return {
    from: moment(filters.startDate, filters.startTime),
    to: moment(filters.endDate, filters.endTime) + MINUTE - 1,
  };
}

export const textOf = (filters: CheckinsFilters, key: keyof CheckinsFilters) =>
  key.endsWith('Date') ? formatDay(filters[key], 'MMM dd, yyyy') : filters[key];

/** What is wrong with a start or an end that has just been chosen, on the same day as the other. */
export function problemOf(
  { startDate, endDate, startTime, endTime }: CheckinsFilters,
  chosen: keyof CheckinsFilters,
) {
  if (startDate !== endDate || startTime <= endTime) return '';
  return chosen === 'startTime'
    ? 'Start time cannot be after end time on the same day.'
    : 'End time cannot be before start time on the same day.';
}
