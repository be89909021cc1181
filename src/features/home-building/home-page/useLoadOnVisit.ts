import { useEffect, useEffectEvent, useState } from 'react';
import { useOnVisit } from '../useOnVisit';

/**
 * For widgets that load their own data: when they first show, and on each further visit of the page
 * on which that is due. Failures stay silent, since the next visit asks again. Tells whether an
 * answer, good or bad, has come.
 */
export function useLoadOnVisit(isDue: () => boolean, load: () => Promise<unknown>) {
  const [hasAnswered, setHasAnswered] = useState(false);

  const visit = () => {
    if (!isDue()) return;
    const end = () => setHasAnswered(true);
    load().then(end, end);
  };
  const start = useEffectEvent(visit);
  useEffect(() => start(), []);
  useOnVisit(visit);
  return hasAnswered;
}
