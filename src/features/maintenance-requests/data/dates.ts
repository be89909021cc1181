import { formatInZone, type Moment } from '@/core/time/zones';

/** A visit is stored as the building's own date and time, read as UTC. */
export const formatVisit = (visit: Moment) =>
  visit ? formatInZone(visit, 'MM/dd/yyyy hh:mm a', 'UTC') : '';
