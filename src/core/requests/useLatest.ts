import { useEffect, useRef } from 'react';
import { watchSession } from '@/core/store';

/**
 * Runs requests of which only the newest counts: the answer of an earlier one, and one that comes
 * after the screen or the session has ended, is dropped.
 */
export function useLatest() {
  const newest = useRef(0);
  const isThere = useRef(true);
  useEffect(() => {
    // Fast refresh ends and starts the effects of a screen that stays.
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);
  return async function run<Answer>(
    request: () => Promise<Answer>,
    onAnswer: (answer: Answer) => void,
    onFailure: (failure: unknown) => void = () => {},
  ) {
    if (!isThere.current) return;
    const number = ++newest.current;
    const isSameSession = watchSession();
    const isWanted = () => isThere.current && number === newest.current && isSameSession();
    try {
      const answer = await request();
      if (isWanted()) onAnswer(answer);
    } catch (failure) {
      if (isWanted()) onFailure(failure);
    }
  };
}
