import { formatInZone } from '@/core/time/zones';

/** Keys are told by the clock of the building whose doors they open. Empty for what is no date. */
const convert = (pattern: string) => (value: string | number | null | undefined, zone: string) =>
  formatInZone(value || null, pattern, zone);

export const convertDateToDate = convert('MM/dd/yyyy');
export const convertDateToHours = convert('HH:mm');
export const convertDateToDateAndTime = convert('MM/dd/yyyy HH:mm a');
