import { selectBuildingFeedFlags } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import type { ActivityAlias } from '../records';
import { selectLoyaltySettings } from '../state/loyalty';
import { selectRewardsData } from '../state/rewards';

/** Whether an activity can earn points now. It can change at any reload of the rewards. */
export function useAvailableRewardPoints(alias: ActivityAlias) {
  const rewards = useAppSelector(selectRewardsData);
  const settings = useAppSelector(selectLoyaltySettings);
  const { loyaltyAvailable } = useAppSelector(selectBuildingFeedFlags);

  const currentReward = rewards.find(({ activity }) => activity.alias === alias);
  const isActiveCurrentReward = currentReward?.status === 'active';
  return {
    currentReward,
    isActiveCurrentReward,
    loyaltyAvailable,
    isAvailableRewardPoints:
      settings?.isLoyaltySystemEnabled &&
      settings.isPointsAccumulationEnabled &&
      loyaltyAvailable &&
      isActiveCurrentReward &&
      currentReward,
  };
}

export type AvailableRewardPoints = ReturnType<typeof useAvailableRewardPoints>;
