import { useEffect, useEffectEvent, useState } from 'react';
import { failureText, unlessDone } from '@/core/requests/failures';
import { claimNextLevel, getClientLoyaltyDetails } from '../api';
import { useLoyaltyDetails } from '../data/useLoyaltyDetails';
import type { LoyaltyLevel } from '../records';

/** The resident's account. As soon as the points reach the next level, that is claimed, one after the other. */
export function useLoyaltyAccount(levels: LoyaltyLevel[] = []) {
  const { data: details, error, reload } = useLoyaltyDetails();
  const [hasClimbed, setHasClimbed] = useState(false);

  const { loyaltyPoints: points = 0, loyaltyLevel: level = 0 } = details ?? {};
  const next = levels.at(level + 1);
  const isReached =
    (points > 0 || level > 0) && next !== undefined && points >= next.pointsRequired;

  const climb = useEffectEvent(() =>
    claimNextLevel()
      .catch(unlessDone(getClientLoyaltyDetails))
      .then(
        ({ data }) => setHasClimbed((before) => before || data.loyaltyLevel > level),
        (failure) => console.warn('The next level could not be claimed:', failureText(failure)),
      ),
  );
  useEffect(() => {
    // Where the level stays, claiming it again at once would never end.
    if (isReached) void climb();
  }, [isReached, level, points]);

  return { details, error, reload, hasClimbed, setHasClimbed };
}
