import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLUE_500,
  COLOR_GREEN_200,
  COLOR_GREEN_500,
  COLOR_GREY_200,
  COLOR_ORANGE_500,
  COLOR_PURPLE_500,
  COLOR_RED_200,
  COLOR_RED_500,
} from '@/components/theme/tokens';
import { formatInZone, timeOf } from '@/core/time/zones';
import type { ValetAction, ValetVehicle, ValetVehicleStatus } from '../records';

/** A new car is sent with these fields, in this order. */
export const emptyVehicle: ValetVehicle = {
  id: 0,
  phone: '',
  visitorName: '',
  licensePlate: '',
  color: '',
  make: '',
  model: '',
  status: 'requested',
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
};

/** What a valet does next with a car. */
export const NEXT_STEPS: Record<ValetVehicleStatus, { label: string; action: ValetAction }> = {
  'checked-out': { label: 'Check In Vehicle', action: 'check-in' },
  'checked-in': { label: 'Request and Assign to me', action: 'request' },
  requested: { label: 'In Progress', action: 'assign' },
  'in-progress': { label: 'Ready for Pickup', action: 'arrive' },
  arrived: { label: 'Checkout', action: 'check-out' },
};

const CHIPS: Partial<Record<string, { background: string; label: string }>> = {
  'checked-out': { background: COLOR_GREY_200, label: COLOR_BLACK_500 },
  'checked-in': { background: COLOR_GREEN_500, label: COLOR_BASE_WHITE },
  requested: { background: COLOR_ORANGE_500, label: COLOR_BASE_WHITE },
  'in-progress': { background: COLOR_PURPLE_500, label: COLOR_BASE_WHITE },
  arrived: { background: COLOR_BLUE_500, label: COLOR_BASE_WHITE },
  paid: { background: COLOR_GREEN_200, label: COLOR_GREEN_500 },
  'not-paid': { background: COLOR_RED_200, label: COLOR_RED_500 },
};

/** The colours of a state's chip; none for a state that the app doesn't know. */
export const getColoredBackground = (key: string) => CHIPS[key]?.background;
export const getColoredLabel = (key: string) => CHIPS[key]?.label;

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** How long something has been going on. The phone's clock may be a little behind the server's. */
export function timeAgo(moment: string | number, now: number) {
  const passed = Math.max(0, now - timeOf(moment));
  const count = (unit: number) => Math.floor(passed / unit);
  if (passed < MINUTE) return `${count(SECOND)} sec ago`;
  if (passed < HOUR) return `${count(MINUTE)} min ago`;
  const [unit, name] = passed < DAY ? [HOUR, 'hour'] : [DAY, 'day'];
  return `${count(unit)} ${name}${count(unit) === 1 ? '' : 's'} ago`;
}

/** "3:05 PM", and the day when that isn't today: a car may stay for days. */
export function momentText(moment: string | number, zone: string, today: string) {
  const isToday = formatInZone(moment, 'yyyy-MM-dd', zone) === today;
  return formatInZone(moment, isToday ? 'h:mm a' : 'h:mm a, MMM d', zone);
}

export const convertPriceToDecimal = (cents: number) => (cents / 100).toFixed(2);

export const carMarks = [
  'Audi',
  'BMW',
  'Mercedes-Benz',
  'Toyota',
  'Honda',
  'Ford',
  'Chevrolet',
  'Volkswagen',
  'Nissan',
  'Hyundai',
  'Kia',
  'Subaru',
  'Mazda',
  'Volvo',
  'Jaguar',
  'Fiat',
  'Jeep',
  'Tesla',
  'Porsche',
  'Cadillac',
  'Lexus',
  'Infiniti',
  'Acura',
  'Land Rover',
  'Maserati',
  'Bentley',
  'Ferrari',
  'Rolls-Royce',
].map((make) => ({ label: make, value: make }));
