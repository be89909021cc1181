import { useEffect, useEffectEvent } from 'react';
import type { IsDue } from './Answer';
import type { Question } from './records';
import { useRequest } from './useRequest';

type BackgroundLoad<Key, Answer> = {
  /** Loads when the screen opens and whenever this changes; null means that there is no reason. */
  key: Key | null;
  load: (key: Key) => Promise<Answer>;
  /** Whether it loads anew on a return to the app: always, unless this says no. */
  isDue?: IsDue<Answer>;
  onAnswer?: (answer: Answer) => void;
  /** Told after the first try, and not again by those that follow by themselves. */
  onFailure?: (error: string) => void;
};

/**
 * Loads something beside what the screen shows, such as what a slice holds for many screens. With a key
 * like `['maintenance/emergencies', buildingId]` it also follows each change of such records, and loads
 * anew on each return to the app.
 */
export function useBackgroundLoad<Key extends Question, Answer>({
  key,
  load,
  isDue,
  onAnswer = () => {},
  onFailure = () => {},
}: BackgroundLoad<Key, Answer>) {
  const { data, error } = useRequest(() => load(key as Key), key, { isDue });
  const take = useEffectEvent(onAnswer);
  useEffect(() => {
    if (data !== undefined) take(data);
  }, [data]);
  const tell = useEffectEvent(() => onFailure(error));
  const isMissing = error !== '';
  useEffect(() => {
    if (isMissing) tell();
  }, [isMissing]);
}
