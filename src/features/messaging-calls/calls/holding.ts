import type { VoiceCall } from '@/platform/voice';

/** The calls under way, the newest last. */
const calls: VoiceCall[] = [];

const hold = (call: VoiceCall | undefined, isOnHold: boolean) =>
  call?.hold(isOnHold).catch(() => console.warn('The other call could not be put on hold'));

/** Whom a resident talks to must not hear the next call: only the newest one is live. */
export function enterCall(call: VoiceCall) {
  hold(calls.at(-1), true);
  calls.push(call);
}

export function leaveCall(call: VoiceCall) {
  const place = calls.indexOf(call);
  if (place === -1) return;
  calls.splice(place, 1);
  if (place === calls.length) hold(calls.at(-1), false);
}
