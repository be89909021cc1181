import { toCents, withPoint } from '@/core/utils/cents';

/** 12345.5 becomes "12,345.5". */
export const formatNumberWithCommas = (value: number | string) =>
  String(value).replace(/\d{4,}/g, (digits) => digits.replace(/\B(?=(\d{3})+$)/g, ','));

/** The balance in dollars, with only the decimals that it needs: 1250 cents are "$12.5". */
export const formatBalance = (cents: number) => `$${formatNumberWithCommas(cents / 100)}`;

/** What somebody typed as dollars, in whole cents; null for anything that isn't an amount as a whole. */
export function centsFrom(text: string) {
  const typed = withPoint(text.trim());
  return /^(\d+\.?\d{0,2}|\.\d{1,2})$/.test(typed) ? toCents(typed) : null;
}

/** In dollars, what the claimed value grows to. */
export const getPercentageValue = (cents: number, extraPercentage: number) =>
  Math.round(cents + (cents * extraPercentage) / 100) / 100;
