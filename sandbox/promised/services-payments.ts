/*
 * Covers bookable services, the shop, saved cards, rent and food orders. The service shape is
 * exported for the home page, which shows the same records.
 */
import type { Promised, Shape } from './promised.ts';

export const SERVICE =
  'id name category active order type description image icon color fixedPrice link';

/**
 * One set of fields for cards and bank accounts. A listed name that a record lacks adds nothing to
 * the answer, so an account without an expiry simply comes without one.
 */
const METHOD = 'encryptedTokenId accountNumberLastFour cardType expirationMonth expirationYear';

/**
 * Charges are grouped by code, and the amounts lie in the transactions below each.
 */
const CHARGE: Shape = [
  'chargeCode description',
  { transactions: 'postMonth comment balanceDue billingNumber' },
];

/**
 * The shop's price check needs all three trailing parts, but they may be empty: "GET
 * /shop/buy/valid/4//" still fits, with no gift card or promo code.
 */
export const servicesPayments: Promised = {
  'GET /booking-type': SERVICE,
  'GET /booking-category/all': 'id name order',
  'GET /question': [
    'id customId title selectType isRequired modal imageLimit order',
    {
      answers: 'id customId type title placeholder pricingType pricingValue order',
      bookingTypeId: 'id',
    },
  ],
  'GET /training/clientHistory/:from/:to/:clientId': [
    'id name date duration',
    { trainerId: 'firstName lastName avatar' },
  ],
  'POST /book': '',

  'GET /shop': ['id name description bookingType', { sku: 'id name quantity duration cost' }],
  'GET /shop/buy/valid/:skuId/:giftCard/:promoCode': ['price', { errors: 'type' }],
  'POST /shop/buy': '',
  'GET /product': [
    'id name createdAt expDate quantity price duration invoicePath',
    { productId: 'name description' },
  ],
  'GET /creditcard': 'id brand last4 exp_month exp_year cvc_check',
  'POST /creditcard': '',

  'GET /client/payment-settings': 'allowAutopay allowChargesSelection allowPartialPayment',
  'GET /yardi/client/transactions': ['blockPayment blockPaymentMessage', { charges: CHARGE }],
  'POST /yardi/client/transactions-batch': '',
  'GET /yardi/autopay':
    'isAutoPayEnabled dayOfTheMonth amount paymentMethodToken paymentMethodType',
  'PUT /yardi/autopay': '',
  'GET /building/:id/processing-fee': 'type percentage',
  'GET /everyware/client': [
    'tokenizeURL',
    { cardPaymentMethods: METHOD, achPaymentMethods: METHOD },
  ],

  'GET /building/:id/coordinates': 'lat lon',
  'POST /food/order/:id/finalize': 'orderId trackingLink',
};
