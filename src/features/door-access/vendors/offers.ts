import { isInDoubt, RequestFailure } from '@/core/requests/failures';
import { isTeam } from '@/core/session/roles';
import { VENDORS, type VendorKey } from './registry';
import { Refusal, type Situation, type Vendor } from './vendor';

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

export const NO_ANSWER = 'There was no answer. Please try again.';

/** What a person reads. The words for a refusal aren't for those who are offline or got no answer. */
export function textOfFailure(failure: unknown, refusal = '', lost = NO_ANSWER) {
  if (failure instanceof Refusal) return failure.message;
  if (!refusal || !(failure instanceof RequestFailure)) return refusal;
  if (failure.outcome === 'unsent') return failure.message;
  return isInDoubt(failure) ? lost : refusal;
}
