import { NativeModules } from 'react-native';
import { callLine } from './callLine';
import { getVoiceClient, type VoiceCallInvite } from './voice';

let isWaiting: Promise<void> | undefined;

async function takePushes() {
  const voice = await getVoiceClient();
  voice?.on('callInvite', declineAfterSignOut);
  await voice?.initializePushRegistry();
}

/** The library rings without asking, and goes on as long as the voice service sends calls. */
async function declineAfterSignOut(invite: VoiceCallInvite) {
  if (!(await callLine.isOpen())) await invite.reject();
}

/** iOS only: from now on, and in one go with the first call, the phone hands over what comes in. */
export const awaitCalls = () => (isWaiting ??= takePushes());

/** Android only: a locked phone shows the call, and nothing else of the app. */
export const endLockedView = () => NativeModules.CallWindow?.hide();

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
