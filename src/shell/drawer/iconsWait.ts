import { createContext } from 'react';

/** A browser would ask for the pictures of a menu that nobody has opened, before those of the page. */
export const IconsWait = createContext(false);
