import { NativeModules, Platform } from 'react-native';

export type LocalNotice = { title: string; body: string; data: Record<string, string> };

export type LocalNotices = {
  /** Android shows notices in channels; elsewhere this does nothing. */
  createChannel(): Promise<void>;
  show(notice: LocalNotice): Promise<void>;
  /** Takes away all notices of the app, also pushed ones: the next person must not read them. */
  clear(): Promise<void>;
  /** A press on a notice that `show` put up. */
  onPress(handler: (data: Record<string, string>) => void): () => void;
};

type Sdk = typeof import('expo-notifications');
type Response = NonNullable<ReturnType<Sdk['getLastNotificationResponse']>>;

const CHANNEL = 'insider';
/** Marks our own notices: the SDK also hears of pushed ones, which `push` reports. */
const OWN = 'local-';
let shown = 0;

let sdk: Promise<Sdk> | undefined;
function getSdk() {
  sdk ??= import('expo-notifications').then((loaded) => {
    loaded.setNotificationHandler({
      handleNotification: async ({ request }) => {
        const own = request.identifier.startsWith(OWN);
        return {
          shouldShowBanner: own,
          shouldShowList: own,
          shouldPlaySound: own,
          shouldSetBadge: false,
        };
      },
    });
    return loaded;
  });
  return sdk;
}

export const localNotices: LocalNotices = {
  async createChannel() {
    if (Platform.OS !== 'android') return;
    const { AndroidImportance, setNotificationChannelAsync } = await getSdk();
    await setNotificationChannelAsync(CHANNEL, {
      name: 'Default Channel',
      importance: AndroidImportance.HIGH,
    });
  },

  async show({ title, body, data }) {
    const { scheduleNotificationAsync } = await getSdk();
    shown += 1;
    await scheduleNotificationAsync({
      identifier: `${OWN}${Date.now()}-${shown}`,
      content: { title, body, data },
      trigger: Platform.OS === 'android' ? { channelId: CHANNEL } : null,
    });
  },

  async clear() {
    // Android's push library keeps their texts. Written by `tools/withNativeFiles.js`.
    NativeModules.KeptNotices?.clear();
    await (await getSdk()).dismissAllNotificationsAsync();
  },

  onPress(handler) {
    let remove: (() => void) | undefined;
    let removed = false;
    getSdk()
      .then((loaded) => {
        if (removed) return;
        const report = ({ notification }: Response) => {
          if (!notification.request.identifier.startsWith(OWN)) return;
          // Kept by the SDK for a listener that comes later; it must not hear of it again.
          loaded.clearLastNotificationResponse();
          handler((notification.request.content.data ?? {}) as Record<string, string>);
        };
        const subscription = loaded.addNotificationResponseReceivedListener(report);
        remove = () => subscription.remove();
        // A press that started the app came before there was anyone to hear of it.
        const earlier = loaded.getLastNotificationResponse();
        if (earlier) report(earlier);
      })
      .catch(() => console.warn('Presses on notices are not available'));
    return () => {
      removed = true;
      remove?.();
    };
  },
};
