import { useEffect, useEffectEvent, useState } from 'react';
import { serverNow } from '@/core/time/clock';
import { appState } from '@/platform/appState';

/** The whole seconds that are left. The clock decides, also after a time in the background. */
export function useTimer(seconds: number, onExpire?: () => void) {
  const [deadline] = useState(() => serverNow() + seconds * 1000);
  const [counter, setCounter] = useState(seconds);

  useEffect(() => {
    const count = () => setCounter(Math.max(0, Math.round((deadline - serverNow()) / 1000)));
    const ticker = setInterval(count, 1000);
    const stopListening = appState.onChange((state) => state === 'active' && count());
    return () => {
      clearInterval(ticker);
      stopListening();
    };
  }, [deadline]);

  const expire = useEffectEvent(() => onExpire?.());
  useEffect(() => {
    if (counter === 0) expire();
  }, [counter]);

  return counter;
}

/** "05 min 00 sec". */
export function formatTimerCountdown(seconds: number) {
  const [minutes, rest] = [Math.floor(seconds / 60), seconds % 60].map((part) =>
    String(part).padStart(2, '0'),
  );
  return `${minutes} min ${rest} sec`;
}
