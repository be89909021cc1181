import { browserStore } from './browserStore';

/** A browser has no keychain: its own storage, which only this site can read, is all there is. */
export const secrets = browserStore;
