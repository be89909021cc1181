import { NativeModules, PermissionsAndroid, Platform } from 'react-native';
import { hasStandIn } from './standIn';

export type VoiceError = { code: number; message: string };

export type VoiceCall = {
  /** Such as "connecting", "ringing", "connected" or "disconnected". */
  getState(): string;
  /** Who calls: a number, or for one of the staff what the voice service calls the phone. */
  getFrom(): string | undefined;
  /** Who is called, in the same way. */
  getTo(): string | undefined;
  mute(isMuted: boolean): Promise<unknown>;
  isMuted(): boolean | undefined;
  /** Neither side hears the other meanwhile. */
  hold(isOnHold: boolean): Promise<unknown>;
  isOnHold(): boolean | undefined;
  disconnect(): Promise<void>;
  on<E extends keyof CallEvents>(event: E, handler: CallEvents[E]): unknown;
  off<E extends keyof CallEvents>(event: E, handler: CallEvents[E]): unknown;
};
export type CallEvents = {
  connected: () => void;
  /** It never came about. */
  connectFailure: (error: VoiceError) => void;
  /** Either side has hung up, or the connection was lost. */
  disconnected: (error?: VoiceError) => void;
};

export type VoiceCallInvite = {
  getFrom(): string;
  accept(): Promise<VoiceCall>;
  reject(): Promise<void>;
  on<E extends keyof InviteEvents>(event: E, handler: InviteEvents[E]): unknown;
  off<E extends keyof InviteEvents>(event: E, handler: InviteEvents[E]): unknown;
};
export type InviteEvents = {
  accepted: (call: VoiceCall) => void;
  rejected: () => void;
  /** The caller has hung up, or a colleague was faster. */
  cancelled: () => void;
};

/** Names and payloads of what the voice client reports. */
export type VoiceEvents = {
  callInvite: (invite: VoiceCallInvite) => void;
  error: (error: VoiceError) => void;
};

export type VoiceClient = {
  /** iOS only, before `register`: from then on the phone hands over the calls that come in. */
  initializePushRegistry(): Promise<void>;
  register(token: string): Promise<void>;
  unregister(token: string): Promise<void>;
  on<E extends keyof VoiceEvents>(event: E, handler: VoiceEvents[E]): unknown;
  off<E extends keyof VoiceEvents>(event: E, handler: VoiceEvents[E]): unknown;
  getCalls(): Promise<ReadonlyMap<string, VoiceCall>>;
  /** The calls that ring now. On iOS also those that were answered, under the id of their call. */
  getCallInvites(): Promise<ReadonlyMap<string, VoiceCallInvite>>;
  /** Places a call. Its parameters are texts. */
  connect(token: string, options: { params: Record<string, string> }): Promise<VoiceCall>;
  /** Android only: a push message of the voice service. */
  handleFirebaseMessage(data: Record<string, string>): Promise<boolean>;
};

async function createClient(): Promise<VoiceClient | null> {
  if (hasStandIn()) return (await import('./voiceStandIn')).createStandInVoice();
  try {
    // On Android calls come with Firebase, and without its file the library would end the app.
    if (Platform.OS === 'android') (await import('@react-native-firebase/app')).getApp();
    const { Voice } = await import('@twilio/voice-react-native-sdk');
    // Its names of events are an enumeration of the very texts above.
    return new Voice() as unknown as VoiceClient;
  } catch {
    console.warn('Calls are not set up in this build');
    return null;
  }
}

let client: Promise<VoiceClient | null> | undefined;

/** The one voice client of the app. Null where calls aren't possible; callers then do without. */
export const getVoiceClient = () => (client ??= createClient());

let isWaiting: Promise<void> | undefined;

/** iOS only: from now on, and in one go with the first call, the phone hands over what comes in. */
export const awaitCalls = () =>
  (isWaiting ??= getVoiceClient().then((voice) => voice?.initializePushRegistry()));

/** Firebase lets a message keep the app running for a minute. */
const LONGEST_RING = 55_000;

/** Android only: hands over a push message of the voice service. Ends when a call has been answered. */
export async function ring(data: Record<string, string>) {
  const voice = await getVoiceClient();
  if (!voice) return;
  if (data.twi_message_type === 'twilio.voice.cancel') {
    await voice.handleFirebaseMessage(data);
    return;
  }
  let limit: ReturnType<typeof setTimeout> | undefined;
  const answered = new Promise<void>((resolve) => {
    const follow = (invite: VoiceCallInvite) => {
      voice.off('callInvite', follow);
      invite.on('accepted', () => resolve());
      invite.on('rejected', resolve);
      invite.on('cancelled', resolve);
    };
    voice.on('callInvite', follow);
    limit = setTimeout(resolve, LONGEST_RING);
  });
  // Written by `tools/withNativeFiles.js`: a locked phone shows who calls.
  NativeModules.CallWindow?.announce();
  await voice.handleFirebaseMessage(data);
  await answered;
  clearTimeout(limit);
}

/**
 * Without a notice Android mutes a call as soon as the app leaves the screen. Whoever has refused
 * notices is told so, and asked once more.
 */
export async function requestCallNotice(): Promise<boolean> {
  if (hasStandIn() || Platform.OS !== 'android' || Number(Platform.Version) < 33) return true;
  const answer = await PermissionsAndroid.request(
    PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS,
    {
      title: 'Notifications',
      message: 'Callers can hear you outside the app only while it shows a notification.',
      buttonPositive: 'OK',
    },
  );
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}

/**
 * To be asked before a call is placed or accepted. Where the answer is no, Android doesn't even let
 * a call ring.
 */
export async function requestMicrophone(): Promise<boolean> {
  if (hasStandIn()) return true;
  if (Platform.OS === 'android' && Number(Platform.Version) >= 31) {
    // Headsets are "nearby devices". A call works without one.
    const { RECORD_AUDIO, BLUETOOTH_CONNECT } = PermissionsAndroid.PERMISSIONS;
    const answers = await PermissionsAndroid.requestMultiple([RECORD_AUDIO, BLUETOOTH_CONNECT]);
    return answers[RECORD_AUDIO] === PermissionsAndroid.RESULTS.GRANTED;
  }
  const { requestRecordingPermissionsAsync } = await import('expo-audio');
  return (await requestRecordingPermissionsAsync()).granted;
}
