import type { VoiceClient } from './voice';

/** Staff calls need the phone's own call system. */
export async function getVoiceClient(): Promise<VoiceClient | null> {
  return null;
}
