export type PushMessage = {
  messageId?: string;
  notification?: { title?: string; body?: string };
  data?: Record<string, string>;
};
export type Permission = 'granted' | 'denied';

export type Push = {
  getPermission(): Promise<Permission>;
  requestPermission(): Promise<Permission>;
  subscribe(topic: string): Promise<void>;
  unsubscribe(topic: string): Promise<void>;
  /** A message that arrives while the app is in the foreground. */
  onMessage(handler: (message: PushMessage) => void): () => void;
  /** A tap on a system notice that brings the app from the background. */
  onNoticeOpened(handler: (message: PushMessage) => void): () => void;
  /** The notice whose tap started the app, once. */
  getInitialNotice(): Promise<PushMessage | null>;
  setBackgroundHandler(handler: (message: PushMessage) => Promise<void>): void;
};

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
