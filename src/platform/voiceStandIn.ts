import { Emitter } from './emitter';
import { ask, subscribe } from './standIn';
import type {
  CallEvents,
  InviteEvents,
  VoiceCall,
  VoiceCallInvite,
  VoiceClient,
  VoiceError,
  VoiceEvents,
} from './voice';

export type CallState = 'ringing' | 'connected' | 'disconnected';
export type CallNews = { state: CallState; answeredBy: string | null };
export type SentInvite = { call: string; from: string };

const NOT_REACHED: VoiceError = { code: 31005, message: 'The call could not be placed.' };

class StandInCall extends Emitter<CallEvents> implements VoiceCall {
  #state: CallState = 'ringing';
  #isMuted = false;
  readonly #id: string;
  readonly #other: string | undefined;

  constructor(id: string, other: string | undefined, onEnd: () => void) {
    super();
    this.#id = id;
    this.#other = other;
    const leave = subscribe<CallNews>(
      'voice/follow',
      () => ({ call: id }),
      ({ state }) => {
        if (state === this.#state) return;
        this.#state = state;
        if (state === 'connected') this.emit('connected');
        if (state !== 'disconnected') return;
        leave();
        onEnd();
        this.emit('disconnected');
      },
      () => this.emit('connectFailure', NOT_REACHED),
    );
  }

  getState = () => this.#state;
  getTo = () => this.#other;
  isMuted = () => this.#isMuted;
  mute = async (isMuted: boolean) => {
    this.#isMuted = isMuted;
  };
  disconnect = () => ask<void>('voice/end', { call: this.#id });
}

class StandInInvite extends Emitter<InviteEvents> implements VoiceCallInvite {
  readonly #invite: SentInvite;
  readonly #token: string;
  readonly #toCall: (id: string, other: string) => VoiceCall;
  readonly #leave: () => void;

  constructor(invite: SentInvite, token: string, toCall: (id: string, other: string) => VoiceCall) {
    super();
    this.#invite = invite;
    this.#token = token;
    this.#toCall = toCall;
    this.#leave = subscribe<CallNews>(
      'voice/follow',
      () => ({ call: invite.call }),
      ({ state }) => {
        if (state === 'ringing') return;
        this.#leave();
        this.emit('cancelled');
      },
    );
  }

  getFrom = () => this.#invite.from;

  async accept() {
    // From here on the news of the call are the call's own.
    this.#leave();
    try {
      await ask('voice/answer', { call: this.#invite.call, token: this.#token });
    } catch (failure) {
      this.emit('cancelled');
      throw failure;
    }
    const call = this.#toCall(this.#invite.call, this.#invite.from);
    this.emit('accepted', call);
    return call;
  }

  async reject() {
    this.#leave();
    await ask('voice/reject', { call: this.#invite.call, token: this.#token });
    this.emit('rejected');
  }
}

/** Behaves as the voice service's own client, without sound: the sandbox has a telephone for it. */
export function createStandInVoice(): VoiceClient {
  const events = new Emitter<VoiceEvents>();
  const calls = new Map<string, VoiceCall>();
  let stopRinging = () => {};

  const toCall = (id: string, other?: string) => {
    const call = new StandInCall(id, other, () => calls.delete(id));
    calls.set(id, call);
    return call;
  };

  return {
    on: (event, handler) => events.on(event, handler),
    off: (event, handler) => events.off(event, handler),
    initializePushRegistry: async () => {},
    handleFirebaseMessage: async () => false,
    getCalls: async () => calls,

    async register(token) {
      stopRinging();
      stopRinging = subscribe<SentInvite>(
        'voice/register',
        () => ({ token }),
        (invite) => events.emit('callInvite', new StandInInvite(invite, token, toCall)),
      );
    },
    unregister: async () => stopRinging(),

    async connect(token, { params }) {
      const { call, to } = await ask<{ call: string; to: string }>('voice/connect', {
        token,
        ...params,
      });
      return toCall(call, to);
    },
  };
}
