import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { failureText } from '@/core/requests/failures';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useLatest } from '@/core/requests/useRequest';
import { claimNextLevel, getClientLoyaltyDetails } from '../api';
import type { LoyaltyDetails, LoyaltyLevel } from '../records';

/**
 * The resident's account, loaded anew at each visit. As soon as the points reach the next level, that
 * is claimed, one after the other.
 */
export function useLoyaltyAccount(levels: LoyaltyLevel[] = []) {
  const [details, setDetails] = useState<LoyaltyDetails>();
  const [error, setError] = useState('');
  const [hasClimbed, setHasClimbed] = useState(false);
  const isClaiming = useRef(false);
  const run = useLatest();

  const load = async () => {
    // A claim brings the newest account along.
    if (isClaiming.current) return;
    setError('');
    await run(
      getClientLoyaltyDetails,
      ({ data }) => setDetails(data),
      (failure) => setError(failureText(failure)),
    );
  };

  const claim = async () => {
    isClaiming.current = true;
    await run(
      claimNextLevel,
      ({ data }) => {
        isClaiming.current = false;
        // Where the level stayed, claiming it again at once would never end.
        if (data.loyaltyLevel <= level) return;
        setDetails(data);
        setHasClimbed(true);
      },
      (failure) => {
        isClaiming.current = false;
        console.warn('The next level could not be claimed:', failureText(failure));
      },
    );
  };

  const start = useEffectEvent(load);
  useEffect(() => void start(), []);
  useOnReturn(load);

  const { loyaltyPoints: points = 0, loyaltyLevel: level = 0 } = details ?? {};
  const next = levels.at(level + 1);
  const isReached =
    (points > 0 || level > 0) && next !== undefined && points >= next.pointsRequired;
  const climb = useEffectEvent(claim);
  useEffect(() => {
    // Each account that arrives is looked at once: a claim that fails waits for the next visit.
    if (isReached) void climb();
  }, [isReached, details]);

  return { details, error, load, hasClimbed, setHasClimbed };
}
