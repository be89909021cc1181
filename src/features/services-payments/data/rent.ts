import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { formatDay } from '@/core/time/days';
import type { RentCharge } from '../records';

/** Sums are reckoned in whole cents: 100.1 and 200.2 dollars are 300.3. */
export const toCents = (dollars: number) => Math.round(dollars * 100);
export const sumOf = (amounts: number[]) =>
  amounts.reduce((cents, amount) => cents + toCents(amount), 0) / 100;

export const balanceOf = ({ transactions }: RentCharge) =>
  sumOf(transactions.map(({ balanceDue }) => balanceDue));

/** The chosen part of a bill, or all of it. */
export const amountToPay = (bill: RentCharge) => bill.fixedPrice || balanceOf(bill);

/** "$1250.5": as short as it goes. */
export const shortPrice = (dollars: number) => `$${sumOf([dollars])}`;

/** "$1250.50". */
export const fullPrice = (dollars: number) => `$${dollars.toFixed(2)}`;

/** Dollars with at most two decimals. */
export const PRICE = /^\d+(\.\d{0,2})?$/;
/** "June, 1st". A day without a time is the same day in every time zone. */
export function dueDate(postMonth = '') {
  const pattern = 'MMMM, do';
  if (/^\d{4}-\d{2}-\d{2}$/.test(postMonth)) return formatDay(postMonth, pattern);
  const moment = new Date(postMonth);
  return isValid(moment) ? format(moment, pattern) : '';
}
