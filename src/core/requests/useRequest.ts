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
 * there stays while the same loads anew, but never stands in for the answer to another key. While
 * the key is null, nothing loads.
 */
export function useRequest<Answer>(request: () => Promise<Answer>, key: unknown = '') {
  const [outcome, setOutcome] = useState<Outcome<Answer>>();
  /** The key whose answer is being loaded anew. */
  const [reloading, setReloading] = useState<{ key: unknown } | null>(null);
  const run = useLatest();

  const load = () =>
    run(
      request,
      (data) => {
        setOutcome({ key, data, error: '' });
        setReloading(null);
      },
      (failure) => {
        const error = failureText(failure);
        setOutcome((before) => ({
          key,
          data: before && before.key === key ? before.data : undefined,
          error,
        }));
        setReloading(null);
      },
    );

  const reload = () => {
    setReloading({ key });
    return load();
  };

  const [isRefreshing, setIsRefreshing] = useState(false);
  /** For a list that is pulled down: only then it makes room for a spinner, not when it loads by itself. */
  const refresh = async () => {
    setIsRefreshing(true);
    await reload();
    setIsRefreshing(false);
  };

  const start = useEffectEvent(() => {
    if (key !== null) void load();
  });
  useEffect(() => {
    start();
  }, [key]);

  const fresh = outcome?.key === key ? outcome : undefined;
  const isReloading = reloading !== null && reloading.key === key;
  const isLoading = key !== null && (isReloading || !fresh);
  const error = isLoading ? '' : (fresh?.error ?? '');
  return { data: fresh?.data, error, isLoading, reload, refresh, isRefreshing };
}
