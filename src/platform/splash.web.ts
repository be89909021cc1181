import { beginStart } from './whenIdle';

let endStart = () => {};

/** A page has no launch screen. */
export const splash = {
  keep() {
    endStart = beginStart();
  },
  hide: () => endStart(),
};
