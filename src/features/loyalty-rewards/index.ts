/* What other features draw of the rewards, and the step that they run after a rewarded action. */
export { CustomToolTip } from './CustomToolTip';
export { DialogNotification } from './DialogNotification';
export { RewardPoints } from './RewardPoints';
export { completeRewardActivity } from './data/completeRewardActivity';
export { useAvailableRewardPoints } from './data/useAvailableRewardPoints';
export { useReward } from './useReward';
