/* Calls: the vendor's native library. `ring` is a resident who calls, `hangUp` ends the call there. */
const { add, commands, emit, later, note } = phone;

const calls = new Map();
const tellCall = (type, id) => emit('scopeCall', { type, call: { ...calls.get(id) } });
const begin = (id, from, to, state) => {
  const call = { uuid: id, sid: `CA${id}`, from, to, isMuted: false, isOnHold: false, state };
  calls.set(id, call);
  return { ...call };
};
const connect = (id) => {
  if (!calls.has(id)) return;
  Object.assign(calls.get(id), {
    state: 'connected',
    initialConnectedTimestamp: new Date().toISOString(),
  });
  tellCall('callEventConnected', id);
};
const disconnect = (id) => {
  if (!calls.has(id)) return;
  calls.get(id).state = 'disconnected';
  tellCall('callEventDisconnected', id);
  calls.delete(id);
};
let invite;
add('TwilioVoiceReactNative', {
  voice_register: (token) => void note('line', token ? 'joined' : 'joined without a token'),
  voice_unregister: () => void note('line', 'left'),
  voice_getCalls: () => [...calls.values()],
  voice_getCallInvites: () => (invite ? [invite] : []),
  voice_handleEvent(data) {
    invite = {
      uuid: 'invite',
      callSid: data.twi_call_sid,
      from: data.twi_from,
      to: data.twi_to,
      customParameters: {},
    };
    emit('scopeVoice', { type: 'voiceEventTypeValueIncomingCallInvite', callInvite: invite });
    return true;
  },
  callInvite_accept(id) {
    const { callSid, from, to } = invite;
    emit('scopeCallInvite', {
      type: 'callInviteEventTypeValueCallInviteAccepted',
      callSid,
      callInvite: invite,
    });
    invite = undefined;
    later(() => connect(id), 300);
    return begin(id, from, to, 'connecting');
  },
  callInvite_reject(id) {
    const { callSid } = invite;
    emit('scopeCallInvite', {
      type: 'callInviteEventTypeValueCallInviteRejected',
      callSid,
      callInvite: invite,
    });
    invite = undefined;
    return id;
  },
  voice_connect_android(token, params) {
    const id = `call-${Date.now()}`;
    later(() => tellCall('callEventRinging', id), 200);
    later(() => connect(id), 1000);
    return begin(id, '', params.to ?? '', 'connecting');
  },
  call_disconnect: (id) => void later(() => disconnect(id)),
  call_mute: (id, isMuted) => (calls.get(id).isMuted = isMuted),
  call_hold: (id, isOnHold) => (calls.get(id).isOnHold = isOnHold),
  call_getState: (id) => calls.get(id)?.state ?? 'disconnected',
});
commands.ring = (from) =>
  commands.push({
    data: {
      twi_message_type: 'twilio.voice.call',
      twi_call_sid: 'CA1',
      twi_from: from,
      twi_to: 'client:staff',
    },
  });
commands.hangUp = () => [...calls.keys()].forEach(disconnect);
