import type { LocalNotices } from './localNotices';

export const localNotices: LocalNotices = {
  createChannel: async () => {},
  show: async () => {},
  onPress: () => () => {},
};
