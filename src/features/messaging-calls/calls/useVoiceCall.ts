import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { endsWithin } from '@/core/requests/endsWithin';
import { failureText } from '@/core/requests/failures';
import { requestCallNotice, requestMicrophone } from '@/platform/callPermissions';
import { pauseSounds } from '@/platform/playingSounds';
import { getVoiceClient, type VoiceCall } from '@/platform/voice';
import { getMaintenanceToken } from '../api';
import { handleTwilioError } from '../data/handleTwilioError';
import { enterCall, leaveCall } from './holding';

/** How long it may take to place a call. An iPhone that refuses, in another call, says nothing. */
const PLACING_LIMIT = 20_000;

/** Whoever was faster at the other end has ended the call already. */
const hangUp = (call: VoiceCall | null) => call?.disconnect().catch(() => {});

/** To be awaited before a call is placed or accepted. */
export async function needMicrophone() {
  if (!(await requestMicrophone()))
    throw new Error('A call needs the microphone. Please allow it.');
  if (await requestCallNotice()) return;
  const message = 'Stay in the app while you talk: without notifications nobody hears you outside.';
  showMessage({ type: 'warning', message });
}

type Resident = {
  /** Of the client record. */
  clientId?: number;
  /** For the phone's own notice or window of the call. */
  clientName?: string;
};

/** Calls a resident over the building's maintenance line. */
async function placeCall({ clientId = 0, clientName }: Resident, isWanted: () => boolean) {
  const voice = await getVoiceClient();
  if (!voice) throw new Error('This device cannot make calls from the app.');
  await needMicrophone();
  let isTooLate = false;
  const placing = getMaintenanceToken().then((token) =>
    // Nobody's telephone rings for somebody who has left or given up.
    isWanted() && !isTooLate
      ? voice.connect(token, {
          params: { clientId: String(clientId) },
          contactHandle: clientName,
          notificationDisplayName: clientName,
        })
      : null,
  );
  return endsWithin(PLACING_LIMIT, placing).catch((failure) => {
    isTooLate = true;
    placing.then(hangUp, () => {});
    throw failure;
  });
}

/** Whom to call, unless there is a call. */
type Given = Resident & {
  /** One that goes on already. */
  call?: VoiceCall;
  /** The call is over. */
  onEnd: () => void;
};

/** The one call of a screen: it begins when the screen opens and ends, at the latest, with it. */
export function useVoiceCall({ call: given, onEnd, ...resident }: Given) {
  /** Why the call did not come about. */
  const [error, setError] = useState('');
  const [isMuted, setIsMuted] = useState(false);
  const current = useRef<VoiceCall | null>(null);

  /** Gives up the call, if this screen still has one. */
  const drop = () => {
    const call = current.current;
    current.current = null;
    if (call) leaveCall(call);
    return call;
  };
  const fail = (failure: unknown) => {
    console.warn('Failed to make call:', failureText(failure));
    drop();
    setError(failureText(failure));
  };
  const end = useEffectEvent(onEnd);
  /** The button may have been pressed before there was anything to mute. */
  const muteAsWanted = useEffectEvent((call: VoiceCall) => {
    if (isMuted) call.mute(true);
  });
  const take = useEffectEvent((call: VoiceCall) => {
    current.current = call;
    enterCall(call);
    call.on('connected', () => muteAsWanted(call));
    call.on('connectFailure', fail);
    call.on('disconnected', (failure) => {
      if (!drop()) return;
      if (failure) handleTwilioError(failure);
      end();
    });
    if (call.getState() === 'connected') muteAsWanted(call);
    if (call.getState() === 'disconnected' && drop()) end();
  });

  const start = async (isWanted: () => boolean) => given ?? placeCall(resident, isWanted);
  const begin = useEffectEvent((isWanted: () => boolean) => {
    pauseSounds();
    start(isWanted).then(
      (call) => (isWanted() ? call && take(call) : hangUp(call)),
      (failure) => isWanted() && fail(failure),
    );
  });
  const leave = useEffectEvent(() => hangUp(drop()));
  useEffect(() => {
    let hasLeft = false;
    begin(() => !hasLeft);
    return () => {
      hasLeft = true;
      leave();
    };
  }, []);

  return {
    error,
    isMuted,
    toggleMute() {
      setIsMuted(!isMuted);
      current.current?.mute(!isMuted);
    },
  };
}
