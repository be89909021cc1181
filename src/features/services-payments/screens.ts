import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. */
export const serviceScreens = {
  Booking: page(() => import('./booking/Booking'), 'Booking'),
  ServiceDetails: page(() => import('./shop/ServiceDetails'), 'ServiceDetails'),
  OrderDetails: page(() => import('./shop/OrderDetails'), 'OrderDetails'),
  BillingDetails: page(() => import('./cards/BillingDetails'), 'BillingDetails'),
  BookingPayment: page(() => import('./cards/BookingPayment'), 'BookingPayment'),
  PaymentContainer: page(() => import('./cards/PaymentContainer'), 'PaymentContainer'),
  BookingSuccess: page(() => import('./shop/BookingSuccess'), 'BookingSuccess'),
  Payments: page(() => import('./rent/Payments'), 'Payments'),
  PayNow: page(() => import('./rent/PayNow'), 'PayNow'),
  CheckPaymentMethods: page(() => import('./rent/CheckPaymentMethods'), 'CheckPaymentMethods'),
  PaymentSuccess: page(() => import('./rent/PaymentSuccess'), 'PaymentSuccess'),
  ManageAutopay: page(() => import('./rent/ManageAutopay'), 'ManageAutopay'),
  FoodDelivery: page(() => import('./food/FoodDelivery'), 'FoodDelivery'),
  FoodDeliveryCheckout: page(() => import('./food/FoodDeliveryCheckout'), 'FoodDeliveryCheckout'),
  ServicesTabNavigator: page(
    () => import('./services/ServicesTabNavigator'),
    'ServicesTabNavigator',
  ),
};
