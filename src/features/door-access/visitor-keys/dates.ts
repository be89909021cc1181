import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';

/** Keys are told by the phone's own clock. Empty for what is no date. */
const convert = (pattern: string) => (value: string | number | null | undefined) => {
  const date = new Date(value || NaN);
  return isValid(date) ? format(date, pattern) : '';
};

export const convertDateToDate = convert('MM/dd/yyyy');
export const convertDateToHours = convert('HH:mm');
export const convertDateToDateAndTime = convert('MM/dd/yyyy HH:mm a');
