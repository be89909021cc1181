import { Platform, Settings } from 'react-native';
import { storage } from './storage';

const KEY = 'takesCalls';

/**
 * Whether calls may ring on this phone: from the sign-in of one of the staff until the sign-out. The
 * voice service can't always be told of a sign-out, and its calls go on coming then. An iPhone reads
 * the mark before any code of ours runs (`tools/withStaffCalls.js`).
 */
export const callLine = {
  isOpen: async () => (await storage.getItem(KEY)) !== null,
  async open() {
    if (Platform.OS === 'ios') Settings.set({ [KEY]: true });
    await storage.setItem(KEY, 'true');
  },
  async close() {
    if (Platform.OS === 'ios') Settings.set({ [KEY]: false });
    await storage.removeItem(KEY);
  },
};
