import { createContext, use, useState, useSyncExternalStore, type ReactNode } from 'react';

/** How far the home page is scrolled, in points. */
function createScroll() {
  let position = 0;
  const listeners = new Set<() => void>();
  return {
    get: () => position,
    set(next: number) {
      position = next;
      listeners.forEach((listener) => listener());
    },
    listen(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

const ScrollContext = createContext(createScroll());

/** The home page writes its position in here, and its header follows. */
export function ScrollProvider({ children }: { children: ReactNode }) {
  const [scroll] = useState(createScroll);
  return <ScrollContext value={scroll}>{children}</ScrollContext>;
}

export const useScrollContext = () => use(ScrollContext);

/** From 0 at the top of the page to 1 at the given position and below it. */
export function useScrolledShare(end: number) {
  const { get, listen } = useScrollContext();
  return useSyncExternalStore(listen, () => Math.min(1, Math.max(0, get() / end)));
}
