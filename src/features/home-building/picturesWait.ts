import { createContext } from 'react';

/** Pictures that are out of sight, further down or aside, wait until somebody moves towards them. */
export const PicturesWait = createContext(false);
