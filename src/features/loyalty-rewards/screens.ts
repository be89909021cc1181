/** The feature's screens, by the names in the shell's table. `null` is still to come. */
export const loyaltyScreens = {
  Loyalty: null,
  ClaimReward: null,
  MyReward: null,
  LoyaltyActivity: null,
  LoyaltyPointsActivities: null,
  ClaimRewards: null,
  MyRewards: null,
  LoyaltyLeaderboard: null,
  ActivityHistory: null,
  RewardsTabNavigator: null,
};
