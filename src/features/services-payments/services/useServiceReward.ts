import { useAvailableRewardPoints } from '@/features/loyalty-rewards';

/** The points for a service: more for the first one that somebody books. */
export function useServiceReward() {
  const first = useAvailableRewardPoints('service:sign-up:first');
  const further = useAvailableRewardPoints('service:sign-up');
  return first.isActiveCurrentReward ? first : further;
}
