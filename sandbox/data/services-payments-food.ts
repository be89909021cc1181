/*
 * Reads an order back out of its id and prices it, so no order has to be stored. `priceOf` relies
 * on `itemsOf`, which looks the lines up in `dishes`.
 */
import type {
  FoodOrderItem,
  OrderPriceInfo,
} from '../../src/features/services-payments/records.ts';

/** Prices in cents. */
export const dishes: FoodOrderItem[] = [
  { product_id: '1', name: 'Margherita pizza', quantity: 1, price: 1450, image: 'bistro.jpg' },
  {
    product_id: '2',
    name: 'Penne with roasted vegetables, olives and capers',
    quantity: 1,
    price: 1300,
    price_with_customizations: 1550,
    thumbnail_image: 'market.jpg',
  },
  { product_id: '3', name: 'Lemonade', quantity: 1, price: 350 },
];

/** An order's id says what is in it, "order-k3x9-1x2-3x1": two pizzas and a lemonade. */
export function itemsOf(orderId: string): FoodOrderItem[] {
  // Skips the first two parts, the word and the random one.
  const [, , ...lines] = orderId.split('-');
  return lines.flatMap((line) => {
    const [id, quantity] = line.split('x');
    const dish = dishes.find(({ product_id }) => product_id === id);
    // Unknown dishes and quantities that are zero or not a number vanish without an error.
    return dish && Number(quantity) > 0 ? [{ ...dish, quantity: Number(quantity) }] : [];
  });
}

export function priceOf(orderId: string): OrderPriceInfo {
  const orderPrice = itemsOf(orderId).reduce(
    (sum, { price, price_with_customizations = 0, quantity }) =>
      sum + Math.max(price, price_with_customizations) * quantity,
    0,
  );
  // Two pizzas and a lemonade make 3250, hence a service fee of 325, a tax of 333 and no
  // small-order fee.
  return {
    orderPrice,
    deliveryFee: 399,
    serviceFee: Math.round(orderPrice * 0.1),
    smallOrderFee: orderPrice < 1200 ? 200 : 0,
    salesTax: Math.round(orderPrice * 0.1025),
    driverTips: 300,
  };
}
