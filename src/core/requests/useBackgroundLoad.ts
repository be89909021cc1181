import { useEffect, useEffectEvent } from 'react';
import { watchSession } from '@/core/store';
import { askAgain } from './askAgain';

type BackgroundLoad<Key, Answer> = {
  /** Loads when the screen opens and whenever this changes; null means that there is no reason. */
  key: Key | null;
  load: (key: Key) => Promise<Answer>;
  onAnswer: (answer: Answer) => void;
  /** Told once, after the first try. */
  onFailure?: (failure: unknown) => void;
};

/** Loads something beside what the screen shows. After a failure it asks again until it is there. */
export function useBackgroundLoad<Key extends string | number, Answer>({
  key,
  load,
  onAnswer,
  onFailure = () => {},
}: BackgroundLoad<Key, Answer>) {
  const start = useEffectEvent(async (known: Key, isWanted: () => boolean) => {
    const ask = () => load(known);
    const answer = await ask().catch((failure) => {
      if (isWanted()) onFailure(failure);
      return askAgain(ask, isWanted);
    });
    if (isWanted()) onAnswer(answer);
  });
  useEffect(() => {
    if (key === null) return;
    const isSameSession = watchSession();
    let hasEnded = false;
    start(key, () => !hasEnded && isSameSession());
    return () => {
      hasEnded = true;
    };
  }, [key]);
}
