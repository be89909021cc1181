import type { PaymentMethod } from './data/paymentConstants';

/** Moments are milliseconds since 1970, as everywhere in the server's answers. */

export type ServiceAnswer = {
  id: number;
  customId: string;
  type: string;
  title: string;
  order: number;
  placeholder?: string | null;
  pricingType?: string | null;
  /** A number, or a price in words. */
  pricingValue?: number | string | null;
};

export type ServiceQuestion = {
  id: number;
  customId: string;
  title: string;
  selectType: string;
  isRequired: boolean;
  order: number;
  answers: ServiceAnswer[];
  modal?: string | null;
  imageLimit?: number | null;
  bookingTypeId?: { id: number } | null;
};

/** A bookable service as the server lists it. */
export type BookingTypeRecord = {
  id: number;
  name: string;
  /** The id of its `BookingCategory`. */
  category: number;
  active: boolean;
  order: number;
  type?: string | null;
  description?: string | null;
  image?: string | null;
  icon?: string | null;
  color?: string | null;
  fixedPrice?: number | null;
  /** The page of a service that is booked elsewhere. */
  link?: string | null;
};

export type ServiceRecord = BookingTypeRecord & { questions: ServiceQuestion[] };

export type BookingCategory = { id: number; name: string; order: number };

export type ShopSku = {
  id: number;
  name: string;
  quantity: number;
  duration: number;
  cost: number;
};

export type ShopItem = {
  id: number;
  name: string;
  description?: string | null;
  /** The id of the service that the item belongs to. */
  bookingType: number;
  sku: ShopSku[];
};

export type AppointmentRecord = {
  id: number;
  name?: string | null;
  date: number;
  duration?: number | null;
  trainerId?: { firstName: string; lastName: string; avatar?: string | null } | null;
};

/** A bought package of appointments. */
export type InvoiceRecord = {
  id: number;
  name: string;
  createdAt: number | string;
  expDate: number;
  quantity: number;
  price: number;
  duration: number;
  productId?: { name: string; description: string } | null;
  invoicePath?: string | null;
};

/** One open item of a bill. */
export type RentTransaction = {
  /** A day of the calendar, or a moment. */
  postMonth: string;
  comment?: string | null;
  /** In dollars, as everything about rent but what is sent to pay. */
  balanceDue: number;
  billingNumber: string;
};

/** One bill of a resident's rent or dues. */
export type RentCharge = {
  chargeCode: string;
  description: string;
  transactions: RentTransaction[];
  /** The partial amount that the resident has chosen to pay; without one it is the whole balance. */
  fixedPrice?: number;
};

export type RentLedger = {
  charges: RentCharge[];
  /** The resident may not pay now. */
  blockPayment: boolean;
  blockPaymentMessage?: string | null;
};

export type RentPaymentSettings = {
  allowAutopay: boolean;
  allowChargesSelection: boolean;
  allowPartialPayment: boolean;
};

/** A selected bill on its way to the payment, in dollars. */
export type RentBilling = { Id: string; paymentAmount: number };

/** In percent of the amount. */
export type ProcessingFeeRate = { type: 'card' | 'ach'; percentage: number };

/** A payment method that the resident keeps at the payment processor. */
export type ProcessorPaymentMethod = {
  encryptedTokenId: string;
  accountNumberLastFour: string;
  /** "ACH" for a bank account, otherwise the card's brand. */
  cardType: string;
  /** Cards only. */
  expirationMonth?: string | number | null;
  expirationYear?: string | number | null;
};

/** Names no bill: the server spreads the money over the resident's ledger. Cents. */
export type RentPaymentBatch = {
  paymentToken: string;
  billingAmount: number;
  totalAmount: number;
  paymentType: PaymentMethod;
};

export type AutopaySettings = {
  isAutoPayEnabled: boolean;
  /** From 1 to 5. */
  dayOfTheMonth: number;
  /** Cents. */
  amount: number;
  paymentMethodToken: string;
  paymentMethodType: PaymentMethod;
};

/** An item as the delivery's store page reports it. Prices are in cents. */
export type FoodOrderItem = {
  product_id: string;
  name: string;
  quantity: number;
  price: number;
  price_with_customizations?: number;
  thumbnail_image?: string | null;
  image?: string | null;
};

export type UnfinishedFoodOrder = { id: string; items?: FoodOrderItem[] };

/** The parts of a food order's price, in cents. */
export type OrderPriceInfo = {
  orderPrice: number;
  deliveryFee: number;
  serviceFee: number;
  smallOrderFee: number;
  salesTax: number;
  driverTips: number;
};

declare module '@/core/requests/records' {
  interface Records {
    paymentMethods: true;
    services: true;
    appointments: true;
  }
}
