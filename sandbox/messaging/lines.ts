import { randomBytes } from 'node:crypto';
import type { CallNews, CallState, SentInvite } from '../../src/platform/voiceStandIn.ts';
import type { DemoAccount } from '../data/accounts.ts';
import { refuse } from '../server.ts';

export type Call = {
  id: string;
  resident: DemoAccount;
  direction: 'Inbound' | 'Outbound';
  state: CallState;
  /** Of the staff; for an incoming call nobody as long as it rings. */
  staff?: DemoAccount;
  wasAnswered: boolean;
  /** Whose devices don't ring any more. */
  rejectedBy: Set<DemoAccount>;
  followers: Set<(news: CallNews) => void>;
};
type Device = { staff: DemoAccount; onInvite: (invite: SentInvite) => void };

const invite = ({ onInvite }: Device, { id, resident }: Call) =>
  onInvite({ call: id, from: `+1${resident.record.phone}` });

/** Who hears nobody answer hangs up, or is sent to the voicemail. */
const RINGS_FOR = 30_000;

/** The calls between the staff's devices and the residents' telephones. */
export class Lines {
  readonly #calls = new Map<string, Call>();
  readonly #devices = new Set<Device>();
  readonly #onEnd: (call: Call) => void;

  constructor(onEnd: (call: Call) => void) {
    this.#onEnd = onEnd;
  }

  /** It rings at once when somebody is calling. */
  register(device: Device) {
    this.#devices.add(device);
    for (const call of this.#calls.values()) {
      const isWaiting = call.state === 'ringing' && call.direction === 'Inbound';
      const isMeant = this.#ringing(call.resident).includes(device);
      if (isWaiting && isMeant && !call.rejectedBy.has(device.staff)) invite(device, call);
    }
    return () => void this.#devices.delete(device);
  }

  start(resident: DemoAccount, staff?: DemoAccount) {
    const other = this.callOf(resident);
    // Whoever calls once more has lost the first call, as by a reload of the page.
    if (other && staff && other.staff === staff) this.end(other.id);
    else if (other) throw refuse(409, 'This line is busy.');
    const call: Call = {
      id: randomBytes(8).toString('hex'),
      resident,
      staff,
      direction: staff ? 'Outbound' : 'Inbound',
      state: 'ringing',
      wasAnswered: false,
      rejectedBy: new Set(),
      followers: new Set(),
    };
    this.#calls.set(call.id, call);
    setTimeout(() => call.state === 'ringing' && this.end(call.id), RINGS_FOR).unref();
    if (!staff) this.#ringing(resident).forEach((device) => invite(device, call));
    return call;
  }

  #ringing = ({ record }: DemoAccount) =>
    [...this.#devices].filter(({ staff }) => staff.record.buildingId === record.buildingId);

  callOf = (resident: DemoAccount) =>
    [...this.#calls.values()].find((call) => call.resident === resident);

  find(id: unknown) {
    const call = this.#calls.get(String(id));
    if (!call) throw refuse(404, 'This call has ended.');
    return call;
  }

  /** Returns how to stop. The first news is how the call stands. */
  follow(id: unknown, onNews: (news: CallNews) => void) {
    const call = this.#calls.get(String(id));
    if (!call) {
      onNews({ state: 'disconnected', answeredBy: null });
      return () => {};
    }
    call.followers.add(onNews);
    onNews({ state: call.state, answeredBy: call.staff?.email ?? null });
    return () => void call.followers.delete(onNews);
  }

  #change(call: Call, state: CallState) {
    call.state = state;
    const news = { state, answeredBy: call.staff?.email ?? null };
    call.followers.forEach((tell) => tell(news));
  }

  /** The resident answers, or one of the staff. */
  answer(id: unknown, staff?: DemoAccount) {
    const call = this.find(id);
    if (call.state !== 'ringing') throw refuse(409, 'Somebody else has answered.');
    call.staff ??= staff;
    call.wasAnswered = true;
    this.#change(call, 'connected');
  }

  reject(id: unknown, staff: DemoAccount) {
    const call = this.find(id);
    call.rejectedBy.add(staff);
    const isLast = this.#ringing(call.resident).every((one) => call.rejectedBy.has(one.staff));
    if (isLast && call.state === 'ringing') this.end(id);
  }

  end(id: unknown) {
    const call = this.#calls.get(String(id));
    if (!call) return;
    this.#calls.delete(call.id);
    this.#change(call, 'disconnected');
    this.#onEnd(call);
  }
}
