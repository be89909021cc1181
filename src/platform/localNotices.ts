export type LocalNotice = { title: string; body: string; data: Record<string, string> };

export type LocalNotices = {
  /** Android shows notices in channels; elsewhere this does nothing. */
  createChannel(): Promise<void>;
  show(notice: LocalNotice): Promise<void>;
  /** A press on a notice that `show` put up. */
  onPress(handler: (data: Record<string, string>) => void): () => void;
};

export const localNotices: LocalNotices = {
  createChannel: async () => {},
  show: async () => {},
  onPress: () => () => {},
};
