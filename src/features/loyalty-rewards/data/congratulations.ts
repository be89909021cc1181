import { useSyncExternalStore } from 'react';
import { onSessionEnd } from '@/core/store';

export type Congratulation = {
  /** Marked as congratulated for once this shows. */
  activityId?: number;
  text: string;
  /** What the person comes to once they have read it. */
  next?: () => void;
};

/** Those that nobody has read yet. The app shows the first one, above whatever is open. */
let waiting: readonly Congratulation[] = [];
const listeners = new Set<() => void>();

function set(next: readonly Congratulation[]) {
  waiting = next;
  listeners.forEach((tell) => tell());
}
onSessionEnd(() => set([]));

export const congratulate = (...news: Congratulation[]) => set([...waiting, ...news]);

export const isWaiting = (activityId: number) =>
  waiting.some((one) => one.activityId === activityId);

export function closeCongratulation() {
  const [first, ...others] = waiting;
  set(others);
  first?.next?.();
}

export const useCongratulation = (): Congratulation | undefined =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => waiting[0],
  );
