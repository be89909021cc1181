import { useState } from 'react';
import type { PackageRecord } from './records';

const stateOf = ({ id, status, deliveryDate, deliveryHours, deliveryType }: PackageRecord) =>
  [id, status, deliveryDate, deliveryHours, deliveryType].join();

/** Which packages are ticked. Once one has been requested or handed over, its tick is gone. */
export function useSelection(packages: PackageRecord[]) {
  const [ticked, setTicked] = useState<string[]>([]);
  const selected = packages.filter((one) => ticked.includes(stateOf(one)));
  const select = (chosen: PackageRecord[]) => setTicked(chosen.map(stateOf));
  const toggle = (one: PackageRecord) =>
    select(selected.includes(one) ? selected.filter((other) => other !== one) : [...selected, one]);
  return { selected, select, toggle };
}
