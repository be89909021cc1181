/** What somebody types as an amount of dollars, with at most one point and two digits behind it. */
export function amountOf(typed: string) {
  const text = typed
    .replace(',', '.')
    .replace(/[^\d.]/g, '')
    .replace(/^\./, '0.');
  const [dollars, cents] = text.split('.');
  if (cents !== undefined) return `${dollars}.${cents.slice(0, 2)}`;
  return dollars.length > 1 ? dollars.replace(/^0+/, '') : dollars;
}
