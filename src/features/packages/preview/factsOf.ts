import { formatInZone } from '@/core/time/zones';
import { getProperDeliveryHoursFormat } from '../data/deliverySlots';
import { getDeliveryTypeText, getProperName, isReceived } from '../data/packageTexts';
import type { PackageRecord, PackagesSettings } from '../records';

type Fact = { title: string; value: string; testID?: string; canCopy?: boolean };

/** What is known of a package, row by row. */
export function factsOf(
  one: PackageRecord,
  settings: PackagesSettings | undefined,
  timezone: string,
): Fact[] {
  const { checkinAt, checkoutAt, location } = one;
  // What is left of a delivery that failed is no plan.
  const plan: Partial<PackageRecord> = one.status === 'Pending' ? {} : one;
  const { deliveryHours, deliveryHoursEnd, deliveryType } = plan;
  const time = (moment: string, between: string) =>
    formatInZone(moment, `MM/dd/yyyy${between}hh:mmaaaaa'm'`, timezone);
  const isCheckedOut = Boolean(one.signature) || isReceived(one);

  const facts = [
    {
      title: 'Check-in Date/Time',
      value: checkinAt ? time(checkinAt, ' ').toUpperCase() : '-',
      testID: 'arrivalsContainer',
    },
    isCheckedOut &&
      checkoutAt && {
        title: 'Checked Out',
        value: time(checkoutAt, ' - ').toUpperCase(),
        testID: 'checkedOutTimeContainer',
      },
    {
      title: 'Carrier',
      value: getProperName(one.carrier).toUpperCase(),
      testID: 'carrierContainer',
    },
    {
      title: 'Tracking number',
      value: one.barcode || one.trackingNumber || '',
      testID: 'trackingNumberContainer',
      canCopy: true,
    },
    { title: 'Perishable', value: one.perishable ? 'YES' : 'NO', testID: 'perishableContainer' },
    { title: 'Location', value: location ?? '' },
    {
      title: 'Delivery time range',
      value: deliveryHours
        ? getProperDeliveryHoursFormat(
            deliveryHours,
            deliveryHoursEnd,
            settings?.deliverySlotLength,
          )
        : '',
    },
    { title: 'Delivery type', value: getDeliveryTypeText(deliveryType ?? '').toUpperCase() },
  ];
  return facts.filter((fact) => fact && fact.value) as Fact[];
}
