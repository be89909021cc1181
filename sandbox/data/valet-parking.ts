/*
 * Provides the cars known to the valet service, the price settings of a building, prepaid balances
 * and a log of past parking. `car` starts from a vehicle that isn't parked, and each entry adds
 * what its state needs. Times are counted back from the moment of the call, so a car that arrived
 * 200 minutes ago has done so whenever the list is made. Prices, fees, tips and balances are in
 * cents.
 */
import type {
  ParkingLogEntry,
  ValetSettings,
  ValetVehicle,
} from '../../src/features/valet-parking/records.ts';
import { at } from '../clock.ts';

/** A car as the server keeps it. Names and phones of residents and guests come from their records. */
export type DemoVehicle = ValetVehicle & {
  buildingId: number;
  /**
   * Set by `car` to 500 plus the vehicle's id, 503 for car 3. It is separate from `ticketNumber`,
   * which the entries give themselves.
   */
  ticketId: number;
  /** The guest whose car it is. */
  guestId?: number;
};

/** By the building's id. */
export const valetSettings = (): Partial<Record<number, ValetSettings>> => ({
  1: {
    paymentRequired: false,
    freeForResidents: false,
    pricing: [
      { duration: 2, price: 0, enabled: true },
      { duration: 4, price: 900, enabled: false },
      { duration: 8, price: 1200, enabled: true },
      { duration: 24, price: 2950, enabled: true },
    ],
  },
});

/**
 * Without further fields the car is checked out, with no dates, key tag or photos, as cars 2, 4
 * and 7 are. An entry with another status has to bring its own `startDate` and `ticketNumber`.
 */
const car = (id: number, licensePlate: string, fields: Partial<DemoVehicle>): DemoVehicle => ({
  id,
  buildingId: 1,
  licensePlate,
  phone: '',
  visitorName: '',
  color: '',
  make: '',
  model: '',
  status: 'checked-out',
  ticketId: 500 + id,
  ticketNumber: '',
  ticketPhotos: null,
  startDate: null,
  endDate: null,
  paid: false,
  serviceFee: 0,
  tip: 0,
  residentName: '',
  residentUnit: '',
  keyTag: null,
  photo: null,
  clientId: null,
  ...fields,
});

const MINUTE = 60_000;
/**
 * A larger number is an earlier time, so `startDate` needs a larger one than `endDate`.
 */
const ago = (minutes: number) => new Date(Date.now() - minutes * MINUTE).toISOString();
/**
 * Car 1 came in 200 minutes ago and its photos are from 198, two minutes after that.
 */
const photosFrom = (minutes: number, ...names: string[]) =>
  names.map((photo) => ({ photo, createdAt: ago(minutes) }));

const [MAYA, LENA] = [101, 110];
/**
 * Guest ids, which go into `guestId` and are numbered separately from the residents' ids in
 * `clientId`.
 */
const [CLARA, ROSA] = [1, 3];

/**
 * `endDate` is already set while a car is requested, in progress or arrived; the two that are
 * checked in have none. The fees are written by hand and fit the settings above if `duration` is
 * read as hours: car 8 stood for 171 minutes, which is over 2 hours, and as the step of 4 is
 * disabled the one of 8 applies, at 1200.
 */
export const vehicles = (): DemoVehicle[] => [
  car(1, 'CK 48213', {
    clientId: MAYA,
    color: 'Blue',
    make: 'Volvo',
    model: 'XC40',
    photo: 'car-blue.jpg',
    status: 'checked-in',
    ticketNumber: '204118',
    startDate: ago(200),
    keyTag: 12,
    ticketPhotos: photosFrom(198, 'car-blue-side.jpg', 'car-scratch.jpg'),
  }),
  car(2, 'MAYA 7', { clientId: MAYA, color: 'Red', make: 'Fiat', model: '500' }),
  car(3, 'JEN 2045', {
    guestId: CLARA,
    color: 'White',
    make: 'Tesla',
    model: 'Model 3',
    status: 'requested',
    ticketNumber: '204121',
    startDate: ago(95),
    endDate: ago(4),
    paid: true,
    keyTag: 31,
  }),
  car(4, 'RD 90577', { guestId: ROSA, make: 'Honda' }),
  car(5, 'BV 11902', {
    clientId: LENA,
    color: 'Black',
    make: 'BMW',
    model: 'i4',
    status: 'in-progress',
    ticketNumber: '204109',
    startDate: ago(540),
    endDate: ago(12),
    serviceFee: 2950,
  }),
  // Two cars of one visitor.
  car(6, 'Q 55 1180', {
    phone: '3125550170',
    visitorName: 'Samuel Ortega',
    color: 'Green',
    make: 'Land Rover',
    model: 'Defender',
    status: 'arrived',
    ticketNumber: '204112',
    startDate: ago(260),
    endDate: ago(21),
    paid: true,
    serviceFee: 1200,
    tip: 500,
    keyTag: 7,
    ticketPhotos: photosFrom(255, 'car-green.jpg'),
    photo: 'car-green.jpg',
  }),
  car(7, 'ORTEGA 2', { phone: '3125550170', visitorName: 'Samuel Ortega', make: 'Jeep' }),
  car(8, 'LX 30016', {
    phone: '3125550171',
    color: 'Silver',
    make: 'Lexus',
    status: 'arrived',
    ticketNumber: '204115',
    startDate: ago(180),
    endDate: ago(9),
    serviceFee: 1200,
  }),
  car(9, 'DZ 64410', {
    phone: '3125550172',
    visitorName: 'Marguerite Featherstonehaugh-Castellanos',
    residentName: 'Maya Okafor',
    residentUnit: '1204',
    color: 'Champagne gold',
    make: 'Mercedes-Benz',
    model: 'E 300 All-Terrain',
    status: 'checked-in',
    ticketNumber: '204123',
    startDate: ago(150),
    keyTag: 102,
  }),
];

/** What residents have paid ahead, in cents, by their ids. */
export const parkingBalances = (): Record<number, number> => ({ [MAYA]: 2550, [LENA]: 0 });

/**
 * The added `clientId` tells to which resident an entry belongs, as `initiator` may be somebody
 * else.
 */
type Entry = ParkingLogEntry & { clientId: number };

export const parkingLog = (): Entry[] => {
  // Relies on `at` returning a string that begins with year, month and day, joined by hyphens.
  const day = at('0:00', -3).slice(0, 10).split('-');
  // Puts the parts in the order month, day, year.
  const date = `${day[1]}/${day[2]}/${day[0]}`;
  // `duration` is plain text and isn't computed, so it must be changed together with the times:
  // 6:10 PM to 10:45 PM is 4 h 35 min.
  return [
    {
      clientId: MAYA,
      initiator: 'Clara Jensen',
      amount: 1200,
      checkin: `${date} 6:10 PM`,
      checkout: `${date} 10:45 PM`,
      duration: '4 h 35 min',
    },
    {
      clientId: MAYA,
      initiator: 'Maya Okafor',
      amount: 1250,
      checkin: `${date} 8:00 AM`,
      checkout: `${date} 11:20 AM`,
      duration: '3 h 20 min',
    },
  ];
};
