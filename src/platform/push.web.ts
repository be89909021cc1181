import type { Push } from './push';

export const push: Push = {
  getPermission: async () => 'denied',
  requestPermission: async () => 'denied',
  subscribe: async () => {},
  unsubscribe: async () => {},
  onMessage: () => () => {},
  onNoticeOpened: () => () => {},
  getInitialNotice: async () => null,
  setBackgroundHandler: () => {},
};
