/** The zones that buildings stand in. */
export const TIMEZONES = {
  PT: 'America/Los_Angeles',
  MT: 'America/Denver',
  CT: 'America/Chicago',
  ET: 'America/New_York',
  AZ: 'US/Arizona',
} as const;

const SUMMER_OFFSETS: Partial<Record<string, number>> = {
  [TIMEZONES.PT]: -7,
  [TIMEZONES.MT]: -6,
  [TIMEZONES.CT]: -5,
  [TIMEZONES.ET]: -4,
  [TIMEZONES.AZ]: -7,
};

/** The zone's offset in hours while summer time is in force. */
export const getTimezoneOffset = (zone: string) => SUMMER_OFFSETS[zone] ?? -4;

/** The date moved by whole days of the phone's own calendar, in milliseconds since 1970. */
export function shiftDate(date: Date | number, days: number) {
  const shifted = new Date(date);
  return shifted.setDate(shifted.getDate() + days);
}
