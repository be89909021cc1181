import { Platform } from 'react-native';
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

type ConnectOptions = {
  params: Record<string, string>;
  /** Whom the phone names outside the app: an iPhone in its own call window and list. */
  contactHandle?: string;
  /** The same in Android's notice. */
  notificationDisplayName?: string;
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
  connect(token: string, options: ConnectOptions): Promise<VoiceCall>;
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
