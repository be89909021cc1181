/*
 * Supplies what residents owe and how they can pay: bills grouped into charges, fee rates and
 * saved payment methods. `bills` gives one of two sets, depending on whether the building is an
 * HOA, and dates them through `month`.
 */
import { formatInZone } from '../../src/core/time/zones.ts';
import type {
  ProcessingFeeRate,
  ProcessorPaymentMethod,
  RentCharge,
} from '../../src/features/services-payments/records.ts';

/** The first day of this month or, with a number, of one before it. */
function month(ago = 0) {
  // The month is read in Chicago time, so it doesn't change early when UTC is already a day ahead.
  const [year, number] = formatInZone(Date.now(), 'yyyy-MM', 'America/Chicago')
    .split('-')
    .map(Number);
  // `Date.UTC` carries over the year: in January, an `ago` of 1 gives month -1, which is December
  // of the year before. Building and printing both in UTC keeps the day at 01.
  return new Date(Date.UTC(year, number - 1 - ago, 1)).toISOString().slice(0, 10);
}

/**
 * The default for `postMonth` is worked out on each call, not once at load.
 */
const item = (comment: string, balanceDue: number, billingNumber: string, postMonth = month()) => ({
  postMonth,
  comment,
  balanceDue,
  billingNumber,
});

const charge = (
  chargeCode: string,
  description: string,
  ...transactions: RentCharge['transactions']
): RentCharge => ({ chargeCode, description, transactions });

/** What each resident owes when the sandbox starts. */
export const bills = (isHoa: boolean) =>
  isHoa
    ? [
        charge('DUES', 'Association dues', item('Dues', 310, 'A-2201')),
        charge('ROOF', 'Special assessment', item('New roof, second part', 125.5, 'A-2202')),
      ]
    : [
        charge('RENT', 'Rent', item('Rent of apartment', 1850, 'L-1041')),
        charge(
          'UTIL',
          'Utilities',
          item('Water', 42.35, 'L-1042', month(1)),
          item('Electricity and heating of the apartment and its storage room', 61.1, 'L-1043'),
        ),
        charge('PARK', 'Parking', item('', 95, 'L-1044')),
      ];

export const processingFees = (): ProcessingFeeRate[] => [
  { type: 'card', percentage: 2.99 },
  { type: 'ach', percentage: 0 },
];

export const savedMethods = (): ProcessorPaymentMethod[] => [
  {
    encryptedTokenId: 'pm-bank',
    accountNumberLastFour: '6789',
    cardType: 'ACH',
  },
  {
    encryptedTokenId: 'pm-visa',
    accountNumberLastFour: '4242',
    cardType: 'Visa',
    expirationMonth: 12,
    expirationYear: 2031,
  },
];
