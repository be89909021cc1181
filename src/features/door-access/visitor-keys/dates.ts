import { formatMoment } from '@/core/time/zones';

/** Keys are told by the phone's own clock. Empty for what is no date. */
const convert = (pattern: string) => (value: string | number | null | undefined) =>
  formatMoment(value || null, pattern);

export const convertDateToDate = convert('MM/dd/yyyy');
export const convertDateToHours = convert('HH:mm');
export const convertDateToDateAndTime = convert('MM/dd/yyyy HH:mm a');
