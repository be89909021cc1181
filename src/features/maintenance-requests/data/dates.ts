import { format } from 'date-fns/format';
import { formatInZone } from '@/core/time/zones';

type Moment = number | string | null | undefined;

/** By the phone's own clock; empty while there is no date. */
export function formatMoment(moment: Moment, pattern: string) {
  const date = new Date(moment ?? NaN);
  return Number.isNaN(date.getTime()) ? '' : format(date, pattern);
}

/** A visit is stored as the building's own date and time, read as UTC. */
export const formatVisit = (visit: Moment) =>
  visit ? formatInZone(visit, 'MM/dd/yyyy hh:mm a', 'UTC') : '';
