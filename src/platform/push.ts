import { AppState, PermissionsAndroid, Platform } from 'react-native';
import { askInTurn } from './askInTurn';
import { callLine } from './callLine';
import { awaitCalls, ring } from './ringing';
import { storage } from './storage';

export type PushMessage = {
  messageId?: string;
  notification?: { title?: string; body?: string };
  data?: Record<string, string>;
};
type Permission = 'granted' | 'denied';

export type Push = {
  /** "Provisional" (quiet notices on iOS) counts as granted. */
  getPermission(): Promise<Permission>;
  requestPermission(): Promise<Permission>;
  /** Under which the push service reaches this phone; empty where there is none. */
  getToken(): Promise<string>;
  /** Does nothing where there is no push; rejects when the push service refuses. */
  subscribe(topic: string): Promise<void>;
  unsubscribe(topic: string): Promise<void>;
  /** A message that arrives while the app is in the foreground. */
  onMessage(handler: (message: PushMessage) => void): () => void;
  /** A tap on a system notice that brings the app from the background. */
  onNoticeOpened(handler: (message: PushMessage) => void): () => void;
  /** The notice whose tap started the app; null when it has been reported already. */
  getInitialNotice(): Promise<PushMessage | null>;
  setBackgroundHandler(handler: (message: PushMessage) => Promise<void>): void;
};

type Sdk = typeof import('@react-native-firebase/messaging');
type Client = { sdk: Sdk; messaging: ReturnType<Sdk['getMessaging']> };
type SdkMessage = Parameters<Parameters<Sdk['onMessage']>[1]>[0];

let client: Promise<Client | null> | undefined;

/** Null in a build without the push service's own settings. */
function getClient() {
  client ??= import('@react-native-firebase/messaging')
    .then((sdk) => ({ sdk, messaging: sdk.getMessaging() }))
    .catch(() => {
      console.warn('Push messages are not set up in this build');
      return null;
    });
  return client;
}

function toMessage({ messageId, notification, data }: SdkMessage): PushMessage {
  const texts = Object.entries(data ?? {}).map(([key, value]) => [
    key,
    typeof value === 'string' ? value : JSON.stringify(value),
  ]);
  return {
    messageId,
    notification: notification && { title: notification.title, body: notification.body },
    data: Object.fromEntries(texts),
  };
}

/**
 * The voice service's messages are for its own client: on Android only one library receives any.
 * Null for every other message.
 */
function takeCall({ data }: PushMessage): Promise<unknown> | null {
  if (!data?.twi_message_type) return null;
  return ifCallsRing(() => ring(data)).catch(() => console.warn('A call could not be shown'));
}

const ifCallsRing = async (step: () => Promise<unknown>) => {
  if (await callLine.isOpen()) await step();
};

/** iOS reports the tap that starts the app both as an opened notice and as the first one. */
const reportedTaps = new Set<string>();
function isFirstReport({ messageId }: PushMessage) {
  if (!messageId) return true;
  if (reportedTaps.has(messageId)) return false;
  reportedTaps.add(messageId);
  return true;
}

const STARTED_BY = 'startedByNotice';
/** In letters: those of some ten notices. */
const REMEMBERED = 500;

/**
 * Where Android has ended the app in the meantime, its icon brings it back as it was first started: with
 * the same notice, also after others. That stays known after a sign-out, too, so the next person doesn't
 * get it either.
 */
async function isNewStart({ messageId }: PushMessage) {
  if (!messageId) return true;
  const known = (await storage.getItem(STARTED_BY)) ?? '';
  if (known.split(' ').includes(messageId)) return false;
  await storage.setItem(STARTED_BY, `${messageId} ${known}`.slice(0, REMEMBERED));
  return true;
}

/** Installs a listener as soon as the client is there, unless it has been removed by then. */
function listen(install: (client: Client) => () => void) {
  let remove: (() => void) | undefined;
  let removed = false;
  getClient().then((found) => {
    if (found && !removed) remove = install(found);
  });
  return () => {
    removed = true;
    remove?.();
  };
}

export const push: Push = {
  async getPermission() {
    const found = await getClient();
    if (!found) return 'denied';
    const { AuthorizationStatus, hasPermission } = found.sdk;
    const status = await hasPermission(found.messaging);
    return status === AuthorizationStatus.AUTHORIZED || status === AuthorizationStatus.PROVISIONAL
      ? 'granted'
      : 'denied';
  },

  async requestPermission() {
    const found = await getClient();
    if (!found) return 'denied';
    if (Platform.OS === 'ios') await found.sdk.requestPermission(found.messaging);
    // Android asks since version 13; before that notices are allowed until they are switched off.
    else if (Number(Platform.Version) >= 33) {
      const { POST_NOTIFICATIONS } = PermissionsAndroid.PERMISSIONS;
      await askInTurn(() => PermissionsAndroid.request(POST_NOTIFICATIONS));
    }
    return push.getPermission();
  },

  async getToken() {
    const found = await getClient();
    return found ? found.sdk.getToken(found.messaging) : '';
  },

  async subscribe(topic) {
    const found = await getClient();
    await found?.sdk.subscribeToTopic(found.messaging, topic);
  },

  async unsubscribe(topic) {
    const found = await getClient();
    await found?.sdk.unsubscribeFromTopic(found.messaging, topic);
  },

  onMessage: (handler) =>
    listen(({ sdk, messaging }) =>
      sdk.onMessage(messaging, (received) => {
        const message = toMessage(received);
        if (!takeCall(message)) handler(message);
      }),
    ),

  onNoticeOpened: (handler) =>
    listen(({ sdk, messaging }) =>
      sdk.onNotificationOpenedApp(messaging, (opened) => {
        const message = toMessage(opened);
        if (isFirstReport(message)) handler(message);
      }),
    ),

  async getInitialNotice() {
    const found = await getClient();
    const opened = await found?.sdk.getInitialNotification(found.messaging).catch(() => null);
    const message = opened ? toMessage(opened) : null;
    if (!message || !isFirstReport(message)) return null;
    return (await isNewStart(message).catch(() => true)) ? message : null;
  },

  setBackgroundHandler(handler) {
    const install = async () => {
      const found = await getClient();
      found?.sdk.setBackgroundMessageHandler(found.messaging, async (received) => {
        const message = toMessage(received);
        // The phone lets the app run until this is done, and a call rings as long as the app runs.
        await (takeCall(message) ?? handler(message));
      });
    };
    // A call starts an iPhone's app in the background, too, and rings only if it is asked for at once.
    if (Platform.OS === 'ios') ifCallsRing(awaitCalls).catch(() => {});
    // A message can start the app in the background, and then the handler is needed at once.
    // Otherwise it can wait until the app leaves the screen, out of the way of the first one.
    if (AppState.currentState === 'background') {
      install();
      return;
    }
    const leaving = AppState.addEventListener('change', (state) => {
      if (state !== 'background') return;
      leaving.remove();
      install();
    });
  },
};
