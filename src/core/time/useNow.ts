import { useEffect, useState } from 'react';

const STEP = 15_000;

/** The time, for what changes while somebody waits in front of it: minutes to go, hours gone by. */
export function useNow() {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), STEP);
    return () => clearInterval(timer);
  }, []);
  return now;
}
