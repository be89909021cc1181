import { createContext, use, useState, type ReactNode } from 'react';
import { createShared } from '@/core/store/createShared';

/** How far the home page has gone under its header: from 0 at the page's top to 1. */
const createScroll = () => createShared(0);

const ScrollContext = createContext(createScroll());

/** The home page writes its position in here, and its header follows. */
export function ScrollProvider({ children }: { children: ReactNode }) {
  const [scroll] = useState(createScroll);
  return <ScrollContext value={scroll}>{children}</ScrollContext>;
}

export const useScrollContext = () => use(ScrollContext);

/** Further down, the header stays as it is and needn't be drawn anew. */
const END = 100;

export const shareOf = (position: number) => Math.min(1, Math.max(0, position / END));
