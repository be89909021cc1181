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
  name: string;
  date: number;
  duration: number;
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
