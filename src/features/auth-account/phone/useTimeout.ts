import { useEffect, useEffectEvent, useState } from 'react';

/** Runs the newest `callback` once, `delay` milliseconds after the first drawing or a `reset`. */
export function useTimeout(callback: () => void, delay: number) {
  const [start, setStart] = useState({ isWanted: true });
  const run = useEffectEvent(callback);

  useEffect(() => {
    if (!start.isWanted) return;
    const timer = setTimeout(() => run(), delay);
    return () => clearTimeout(timer);
  }, [start, delay]);

  return {
    reset: () => setStart({ isWanted: true }),
    clear: () => setStart({ isWanted: false }),
  };
}
