import { useEffect } from 'react';
import { Platform } from 'react-native';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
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

async function showConnectedCalls(voice: VoiceClient) {
  for (const call of (await voice.getCalls()).values()) {
    if (call.getState() === 'connected') {
      NavigationService.push(SCREEN_NAMES.APP_CALL_SCREEN, { call, clientPhone: call.getTo() });
    }
  }
}

/** Lets the calls of residents to the building's maintenance line ring on this staff phone. */
async function initialiseTwilioVoice(voice: VoiceClient) {
  const token = await getToken();
  if (Platform.OS === 'ios') await voice.initializePushRegistry();
  // The phone of somebody who left must not ring; the call for it needs the session's token.
  const forget = onSignOut('staff calls', {
    withLastToken: async (sessionToken) => {
      forget();
      await voice.unregister(await getToken(sessionToken));
    },
  });
  await voice.register(token);
}

export function useStaffCalls() {
  const { maintenanceCallAvailable } = useAppSelector(selectBuildingFeedFlags);
  const isMtPhoneAvailable = useAppSelector(selectIsMtPhoneAvailable);
  const isStaff = useAppSelector(selectUserRole) === 'Staff';
  const takesCalls = Boolean(maintenanceCallAvailable && isMtPhoneAvailable && isStaff);

  useEffect(() => {
    if (!takesCalls) return;
    let voice: VoiceClient | null = null;
    let hasEnded = false;

    async function start() {
      voice = await getVoiceClient();
      if (!voice || hasEnded) return;
      await initialiseTwilioVoice(voice);
      if (hasEnded) return;
      voice.on('callInvite', handleCallInvite);
      voice.on('error', handleTwilioError);
      await showConnectedCalls(voice);
    }
    start().catch(() => console.warn('This phone takes no calls for now'));

    return () => {
      hasEnded = true;
      voice?.off('callInvite', handleCallInvite);
      voice?.off('error', handleTwilioError);
    };
  }, [takesCalls]);
}
