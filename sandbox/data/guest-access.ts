/*
 * Makes four sample guests of resident 101, each a full set of defaults overlaid with the few
 * fields that differ. Because `guests` is a function, the start and end times are worked out again
 * on each call, and callers get new objects that they may change freely.
 */
import { at } from '../clock.ts';

/** A guest as the server keeps it, with the resident it belongs to. */
export type DemoGuest = {
  id: number;
  clientId: number;
  name: string;
  email: string | null;
  phone: number | null;
  keyAccess: boolean;
  banned: boolean;
  parkingBalanceSharing: boolean;
  [field: string]: unknown;
};

/**
 * `fields` is spread last and so wins over the defaults, `clientId` included. Guest 3 passes no
 * times and keeps 9:00 to 17:00.
 */
const guest = (id: number, name: string, fields: Partial<DemoGuest>): DemoGuest => ({
  id,
  clientId: 101,
  name,
  email: '',
  phone: null,
  company: '',
  type: 'Friend',
  notes: '',
  avatar: '',
  mode: 'daily',
  startTime: at('9:00'),
  endTime: at('17:00'),
  periodicity: [],
  monthlyPermission: '',
  keyAccess: false,
  banned: false,
  parkingBalanceSharing: false,
  ...fields,
});

export const guests = (): DemoGuest[] => [
  guest(1, 'Clara Jensen', {
    email: 'visitor@example.com',
    phone: 3125550161,
    mode: 'custom',
    startTime: at('15:00', 1),
    endTime: at('11:00', 4),
    keyAccess: true,
    parkingBalanceSharing: true,
  }),
  guest(2, 'Benedikt Wolf', {
    phone: 3125550162,
    company: 'Pawsome Walks',
    type: 'Dog Walker',
    notes: 'Biscuit is shy. Please use the side entrance.',
    mode: 'weekly',
    periodicity: [1, 3, 5],
    startTime: at('12:00'),
    endTime: at('14:00'),
  }),
  guest(3, 'Rosa Delgado', {
    type: 'Housekeeper',
    mode: 'monthly',
    monthlyPermission: 'Every first Tuesday of the month',
  }),
  guest(4, 'Victor Hale', { type: 'Other', banned: true }),
];
