import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { useCloseScreen } from './useCloseScreen';

const opened = new Set<string>();

/**
 * A browser can step forward to a screen that was closed. Its call is over by then, and must not be
 * placed once more: the screen closes again.
 */
export function OnlyOnce({ children }: { children: ReactNode }) {
  const { key } = useRoute();
  const [isOver] = useState(() => opened.has(key));
  const close = useEffectEvent(useCloseScreen());
  useEffect(() => {
    opened.add(key);
    if (isOver) close();
  }, [key, isOver]);
  return isOver ? null : children;
}
