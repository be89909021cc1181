import { hasStandIn } from './standIn';
import type { VoiceClient } from './voice';

let client: Promise<VoiceClient> | undefined;

/** Staff calls need the phone's own call system; only the stand-in works here. */
export async function getVoiceClient(): Promise<VoiceClient | null> {
  if (!hasStandIn()) return null;
  client ??= import('./voiceStandIn').then((module) => module.createStandInVoice());
  return client;
}
