/* What other features draw of the rewards, and the step that they run after a rewarded action. */
export { lookAtRewards } from './api';
export { CustomToolTip } from './CustomToolTip';
export { Congratulations } from './Congratulations';
export { RewardPoints } from './RewardPoints';
export { useAvailableRewardPoints } from './data/useAvailableRewardPoints';
export { useReward } from './useReward';
