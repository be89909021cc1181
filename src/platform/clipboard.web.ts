import type { clipboard as phoneClipboard } from './clipboard';

export const clipboard: typeof phoneClipboard = {
  async copy(text) {
    try {
      await navigator.clipboard.writeText(text);
    } catch {
      // A page without https has no clipboard, and a person can refuse it.
      throw new Error('The browser did not let the app copy the text.');
    }
  },
};
