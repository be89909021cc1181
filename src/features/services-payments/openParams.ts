import type { BookingTypeRecord, ShopItem, ShopSku } from './records';

/**
 * What the screens that are still to come are given when they open. Each takes its line along into
 * its own file and makes it exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    Booking: { service: BookingTypeRecord };
    ServiceDetails: { data: ShopItem; service: BookingTypeRecord };
    OrderDetails: { sku: ShopSku; service: BookingTypeRecord };
    CardPayment: { sku: ShopSku; promoCode?: string };
    BookingSuccess: { bookingRequest: unknown };
    PAY_NOW: { paymentSettings: unknown; yardiTransactions: unknown };
    CHECK_PAYMENT_METHODS: { company: unknown; billings: unknown; isYardi: boolean };
  }
}
