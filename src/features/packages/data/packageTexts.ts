import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLUE_100,
  COLOR_BLUE_500,
  COLOR_GREY_200,
  COLOR_ORANGE_500,
  COLOR_PURPLE_100,
  COLOR_PURPLE_500,
} from '@/components/theme/tokens';
import { formatInZone } from '@/core/time/zones';
import type { PackageRecord } from '../records';
import { packagesCarrierItems } from './carriers';

export const getProperName = (carrier: string | null | undefined) =>
  packagesCarrierItems.find(({ value }) => value === carrier)?.label ?? 'Other';

/** What staff compare with the label; "-" for a package without a number. */
export const numberOf = ({ barcode, trackingNumber }: PackageRecord) =>
  barcode || trackingNumber || '-';

export const isReceived = ({ status }: PackageRecord) => status === 'Received';

/** Whether residents fetch it themselves, with an access code. */
export const isInPackageRoom = ({ location }: PackageRecord) =>
  Boolean(location?.includes('Package Room'));

/** The choice of how a package is brought. */
export const deliveryTypes = [
  { id: 1, label: 'Hand it to me', value: 'toHand' },
  { id: 0, label: 'Drop by door', value: 'dropByDoor' },
];

type Look = { text?: string; color: string; backgroundColor: string };
type Looks = Partial<Record<string, Look>>;

const STATUSES: Looks = {
  Pending: { color: COLOR_BLUE_500, backgroundColor: COLOR_BLUE_100 },
  Received: { color: COLOR_BLACK_500, backgroundColor: COLOR_GREY_200 },
  Requested: { color: COLOR_BASE_WHITE, backgroundColor: COLOR_ORANGE_500 },
};
const DELIVERIES: Looks = {
  toHand: { text: 'Hand it to me', color: COLOR_BLUE_500, backgroundColor: COLOR_BLUE_100 },
  dropByDoor: {
    text: 'Drop By Door',
    color: COLOR_PURPLE_500,
    backgroundColor: COLOR_PURPLE_100,
  },
};

const wrapColor = (looks: Looks) => (value: string) => {
  const look = looks[value];
  return look && { backgroundColor: look.backgroundColor };
};
const textColor = (looks: Looks) => (value: string) => {
  const look = looks[value];
  return look && { color: look.color };
};

/* The badges. What we don't know gets no colours. */
export const getStatusWrapColor = wrapColor(STATUSES);
export const getStatusTextColor = textColor(STATUSES);
export const getDeliveryTypeText = (type: string) => DELIVERIES[type]?.text ?? '';
export const getDeliveryTypeWrapColor = wrapColor(DELIVERIES);
export const getDeliveryTypeTextColor = textColor(DELIVERIES);

/** "05/01/26 02:30 PM" by the building's clock. */
export const timestampToFormatedDate = (moment: string, zone: string) =>
  formatInZone(moment, 'MM/dd/yy hh:mm a', zone);
