import { useAppDispatch } from '@/core/store';
import { completeRewardActivity } from './data/completeRewardActivity';
import { useAvailableRewardPoints } from './data/useAvailableRewardPoints';
import type { ActivityAlias } from './records';

/**
 * What an activity can earn. A screen calls `complete` once it is done. The app congratulates by
 * itself; `next` runs when that is closed, or at once where there is nothing to congratulate for.
 */
export function useReward(alias: ActivityAlias) {
  const dispatch = useAppDispatch();
  const reward = useAvailableRewardPoints(alias);
  return {
    ...reward,
    complete: (next?: () => void) => void dispatch(completeRewardActivity(reward, next)),
  };
}
