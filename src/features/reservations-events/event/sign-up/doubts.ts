import { createShared, onSessionEnd } from '@/core/store';

/**
 * Events that somebody may be signed up for, and have paid. Until the server has told, there is nothing
 * to press twice, also when they leave the page and come back.
 */
const doubts = createShared<readonly number[]>([]);
onSessionEnd(() => doubts.set([]));

export function useDoubt(id: number) {
  const isInDoubt = doubts.useValue().includes(id);
  const setIsInDoubt = (isIt: boolean) => {
    const others = doubts.get().filter((other) => other !== id);
    if (isIt || others.length < doubts.get().length) doubts.set(isIt ? [...others, id] : others);
  };
  return [isInDoubt, setIsInDoubt] as const;
}
