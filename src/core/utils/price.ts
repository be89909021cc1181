type Cost = { customId?: string; value?: number | string | null };
type Answer = { costs?: Cost[]; discount?: number | string | null };

/**
 * What a booking costs: a number, a text with cents, or the words that stand in place of a price
 * ("On request"). The key "totalPrice" of the form is no question.
 */
export function calculateTotalPrice(values: Record<string, unknown>): number | string {
  const answers = Object.entries(values)
    .filter(([key]) => key !== 'totalPrice')
    .map(([, answer]) => (answer ?? {}) as Answer);
  const prices = answers.map(({ costs = [] }) => costs.map(({ value }) => value).filter(Boolean));

  const isText = (price: unknown) => typeof price === 'string';
  const words = prices.map(([first]) => first).find(isText) ?? prices.flat().find(isText);
  if (words) return words;

  const sum = prices.flat().reduce<number>((total, price) => total + Number(price), 0);
  const discount = answers.reduce((total, answer) => total + Number(answer.discount ?? 0), 0);
  // The questions' discounts add up, but nobody is paid for a booking.
  const total = (sum - (sum * Math.min(discount, 100)) / 100).toFixed(2);
  return total.endsWith('.00') ? Number(total) : total;
}
