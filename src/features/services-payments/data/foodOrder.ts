import type { AsyncAction } from '@/core/store';
import { getUserOrder } from '../api';
import type { FoodOrderItem, OrderPriceInfo, UnfinishedFoodOrder } from '../records';
import { selectDeliveryOrderId, setOrderPriceInfo } from '../state/foodDelivery';

const dollars = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' });

export const convertToUSD = (cents: number) => dollars.format(cents / 100);

/** With the options that the resident has chosen. */
export const unitPriceOf = ({ price, price_with_customizations = 0 }: FoodOrderItem) =>
  Math.max(price, price_with_customizations);

/** The parts of a price that are there at all: "Delivery fee" and so on. */
export const feesOf = (price: OrderPriceInfo): [label: string, cents: number][] =>
  (
    [
      ['Delivery fee', price.deliveryFee],
      ['Service fee', price.serviceFee],
      ['Small order fee', price.smallOrderFee],
      ['Sales tax', price.salesTax],
      ['Driver tips', price.driverTips],
    ] satisfies [string, number][]
  ).filter(([, cents]) => cents);

/** What the delivery charges: its own price counts, also where the store page has told another one. */
export const totalOf = (price: OrderPriceInfo) =>
  feesOf(price).reduce((sum, [, cents]) => sum + cents, price.orderPrice);

/** Asks the delivery what the order under way costs now. False when there is none. */
export const loadOrderPrice = (): AsyncAction<boolean> => async (dispatch, getState) => {
  const id = selectDeliveryOrderId(getState());
  if (!id) return false;
  const { data } = await getUserOrder(id);
  const { final_quote, driver_tip_cents } = data.orders[0];
  const { quote } = final_quote;
  dispatch(
    setOrderPriceInfo({
      orderPrice: quote.subtotal,
      deliveryFee: quote.delivery_fee_cents,
      serviceFee: quote.service_fee_cents,
      smallOrderFee: quote.small_order_fee_cents,
      salesTax: quote.sales_tax_cents,
      driverTips: driver_tip_cents,
    }),
  );
  return true;
};

export const MealMeEventIDs = {
  UnfinishedOrderCreated: 'mealme-unfinished-order-created',
  SpecialCheckout: 'mealme-special-checkout-click',
} as const;

type StoreMessage = { isCheckout: true } | { order: UnfinishedFoodOrder };

/** What the store page has to say, if it is meant for the app. */
export function readStoreMessage(text: string): StoreMessage | null {
  let message: { id?: unknown; order_id?: unknown; items?: unknown } | null;
  try {
    message = JSON.parse(text);
  } catch {
    return null;
  }
  if (message?.id === MealMeEventIDs.SpecialCheckout) return { isCheckout: true };
  const { order_id: id, items } = message ?? {};
  const isOrder = message?.id === MealMeEventIDs.UnfinishedOrderCreated;
  const isNamed = typeof id === 'number' || (typeof id === 'string' && id !== '');
  if (!isOrder || !isNamed || !Array.isArray(items) || items.length === 0) return null;
  return { order: { id: String(id), items } };
}
