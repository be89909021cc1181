import { useEffect, useState } from 'react';
import { whenIdle } from '@/platform/whenIdle';

/** True once the app has nothing more urgent to do: what the first screen doesn't need comes then. */
export function useIdle() {
  const [isIdle, setIsIdle] = useState(false);
  useEffect(() => whenIdle(() => setIsIdle(true)), []);
  return isIdle;
}
