import { fromZone, toZone } from '@/core/time/zones';

/** How many of the last hours the desk can look back at. */
export const timeOptions = [1, 2, 3, 4, 8, 12, 24].map((hours) => ({
  value: hours,
  label: `Last ${hours} hour`,
}));

/** The last hours by the building's clock, up to this moment. */
export function timePeriod(hours: number, zone: string, now: number) {
  const start = toZone(now, zone);
  start.setHours(start.getHours() - hours);
  return { from: fromZone(start, zone).getTime(), to: now };
}
