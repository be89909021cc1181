import { useEffect, useRef, type RefObject } from 'react';

type Scroller = { scrollToEnd: (options: { animated: boolean }) => void };

/** How long the rows at the end may take to be drawn. Later on, nobody is moved any more. */
const DRAWING = 2000;

/**
 * Leads a list to its end with each new value. Most rows there are drawn only then, and move the end on:
 * the function that it gives follows, whenever the list's height changes.
 */
export function useEndAfter(list: RefObject<Scroller | null>, value: number) {
  const until = useRef(0);
  const follow = () => {
    if (Date.now() < until.current) list.current?.scrollToEnd({ animated: false });
  };
  useEffect(() => {
    if (value === 0) return;
    until.current = Date.now() + DRAWING;
    list.current?.scrollToEnd({ animated: false });
  }, [list, value]);
  return follow;
}
