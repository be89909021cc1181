import { formatDay } from '@/core/time/days';
import { formatMoment } from '@/core/time/zones';
import { sumOf } from '@/core/utils/cents';
import type { RentCharge, RentLedger } from '../records';

export const balanceOf = ({ transactions }: RentCharge) =>
  sumOf(transactions.map(({ balanceDue }) => balanceDue));

export const totalOwed = (charges: RentCharge[]) => sumOf(charges.map(balanceOf));

/**
 * Why bills that were chosen when so much was owed can't be paid now. A payment names no bill: whichever
 * of them somebody else has paid, the rest would be paid in its place.
 */
export function getRentProblem({ blockPayment, ...ledger }: RentLedger, owedBefore: number) {
  if (blockPayment) return ledger.blockPaymentMessage || 'Payments are not possible at the moment.';
  return totalOwed(ledger.charges) === owedBefore
    ? ''
    : 'Your balance has changed meanwhile. Nothing was charged.';
}

/** The chosen part of a bill, or all of it. */
export const amountToPay = (bill: RentCharge) => bill.fixedPrice ?? balanceOf(bill);

/** "$1250.5": as short as it goes. */
export const shortPrice = (dollars: number) => `$${sumOf([dollars])}`;

/** "$1250.50". */
export const fullPrice = (dollars: number) => `$${dollars.toFixed(2)}`;

/** Dollars with at most two decimals. */
export const PRICE = /^\d+([.,]\d{0,2})?$/;

/** "June, 1st". A day without a time, or at its midnight, is the same day in every time zone. */
export function dueDate(postMonth?: string | null) {
  const pattern = 'MMMM, do';
  const [, day] = /^(\d{4}-\d{2}-\d{2})($|T00:00)/.exec(postMonth ?? '') ?? [];
  return day ? formatDay(day, pattern) : formatMoment(postMonth, pattern);
}
