import { useReward } from '@/features/loyalty-rewards';

/** The first booking of its kind earns more than the next ones. */
export function useReservationReward(isFree: boolean) {
  const first = useReward(isFree ? 'amenity:free:first' : 'amenity:paid:first');
  const usual = useReward(isFree ? 'amenity:free' : 'amenity:paid');
  return first.isActiveCurrentReward ? first : usual;
}
