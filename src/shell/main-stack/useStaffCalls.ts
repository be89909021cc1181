import { useEffect } from 'react';
import { Platform } from 'react-native';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { askAgain } from '@/core/requests/askAgain';
import { followUp } from '@/core/requests/followUp';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { handleTwilioError } from '@/features/messaging-calls/data/handleTwilioError';
import { selectIsMtPhoneAvailable } from '@/features/messaging-calls/state';
import { askInTurn } from '@/platform/askInTurn';
import { requestMicrophone } from '@/platform/callPermissions';
import { awaitCalls, endLockedView } from '@/platform/ringing';
import {
  getVoiceClient,
  type VoiceCall,
  type VoiceCallInvite,
  type VoiceClient,
} from '@/platform/voice';
import { joinLine } from './staffLine';

/** A call that is under way stays open below a second one. */
function handleCallInvite(callInvite: VoiceCallInvite) {
  let isOver = false;
  callInvite.on('cancelled', () => {
    isOver = true;
  });
  NavigationService.push(SCREEN_NAMES.APP_INCOMING_CALL_SCREEN, {
    callInvite,
    clientPhone: callInvite.getFrom(),
    isOver: () => isOver,
  });
}

/** The resident's number. The other end is this phone, which the voice service knows by a name. */
const residentOf = (call: VoiceCall) =>
  [call.getFrom(), call.getTo()].find((end) => end && !end.startsWith('client:'));

/** What has begun before the app was there: from a notice, or in the phone's own call window. */
async function showOpenCalls(voice: VoiceClient) {
  const calls = await voice.getCalls();
  const invites = await voice.getCallInvites();
  for (const call of calls.values()) {
    if (call.getState() === 'disconnected') continue;
    NavigationService.push(SCREEN_NAMES.APP_CALL_SCREEN, { call, clientPhone: residentOf(call) });
  }
  invites.forEach((callInvite, id) => calls.has(id) || handleCallInvite(callInvite));
}

const CALLS: string[] = [SCREEN_NAMES.APP_INCOMING_CALL_SCREEN, SCREEN_NAMES.APP_CALL_SCREEN];

/** A call shows above the lock. From there a notice or the menu would lead to everything. */
function keepToCalls() {
  let wasCall = false;
  return NavigationService.onChange(() => {
    const isCall = CALLS.includes(NavigationService.topScreen());
    if (wasCall && !isCall) endLockedView();
    wasCall = isCall;
  });
}

async function initialiseTwilioVoice(isWanted: () => boolean) {
  const voice = await getVoiceClient();
  if (!voice || !isWanted()) return;
  await showOpenCalls(voice).catch(() => console.warn('The calls under way are unknown'));
  if (!isWanted()) return;
  // An earlier registration still counts: calls come even while a new one fails.
  voice.on('callInvite', handleCallInvite);
  await joinLine(isWanted).catch(() => {
    console.warn('This phone takes no new calls for now');
    return askAgain(() => joinLine(isWanted), isWanted);
  });
  if (!isWanted()) return;
  voice.on('error', handleTwilioError);
  // Somebody may answer on the locked phone, where the app can't ask.
  await askInTurn(requestMicrophone);
}

async function stopListening() {
  const voice = await getVoiceClient();
  voice?.off('callInvite', handleCallInvite);
  voice?.off('error', handleTwilioError);
}

/** Calls need the screens to be there: before, they would have no place to show. */
export function useStaffCalls(isReady: boolean) {
  const { maintenanceCallAvailable } = useAppSelector(selectBuildingFeedFlags);
  const isMtPhoneAvailable = useAppSelector(selectIsMtPhoneAvailable);
  const isStaff = useAppSelector(selectUserRole) === 'Staff';
  const takesCalls = Boolean(isReady && maintenanceCallAvailable && isMtPhoneAvailable && isStaff);

  // An iPhone that waits for calls rings even when the app isn't running.
  useEffect(() => {
    if (!isStaff || Platform.OS !== 'ios') return;
    followUp('Calls', awaitCalls);
  }, [isStaff]);

  useEffect(() => {
    if (!takesCalls) return;
    let isWanted = true;
    const stopWatching = keepToCalls();
    followUp('Calls', () => initialiseTwilioVoice(() => isWanted));
    return () => {
      isWanted = false;
      stopWatching();
      followUp('Calls', stopListening);
    };
  }, [takesCalls]);
}
