type Dollars = number | string | null | undefined;

export const toCents = (dollars: Dollars) => Math.round(Number(dollars ?? 0) * 100) || 0;

/** In dollars, added up as whole cents: otherwise three times 0.1 is more than 0.3. */
export const sumOf = (amounts: Dollars[]) =>
  amounts.reduce<number>((cents, amount) => cents + toCents(amount), 0) / 100;
