import { useEffect, useEffectEvent } from 'react';
import { useLatest } from './useRequest';

type BackgroundLoad<Key, Answer> = {
  /** Loads when the screen opens and whenever this changes; null means that there is no reason. */
  key: Key | null;
  load: (key: Key) => Promise<Answer>;
  onAnswer: (answer: Answer) => void;
  onFailure: (failure: unknown) => void;
};

/** Loads something beside what the screen shows. */
export function useBackgroundLoad<Key extends string | number, Answer>({
  key,
  load,
  onAnswer,
  onFailure,
}: BackgroundLoad<Key, Answer>) {
  const run = useLatest();
  const start = useEffectEvent((known: Key) => {
    run(() => load(known), onAnswer, onFailure);
  });
  useEffect(() => {
    if (key !== null) start(key);
  }, [key]);
}
