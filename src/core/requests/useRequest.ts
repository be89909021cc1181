import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { watchSession } from '@/core/store';
import { failureText } from './failures';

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

type Outcome<Answer> = { key: unknown; data?: Answer; error: string };

/**
 * Loads what a screen shows: when it opens, again whenever `key` changes, and on `reload`. What was
 * there stays while it loads anew.
 */
export function useRequest<Answer>(request: () => Promise<Answer>, key: unknown = '') {
  const [outcome, setOutcome] = useState<Outcome<Answer>>();
  const [isReloading, setIsReloading] = useState(false);
  const run = useLatest();

  const load = () =>
    run(
      request,
      (data) => {
        setOutcome({ key, data, error: '' });
        setIsReloading(false);
      },
      (failure) => {
        setOutcome((before) => ({ key, data: before?.data, error: failureText(failure) }));
        setIsReloading(false);
      },
    );

  const reload = () => {
    setIsReloading(true);
    return load();
  };

  const start = useEffectEvent(load);
  useEffect(() => {
    start();
  }, [key]);

  const isLoading = isReloading || !outcome || outcome.key !== key;
  return { data: outcome?.data, error: isLoading ? '' : outcome.error, isLoading, reload };
}
