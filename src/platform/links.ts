import { Linking } from 'react-native';

export const links = {
  /** The link that started the app, if any. */
  getInitialLink: async (): Promise<string | null> => (await Linking.getInitialURL()) ?? null,
  /** Makes it the link that starts the app once more, should a browser load the page anew. */
  keepForReload(_url: string | null) {},
  onLink(handler: (url: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => handler(url));
    return () => subscription.remove();
  },
  /** Rejects when nothing on the device opens such an address. */
  open: async (url: string): Promise<void> => {
    await Linking.openURL(url);
  },
  /** The app's own page in the system settings. */
  openSettings: (): Promise<void> => Linking.openSettings(),
};
