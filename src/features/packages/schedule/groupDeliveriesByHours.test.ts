import type { ListFilters } from '@/components/filters/listFilters';
import type { SortType } from '@/components/filters/SortPage';
import type { PackageRecord } from '../records';
import { groupDeliveriesByHours } from './groupDeliveriesByHours';

const delivery = (id: number, deliveryHours: number, residentUnit: string): PackageRecord => ({
  id,
  clientId: id,
  buildingId: 1,
  status: 'Requested',
  deliveryHours,
  deliveryHoursEnd: deliveryHours + 60,
  residentUnit,
  location: id === 1 ? 'Cold Storage' : 'Front Desk',
});
const SLOTS = [
  { start: 540, end: 660 },
  { start: 660, end: 780 },
];
const DAY = [
  delivery(1, 540, '1002'),
  delivery(2, 600, '201'),
  delivery(3, 660, '4'),
  delivery(4, 1140, '5'),
];

test.each<[string, ListFilters, SortType, string]>([
  ['all, lowest unit first', {}, 'asc', '540-660: 201 1002, 660-780: 4, 1140-1200: 5'],
  ['highest unit first', {}, 'desc', '540-660: 1002 201, 660-780: 4, 1140-1200: 5'],
  ['one place', { residents: [], location: 'Cold Storage' }, 'asc', '540-660: 1002'],
  ['some residents', { residents: ['2', '4'], location: '' }, 'asc', '540-660: 201, 1140-1200: 5'],
])('puts deliveries into their slots: %s', (_, filters, sortType, expected) => {
  const groups = groupDeliveriesByHours(DAY, SLOTS, filters, sortType).map(
    ({ start, end, packages }) =>
      `${start}-${end}: ${packages.map((one) => one.residentUnit).join(' ')}`,
  );
  expect(groups.join(', ')).toBe(expected);
});
