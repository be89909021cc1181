import { onSessionEnd } from '@/core/store';
import { createShared } from '@/core/store/createShared';

type Congratulation = {
  /** Marked as congratulated for once this shows. */
  activityId?: number;
  text: string;
  /** What the person comes to once they have read it. */
  next?: () => void;
};

/** Those that nobody has read yet. The app shows the first one, above whatever is open. */
const waiting = createShared<readonly Congratulation[]>([]);
onSessionEnd(() => waiting.set([]));

export const congratulate = (...news: Congratulation[]) => waiting.set([...waiting.get(), ...news]);

export const isWaiting = (activityId: number) =>
  waiting.get().some((one) => one.activityId === activityId);

export function closeCongratulation() {
  const [first, ...others] = waiting.get();
  waiting.set(others);
  first?.next?.();
}

export const useCongratulation = (): Congratulation | undefined => waiting.useValue().at(0);
