import { addSlice, type RootState } from '@/core/store';
import type { FoodOrderItem, OrderPriceInfo, UnfinishedFoodOrder } from '../records';

type FoodDeliveryState = {
  /** The order that was started on the store page and isn't paid yet. */
  order: UnfinishedFoodOrder | null;
  /** That of this order. All is 0 until it is known. */
  priceInfo: OrderPriceInfo;
};

export const foodDeliveryInitialState: FoodDeliveryState = {
  order: null,
  priceInfo: {
    orderPrice: 0,
    deliveryFee: 0,
    serviceFee: 0,
    smallOrderFee: 0,
    salesTax: 0,
    driverTips: 0,
  },
};

export const FOOD_DELIVERY_ACTION_TYPES = {
  SET_UNFINISHED_ORDER: 'SET_UNFINISHED_ORDER',
  SET_ORDER_PRICE: 'SET_ORDER_PRICE',
} as const;

export const setOrderData = (data: UnfinishedFoodOrder | null) => ({
  type: FOOD_DELIVERY_ACTION_TYPES.SET_UNFINISHED_ORDER,
  data,
});
export const setOrderPriceInfo = (data: OrderPriceInfo) => ({
  type: FOOD_DELIVERY_ACTION_TYPES.SET_ORDER_PRICE,
  data,
});

type FoodDeliveryAction = ReturnType<typeof setOrderData | typeof setOrderPriceInfo>;

export function foodDeliveryReducer(
  state: FoodDeliveryState = foodDeliveryInitialState,
  action: FoodDeliveryAction,
): FoodDeliveryState {
  switch (action.type) {
    case FOOD_DELIVERY_ACTION_TYPES.SET_UNFINISHED_ORDER:
      return { ...foodDeliveryInitialState, order: action.data };
    case FOOD_DELIVERY_ACTION_TYPES.SET_ORDER_PRICE:
      return { ...state, priceInfo: action.data };
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    foodDelivery: FoodDeliveryState;
  }
}
addSlice('foodDelivery', foodDeliveryReducer);

const NO_ITEMS: FoodOrderItem[] = [];

export const selectFoodDeliveryData = (state: RootState) =>
  state.foodDelivery.order?.items ?? NO_ITEMS;
export const selectDeliveryOrderId = (state: RootState) => state.foodDelivery.order?.id ?? null;
export const selectOrderPriceInfo = (state: RootState) => state.foodDelivery.priceInfo;
