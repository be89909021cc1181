import type { PackageRecord } from '../../src/features/packages/records.ts';
import { at } from '../clock.ts';

/** The residents' fields are added to the answer: see the routes. */
export type DemoPackage = PackageRecord & { ocr?: string };

const WEEKDAYS = ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'];
/** Nobody delivers on one day of the week, which is never today or tomorrow. */
const closedDay = () => WEEKDAYS[new Date(at('12:00', 3)).getUTCDay()];

/** The package settings of each building that takes in packages, by the building's id. */
export const packagesSettings = (): Partial<Record<number, Record<string, unknown>>> => ({
  1: {
    locations: [{ name: 'Front Desk' }, { name: 'Package Room A' }, { name: 'Cold Storage' }],
    businessHours: WEEKDAYS.filter((name) => name !== closedDay()).map((name) => ({
      name,
      startTime: 9 * 60,
      endTime: 18 * 60,
    })),
    deliverySlotLength: 2,
    d2dMode: true,
    allowQuickScan: true,
    trackingNumberRequired: false,
    allowASAP: true,
    packageRooms: [
      { id: 1, name: 'Lobby Lockers', url: '/sandbox/pages/package-room/Lobby-Lockers' },
      { id: 2, name: 'Package Room A', url: '/sandbox/pages/package-room/Package-Room-A' },
    ],
  },
});

const [MAYA, LENA, AMARA, BEN, CARMEN] = [101, 110, 116, 117, 118];
/** Two residents of the same name. */
const [DANIEL, OTHER_DANIEL] = [119, 120];

const HOUR = 60;
const dayOf = (days: number) => Date.parse(at('00:00', days));
/** A delivery that the resident has asked for. */
const requested = (days: number, hour: number, deliveryType = 'dropByDoor') => ({
  status: 'Requested',
  deliveryDate: dayOf(days),
  deliveryHours: hour * HOUR,
  deliveryHoursEnd: Math.min(hour + 2, 18) * HOUR,
  deliveryType,
});

const CARRIERS = [
  { carrier: 'ups', trackingNumber: '1Z999AA10123456784' },
  { carrier: 'fedex', trackingNumber: '794612358745' },
  { carrier: 'usps', trackingNumber: '9400110200881234567890' },
  { carrier: 'amazon', trackingNumber: 'TBA305512340987' },
  { carrier: 'dhl', trackingNumber: '4287650913' },
];

type Line = [clientId: number, days: number, fields?: Partial<DemoPackage>];

/** From the oldest one to the newest. */
const LINES = (): Line[] => [
  // Forgotten behind everything that came later.
  [MAYA, -40, { location: 'Package Room A' }],
  ...Array.from({ length: 23 }, (_, index): Line => [
    MAYA,
    index - 32,
    index % 4 === 0
      ? {
          ...requested(index - 31, 11),
          status: 'Received',
          deliveryImage: 'doorstep.jpg',
        }
      : { status: 'Received', signature: 'data:image/png;base64,' },
  ]),
  [LENA, -6, { status: 'Received', accessCode: 480213, location: 'Package Room A' }],
  [
    MAYA,
    -2,
    {
      // Nobody was at home.
      failedDeliveryDate: dayOf(-1),
      deliveryHours: 15 * HOUR,
      deliveryHoursEnd: 17 * HOUR,
      deliveryType: 'toHand',
      image: 'parcel.jpg',
    },
  ],
  [DANIEL, -2, requested(0, 15, 'toHand')],
  [OTHER_DANIEL, -2, requested(0, 15)],
  [AMARA, -2, requested(0, 11)],
  // From before the building changed its hours.
  [BEN, -2, { ...requested(0, 19), deliveryHoursEnd: 20 * HOUR }],
  // These fill a slot of tomorrow.
  [AMARA, -1, requested(1, 13)],
  [BEN, -1, requested(1, 13, 'toHand')],
  [CARMEN, -1, requested(1, 13)],
  [DANIEL, -1, { carrier: null, trackingNumber: null, location: null }],
  [LENA, -1, { image: 'parcel.jpg' }],
  [MAYA, -1, { ...requested(1, 11, 'toHand'), location: 'Front Desk', image: 'parcel.jpg' }],
  [MAYA, 0, { location: 'Package Room A' }],
  [MAYA, 0, { location: 'Package Room A', barcode: '5901234123457' }],
  [
    MAYA,
    0,
    {
      location: 'Cold Storage',
      carrier: 'other',
      trackingNumber: null,
      perishable: true,
      comment: 'Flowers. They stand in water.',
      image: 'parcel-flowers.jpg',
    },
  ],
];

export const demoPackages = (): DemoPackage[] =>
  LINES().map(([clientId, days, fields], index) => ({
    id: 4801 + index,
    clientId,
    buildingId: 1,
    status: 'Pending',
    ...CARRIERS[index % CARRIERS.length],
    location: 'Front Desk',
    perishable: false,
    // Nothing has arrived later than now.
    checkinAt:
      days === 0 ? new Date(Date.now() - 60_000 * (50 - index)).toISOString() : at('10:20', days),
    checkoutAt: fields?.status === 'Received' ? at('17:45', days + 1) : null,
    ...fields,
  }));

/** What stands on the labels that are photographed, one after the other. */
export const LABELS = [
  {
    names: ['Maya Okafor'],
    text: 'GROUND\n1Z 84F 30W 01 5522 1047\nSHIP TO\nMaya Okafor\n1200 West Fulton Market\nApt 1204\nChicago IL 60607',
  },
  {
    names: ['Amelia Stone', 'Lena Fischer'],
    text: 'FROM Amelia Stone\nTO Lena Fischer\nApt 1206\nChicago IL 60607\n7731 0456 2289',
  },
  { names: [], text: 'FRAGILE\nTBA771204558310\nApt 1002' },
  { names: [], text: '' },
];

/** Codes for browsers, which have no scanner. */
export const CODES = [
  { name: 'A package by UPS', code: '1Z 5R8 K22 03 7714 9056' },
  { name: 'A package by Amazon', code: 'TBA 640118273905' },
  { name: 'An unknown package', code: 'LK-2207/B' },
];
