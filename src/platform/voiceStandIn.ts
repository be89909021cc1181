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

/** Who calls and who is called. Staff have no number, but the name of their device. */
type Ends = { from: string; to: string };
const DEVICE = 'client:staff';

const NOT_REACHED: VoiceError = { code: 31005, message: 'The call could not be placed.' };

class StandInCall extends Emitter<CallEvents> implements VoiceCall {
  #state: CallState = 'ringing';
  #isMuted = false;
  #isOnHold = false;
  readonly #ends: Ends;
  readonly #leave: () => void;
  readonly #onEnd: () => void;

  constructor(id: string, ends: Ends, onEnd: () => void) {
    super();
    this.#ends = ends;
    this.#onEnd = onEnd;
    this.#leave = subscribe<CallNews>(
      'voice/join',
      () => ({ call: id }),
      ({ state }) => {
        if (state === 'disconnected') this.#end();
        if (state === this.#state) return;
        this.#state = state;
        this.emit('connected');
      },
      () => this.emit('connectFailure', NOT_REACHED),
    );
  }

  #end() {
    if (this.#state === 'disconnected') return;
    this.#state = 'disconnected';
    this.#leave();
    this.#onEnd();
    this.emit('disconnected');
  }

  getState = () => this.#state;
  getFrom = () => this.#ends.from;
  getTo = () => this.#ends.to;
  isMuted = () => this.#isMuted;
  mute = async (isMuted: boolean) => {
    this.#isMuted = isMuted;
  };
  isOnHold = () => this.#isOnHold;
  hold = async (isOnHold: boolean) => {
    this.#isOnHold = isOnHold;
  };
  disconnect = async () => this.#end();
}

class StandInInvite extends Emitter<InviteEvents> implements VoiceCallInvite {
  #isPending = true;
  readonly #invite: SentInvite;
  readonly #token: string;
  readonly #toCall: (id: string, ends: Ends) => VoiceCall;
  readonly #leave: () => void;

  constructor(invite: SentInvite, token: string, toCall: (id: string, ends: Ends) => VoiceCall) {
    super();
    this.#invite = invite;
    this.#token = token;
    this.#toCall = toCall;
    this.#leave = subscribe<CallNews>(
      'voice/follow',
      () => ({ call: invite.call }),
      ({ state }) => {
        if (state === 'ringing') return;
        this.#settle();
        this.emit('cancelled');
      },
    );
  }

  /** An invite is answered once. From then on the news of the call are the call's own. */
  #settle() {
    if (!this.#isPending) throw new Error('This call does not ring any more.');
    this.#isPending = false;
    this.#leave();
  }

  getFrom = () => this.#invite.from;

  async accept() {
    this.#settle();
    try {
      await ask('voice/answer', { call: this.#invite.call, token: this.#token });
    } catch (failure) {
      this.emit('cancelled');
      throw failure;
    }
    const call = this.#toCall(this.#invite.call, { from: this.#invite.from, to: DEVICE });
    this.emit('accepted', call);
    return call;
  }

  async reject() {
    this.#settle();
    this.emit('rejected');
    await ask('voice/reject', { call: this.#invite.call, token: this.#token });
  }
}

/** Behaves as the voice service's own client, without sound: the sandbox has a telephone for it. */
export function createStandInVoice(): VoiceClient {
  const events = new Emitter<VoiceEvents>();
  const calls = new Map<string, VoiceCall>();
  let stopRinging = () => {};

  const toCall = (id: string, ends: Ends) => {
    const call = new StandInCall(id, ends, () => calls.delete(id));
    calls.set(id, call);
    return call;
  };

  return {
    on: (event, handler) => events.on(event, handler),
    off: (event, handler) => events.off(event, handler),
    initializePushRegistry: async () => {},
    handleFirebaseMessage: async () => false,
    getCalls: async () => calls,
    // The service sends those that ring to each device that registers.
    getCallInvites: async () => new Map(),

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
      return toCall(call, { from: DEVICE, to });
    },
  };
}
