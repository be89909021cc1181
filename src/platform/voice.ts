export type VoiceCall = {
  getState(): string;
  getTo(): string | undefined;
};
export type VoiceCallInvite = { getFrom(): string };
export type VoiceError = { code: number; message: string };

/** Names and payloads of what the voice client reports. */
export type VoiceEvents = {
  callInvite: (invite: VoiceCallInvite) => void;
  error: (error: VoiceError) => void;
};

export type VoiceClient = {
  /** iOS only, before `register`. */
  initializePushRegistry(): Promise<void>;
  register(token: string): Promise<void>;
  unregister(token: string): Promise<void>;
  on<E extends keyof VoiceEvents>(event: E, handler: VoiceEvents[E]): void;
  off<E extends keyof VoiceEvents>(event: E, handler: VoiceEvents[E]): void;
  getCalls(): Promise<ReadonlyMap<string, VoiceCall>>;
};

/** The one voice client of the app. Null where calls aren't possible; callers then do without. */
export async function getVoiceClient(): Promise<VoiceClient | null> {
  return null;
}
