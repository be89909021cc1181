import type { ActivityAlias } from '../../src/features/loyalty-rewards/records.ts';

const activity = (
  id: number,
  alias: ActivityAlias,
  points: number,
  name: string,
  action: string,
) => ({
  id,
  alias,
  points,
  name,
  usageLimitTimes: 1,
  actionDescription: `${action} and earn \${points} points.`,
});

export const activities = () => [
  activity(1, 'community-essentials:open', 10, 'Know your building', 'Open the building page'),
  activity(2, 'perks:open', 10, 'Discover a perk', 'Look at a perk of the neighborhood'),
  activity(3, 'pay-rent:fulfill', 50, 'Pay rent in the app', 'Pay your rent here'),
  activity(4, 'packages:open-details', 10, 'Check a package', 'Open the details of a package'),
  activity(5, 'maintenance:request', 20, 'Report a repair', 'Send a maintenance request'),
  activity(6, 'event:sign-up', 30, 'Join an event', 'Sign up to an event'),
  activity(7, 'guest-management:add-guest', 20, 'Add a guest', 'Add a guest'),
  activity(8, 'survey:complete', 20, 'Answer a survey', 'Answer a survey'),
];

/** By building. */
export const loyaltySettings = (): Record<number, Record<string, unknown>> => ({
  1: { isLoyaltySystemEnabled: true, isPointsAccumulationEnabled: true },
});
