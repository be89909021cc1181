import { setStringAsync } from 'expo-clipboard';

export const clipboard = {
  /** Rejects when the text could not be copied. */
  copy: async (text: string): Promise<void> => {
    await setStringAsync(text);
  },
};
