import type { links as phoneLinks } from './links';

export const links: typeof phoneLinks = {
  getInitialLink: async () => null,
  onLink: () => () => {},
  async open(url) {
    window.open(url, '_blank', 'noopener');
  },
  openSettings: async () => {},
};
