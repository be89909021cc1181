import type { ListFilters } from '@/components/filters/listFilters';
import type { SortType } from '@/components/filters/SortPage';
import type { DeliverySlot } from '../data/deliverySlots';
import type { PackageRecord } from '../records';

export type DeliveryGroup = DeliverySlot & { packages: PackageRecord[] };

/** "1002" comes after "201", and "4b" after "4a". `localeCompare` would make one of these each time. */
const { compare } = new Intl.Collator('en', { numeric: true });
const byUnit = (one: PackageRecord, other: PackageRecord) =>
  compare(String(one.residentUnit ?? ''), String(other.residentUnit ?? ''));

const isWanted = ({ residents = [], location }: ListFilters, one: PackageRecord) =>
  (!location || one.location === location) &&
  (residents.length === 0 || residents.includes(String(one.clientId)));

/**
 * The deliveries of a day by the building's slots. One that lies outside of them, as after a change
 * of the business hours, stands under its own hours: somebody waits for it all the same.
 */
export function groupDeliveriesByHours(
  packages: PackageRecord[],
  slots: DeliverySlot[],
  filters: ListFilters,
  sortType: SortType,
): DeliveryGroup[] {
  const groups = new Map<string, DeliveryGroup>();
  for (const one of packages.filter((each) => isWanted(filters, each))) {
    const from = one.deliveryHours ?? 0;
    const own = { start: from, end: one.deliveryHoursEnd ?? from };
    const slot = slots.find(({ start, end }) => start <= from && from < end) ?? own;
    const key = `${slot.start}-${slot.end}`;
    const group = groups.get(key) ?? { ...slot, packages: [] };
    group.packages.push(one);
    groups.set(key, group);
  }
  const direction = sortType === 'asc' ? 1 : -1;
  groups.forEach((group) => group.packages.sort((one, other) => direction * byUnit(one, other)));
  return [...groups.values()].sort((one, other) => one.start - other.start);
}
