import { useEffect, useEffectEvent } from 'react';
import { useLatest } from './useRequest';

type BackgroundLoad<Answer> = {
  /** Loads when the screen opens and whenever this changes; null means that there is no reason. */
  key: string | number | null;
  load: () => Promise<Answer>;
  onAnswer: (answer: Answer) => void;
  onFailure: (failure: unknown) => void;
};

/** Loads something beside what the screen shows. */
export function useBackgroundLoad<Answer>(given: BackgroundLoad<Answer>) {
  const run = useLatest();
  const start = useEffectEvent(() => {
    run(given.load, given.onAnswer, given.onFailure);
  });
  useEffect(() => {
    if (given.key !== null) start();
  }, [given.key]);
}
