import type { DemoAccount } from '../data/accounts.ts';
import { demoCalls } from '../data/messaging-calls.ts';
import { refuse } from '../server.ts';
import { Lines, type Call } from './lines.ts';
import type { Messaging } from './messaging.ts';

type LoggedCall = { resident: DemoAccount; status: string; createdAt: string };

/** What sends somebody at any hour. */
const ALARMING = /emergency|fire|flood|gas|leak|smoke|water|burst|trapped/i;

/** The maintenance line with its list of calls, and the voicemail that takes the missed ones. */
export class CallLog {
  readonly lines = new Lines((call) => this.#end(call));
  readonly #messaging: Messaging;
  readonly #logged: LoggedCall[];
  /** Nobody answered these; the resident may still speak to the voicemail. */
  readonly #missed = new Set<DemoAccount>();

  constructor(messaging: Messaging, accounts: DemoAccount[]) {
    this.#messaging = messaging;
    this.#logged = demoCalls().flatMap(({ resident, status, minutesAgo }) => {
      const person = accounts.find(({ id }) => id === resident);
      const createdAt = new Date(Date.now() - minutesAgo * 60_000).toISOString();
      return person ? [{ resident: person, status, createdAt }] : [];
    });
  }

  list(buildingId: number, status?: string) {
    return this.#logged
      .filter((call) => call.resident.record.buildingId === buildingId)
      .filter((call) => !status || call.status === status)
      .map(({ resident: { record, firstName, lastName, avatar }, createdAt, status }) => ({
        createdAt,
        clientId: record.id,
        clientPhone: record.phone,
        clientName: `${firstName} ${lastName}`,
        clientAvatar: avatar,
        clientApartment: record.apartment,
        displayStatus: status,
      }));
  }

  #end(call: Call) {
    const { resident, direction, wasAnswered, staff } = call;
    if (direction === 'Inbound' && !wasAnswered) {
      this.#missed.add(resident);
      return;
    }
    const status = `${wasAnswered ? 'Answered' : 'Unanswered'} ${direction}`;
    this.#log(resident, status, wasAnswered ? 'Call' : 'Missed call', {}, staff);
  }

  #log(
    resident: DemoAccount,
    status: string,
    text: string,
    attributes: Record<string, unknown> = {},
    staff?: DemoAccount,
  ) {
    this.#logged.unshift({ resident, status, createdAt: new Date().toISOString() });
    const author = status.endsWith('Outbound') && staff ? staff : resident;
    this.#messaging.enter({
      name: `${resident.id}_MT`,
      author: String(author.id),
      text,
      attributes: { status, ...attributes },
    });
  }

  canSpeak = (resident: DemoAccount) => this.#missed.has(resident);

  /** Says something after the tone, or hangs up. */
  leaveVoicemail(resident: DemoAccount, transcription: string) {
    if (!this.#missed.delete(resident)) throw refuse(409, 'The voicemail does not listen.');
    if (!transcription) {
      this.#log(resident, 'Unanswered Inbound', 'Missed call');
      return;
    }
    const emergency = ALARMING.test(transcription);
    const recording = { recording: 'voicemail.mp3', duration: 23 };
    this.#log(resident, 'Voicemail', 'Voicemail', { transcription, emergency, ...recording });
  }
}
