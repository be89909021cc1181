import type { ClaimableReward } from '../records';

type Bounds = Pick<ClaimableReward, 'minimumValue' | 'maximumValue'>;

/** Absent, 0 or no number means that there is no bound. */
const toBound = (dollars: Bounds['minimumValue']) =>
  Math.round(parseFloat(String(dollars)) * 100) || undefined;

/** Why so many cents can't be claimed, in the resident's words; empty when they can. */
export function getClaimProblem(
  cents: number,
  { minimumValue, maximumValue }: Bounds,
  balance = Infinity,
) {
  const [minimum = -Infinity, maximum = Infinity] = [toBound(minimumValue), toBound(maximumValue)];
  if (cents < minimum) {
    return `The redemption value cannot be less than the minimum value ($${minimumValue})`;
  }
  if (cents > maximum) {
    return `The redemption value cannot be greater than the maximum value ($${maximumValue})`;
  }
  return cents > balance ? "Redemption value couldn't be more than your current balance" : '';
}
