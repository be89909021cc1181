import { useEffect, useState } from 'react';

export type LoadState = 'loading' | 'shown' | 'failed';

/** After this time, in milliseconds, a person may try again. */
const LIMIT = 30_000;

/**
 * What has become of something from outside: a page, a picture, a video. One that gives no answer
 * counts as failed, yet is welcome when it comes late after all. Whatever draws it takes `attempt` as
 * its key, so that `retry` begins anew.
 */
export function useLoadState(initialState: LoadState = 'loading') {
  const [state, setState] = useState(initialState);
  const [attempt, setAttempt] = useState(0);
  const [isLate, setIsLate] = useState(false);

  const start = () => {
    setState('loading');
    setIsLate(false);
  };
  useEffect(() => {
    if (state !== 'loading') return;
    const timer = setTimeout(() => setIsLate(true), LIMIT);
    return () => clearTimeout(timer);
  }, [state, attempt]);

  return {
    state: state === 'loading' && isLate ? 'failed' : state,
    attempt,
    onStart: start,
    // A page with an error status "loads" too, after it has failed.
    onLoad: () => setState((before) => (before === 'loading' ? 'shown' : before)),
    onError: () => setState('failed'),
    retry: () => {
      start();
      setAttempt((count) => count + 1);
    },
  };
}
