import { useEffect } from 'react';
import { Platform } from 'react-native';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { askAgain } from '@/core/requests/askAgain';
import { onSignOut } from '@/core/session/signOut';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getMaintenanceToken } from '@/features/messaging-calls/api';
import { handleTwilioError } from '@/features/messaging-calls/data/handleTwilioError';
import { selectIsMtPhoneAvailable } from '@/features/messaging-calls/state';
import { getVoiceClient, type VoiceCallInvite, type VoiceClient } from '@/platform/voice';

const getToken = (sessionToken?: string | null) =>
  getMaintenanceToken(Platform.OS === 'ios' ? 'iOS' : 'Android', sessionToken);

/** A call that is under way stays open below a second one. */
const handleCallInvite = (callInvite: VoiceCallInvite) =>
  NavigationService.push(SCREEN_NAMES.APP_INCOMING_CALL_SCREEN, {
    callInvite,
    clientPhone: callInvite.getFrom(),
  });

/** What has begun before the app was there: from a notice, or in the phone's own call window. */
async function showOpenCalls(voice: VoiceClient) {
  for (const call of (await voice.getCalls()).values()) {
    if (call.getState() !== 'disconnected') {
      NavigationService.push(SCREEN_NAMES.APP_CALL_SCREEN, { call, clientPhone: call.getTo() });
    }
  }
  (await voice.getCallInvites()).forEach(handleCallInvite);
}

/** Lets the calls of residents to the building's maintenance line ring on this staff phone. */
async function initialiseTwilioVoice(voice: VoiceClient, isWanted: () => boolean) {
  const token = await getToken();
  if (Platform.OS === 'ios') await voice.initializePushRegistry();
  if (!isWanted()) return;
  // The phone of somebody who left must not ring; the call for it needs the session's token.
  const forget = onSignOut('staff calls', {
    withLastToken: async (sessionToken) => {
      forget();
      await voice.unregister(await getToken(sessionToken));
    },
  });
  await voice.register(token);
}

/** Once the screens are there: before, a call would have no place to show. */
export function useStaffCalls(isReady: boolean) {
  const { maintenanceCallAvailable } = useAppSelector(selectBuildingFeedFlags);
  const isMtPhoneAvailable = useAppSelector(selectIsMtPhoneAvailable);
  const isStaff = useAppSelector(selectUserRole) === 'Staff';
  const takesCalls = Boolean(isReady && maintenanceCallAvailable && isMtPhoneAvailable && isStaff);

  useEffect(() => {
    if (!takesCalls) return;
    let voice: VoiceClient | null = null;
    let hasEnded = false;

    async function start() {
      voice = await getVoiceClient();
      if (!voice) return;
      await initialiseTwilioVoice(voice, () => !hasEnded);
      if (hasEnded) return;
      voice.on('callInvite', handleCallInvite);
      voice.on('error', handleTwilioError);
      await showOpenCalls(voice).catch(() => console.warn('The calls under way are unknown'));
    }
    start().catch(() => {
      console.warn('This phone takes no calls for now');
      return askAgain(start, () => !hasEnded);
    });

    return () => {
      hasEnded = true;
      voice?.off('callInvite', handleCallInvite);
      voice?.off('error', handleTwilioError);
    };
  }, [takesCalls]);
}
