import { Platform, Settings } from 'react-native';
import { secrets } from './secrets';
import { storage } from './storage';

const KEY = 'takesCalls';
const TOKEN = 'callToken';

/**
 * Whether calls may ring on this phone: from the sign-in of one of the staff until the sign-out. The
 * voice service can't always be told of a sign-out, and its calls go on coming then. An iPhone reads
 * the mark before any code of ours runs (`tools/withStaffCalls.js`).
 */
export const callLine = {
  isOpen: async () => (await storage.getItem(KEY)) !== null,
  /** With the token that registers the phone: the server gives a deactivated person no other one. */
  async open(token: string) {
    if (Platform.OS === 'ios') Settings.set({ [KEY]: true });
    await storage.setItem(KEY, 'true');
    await secrets.setItem(TOKEN, token).catch(() => {});
  },
  /** Returns the token of `open`. */
  async close() {
    if (Platform.OS === 'ios') Settings.set({ [KEY]: false });
    await storage.removeItem(KEY);
    const token = await secrets.getItem(TOKEN).catch(() => null);
    await secrets.removeItem(TOKEN).catch(() => {});
    return token;
  },
};
