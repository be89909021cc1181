import { Platform } from 'react-native';
import { askAgain } from '@/core/requests/askAgain';
import { RequestFailure } from '@/core/requests/failures';
import { getMaintenanceToken } from '@/features/messaging-calls/api';
import { callLine } from '@/platform/callLine';
import { getVoiceClient } from '@/platform/voice';

const getToken = (sessionToken?: string | null) =>
  getMaintenanceToken(Platform.OS === 'ios' ? 'iOS' : 'Android', sessionToken);

let registration: Promise<void> | undefined;

/** Lets the calls of residents to the building's maintenance line ring on this staff phone. */
export async function joinLine(isWanted: () => boolean) {
  const [voice, token] = await Promise.all([getVoiceClient(), getToken()]);
  if (!voice || !isWanted()) return;
  registration = callLine.open(token).then(() => voice.register(token));
  await registration;
}

const isRefused = (failure: unknown) =>
  failure instanceof RequestFailure && failure.outcome === 'refused';

/** The phone of somebody who left must not ring, even if an earlier start has registered it. */
export async function leaveLine(sessionToken: string | null) {
  if (!(await callLine.isOpen())) return;
  const lastToken = await callLine.close();
  await registration?.catch(() => {});
  const voice = await getVoiceClient();
  // The next person's token would take that person off the line.
  if (!voice || !sessionToken) return;
  const leave = async () => {
    try {
      await voice.unregister(await getToken(sessionToken));
    } catch (failure) {
      if (!isRefused(failure)) throw failure;
      // The server has ended the session itself. The voice service may still take the last token.
      if (lastToken) await voice.unregister(lastToken).catch(() => {});
    }
  };
  // Until the next person joins: it may be the same one again.
  const last = registration;
  await leave().catch(() => askAgain(leave, () => registration === last));
}
