type Dollars = number | string | null | undefined;

export const toCents = (dollars: Dollars) => Math.round(Number(dollars ?? 0) * 100) || 0;

/** Many phones have a comma for the cents, and no point. "1,000" stays: it isn't 1. */
export const withPoint = (typed: string) => typed.replace(/^(\d*),(\d{0,2})$/, '$1.$2');

/** In dollars, added up as whole cents: otherwise three times 0.1 is more than 0.3. */
export const sumOf = (amounts: Dollars[]) =>
  amounts.reduce<number>((cents, amount) => cents + toCents(amount), 0) / 100;
