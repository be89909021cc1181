import { useReward } from '@/features/loyalty-rewards';

/** The points for a service: more for the first one that somebody books. */
export function useServiceReward() {
  const first = useReward('service:sign-up:first');
  const further = useReward('service:sign-up');
  return first.isActiveCurrentReward ? first : further;
}
