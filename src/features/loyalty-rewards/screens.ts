import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. */
export const loyaltyScreens = {
  Loyalty: page(() => import('./dashboard/Loyalty'), 'Loyalty'),
  LoyaltyActivity: page(() => import('./activities/LoyaltyActivity'), 'LoyaltyActivity'),
  LoyaltyPointsActivities: page(
    () => import('./activities/LoyaltyPointsActivities'),
    'LoyaltyPointsActivities',
  ),
  RewardsTabNavigator: page(() => import('./rewards/RewardsTabNavigator'), 'RewardsTabNavigator'),
  ClaimReward: page(() => import('./rewards/ClaimReward'), 'ClaimReward'),
  MyReward: page(() => import('./rewards/MyReward'), 'MyReward'),
  LoyaltyLeaderboard: page(() => import('./standings/LoyaltyLeaderboard'), 'LoyaltyLeaderboard'),
  ActivityHistory: page(() => import('./standings/ActivityHistory'), 'ActivityHistory'),
};
