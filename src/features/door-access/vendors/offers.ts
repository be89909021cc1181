import { isTeam } from '@/core/session/roles';
import { VENDORS, type VendorKey } from './registry';
import type { Situation, Vendor } from './vendor';

export const isInstalled = ({ isInstalled: check = () => true }: Vendor) => check();

type Rule = (vendor: Vendor, situation: Situation) => boolean;
const vendorsThat = (rule: Rule) => (keys: readonly VendorKey[], situation: Situation) =>
  keys
    // The team has one vendor only.
    .filter((key) => key === 'saltoSpace' || !isTeam(situation.user?.user?.role))
    .map((key) => ({ key, vendor: VENDORS[key] }))
    .filter(({ vendor }) => rule(vendor, situation));

/** The vendors that this person can use in this building, in the order of the keys. */
export const offeredVendors = vendorsThat((vendor, situation) => vendor.isOffered(situation));

/** Those among which the login window lets choose. */
export const listedVendors = vendorsThat((vendor, situation) =>
  (vendor.isListed ?? vendor.isOffered)(situation),
);
