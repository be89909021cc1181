import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { failureText } from '@/core/requests/failures';
import { getVoiceClient, requestMicrophone, type VoiceCall } from '@/platform/voice';
import { getMaintenanceToken } from '../api';

/** Calls a resident over the building's maintenance line. The id is that of the client record. */
async function placeCall(clientId: number) {
  const voice = await getVoiceClient();
  if (!voice) throw new Error('This device cannot make calls from the app.');
  if (!(await requestMicrophone()))
    throw new Error('A call needs the microphone. Please allow it.');
  const token = await getMaintenanceToken();
  return voice.connect(token, { params: { clientId: String(clientId) } });
}

type Given = {
  /** One that goes on already. */
  call?: VoiceCall;
  /** Whom to call otherwise. */
  clientId?: number;
  /** The call is over, or there was none to hang up. */
  onEnd: () => void;
};

/** The one call of a screen: it begins when the screen opens and ends, at the latest, with it. */
export function useVoiceCall({ call: given, clientId, onEnd }: Given) {
  const [status, setStatus] = useState<'calling' | 'connected' | 'failed'>('calling');
  const [error, setError] = useState('');
  const [isMuted, setIsMuted] = useState(false);
  const current = useRef<VoiceCall | null>(null);

  const fail = (failure: unknown) => {
    console.warn('Failed to make call:', failureText(failure));
    current.current = null;
    setError(failureText(failure));
    setStatus('failed');
  };
  const start = () => (given ? Promise.resolve(given) : placeCall(clientId ?? 0));
  const end = useEffectEvent(onEnd);
  const connect = useEffectEvent((call: VoiceCall) => {
    setStatus('connected');
    // The button may have been pressed before there was anything to mute.
    if (isMuted) call.mute(true);
  });
  const take = useEffectEvent((call: VoiceCall) => {
    current.current = call;
    call.on('connected', () => connect(call));
    call.on('connectFailure', fail);
    call.on('disconnected', () => {
      if (current.current !== call) return;
      current.current = null;
      end();
    });
    if (call.getState() === 'connected') connect(call);
    if (call.getState() === 'disconnected') end();
  });

  const begin = useEffectEvent((isWanted: () => boolean) =>
    start().then(
      (call) => {
        if (isWanted()) take(call);
        else call.disconnect();
      },
      (failure) => isWanted() && fail(failure),
    ),
  );
  useEffect(() => {
    let hasLeft = false;
    begin(() => !hasLeft);
    return () => {
      hasLeft = true;
      const call = current.current;
      current.current = null;
      call?.disconnect();
    };
  }, []);

  return {
    status,
    /** Why the call did not come about. */
    error,
    isMuted,
    toggleMute() {
      setIsMuted(!isMuted);
      current.current?.mute(!isMuted);
    },
    hangUp() {
      if (current.current) current.current.disconnect();
      else onEnd();
    },
  };
}
