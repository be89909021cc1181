import type { ConversationRequest } from '../../src/features/messaging-calls/api.ts';
import type { TeamType } from '../../src/features/messaging-calls/records.ts';
import type { DemoAccount } from '../data/accounts.ts';
import { demoInboxes } from '../data/messaging-calls.ts';
import { fullName, log } from '../routes/maintenance-requests-shared.ts';
import { belongsTo, refuse } from '../server.ts';
import type { World } from '../world.ts';
import { CallLog } from './callLog.ts';
import { Conversations } from './conversations.ts';
import { fill } from './fill.ts';
import { Mirror } from './mirror.ts';
import { Tokens } from './tokens.ts';

const TEAM_ROLES: Record<TeamType, DemoAccount['role'][]> = {
  PMT: ['PropertyManager'],
  FDC: ['ShiftManager'],
  MT: ['Staff'],
  MTRQ: ['Staff'],
  CUST: ['PropertyManager', 'ShiftManager'],
};

export const teamOf = (name: string) => name.split('_')[1] as TeamType;

/** What the server itself adds to a conversation: an SMS, the result of a call. */
type Entry = { name: string; author: string; text: string; attributes: Record<string, unknown> };

/** The server's part in the chats and calls, on top of the hosted services. */
export class Messaging {
  readonly inboxes = demoInboxes();
  readonly conversations = new Conversations();
  readonly mirror = new Mirror();
  readonly chatTokens = new Tokens({ minutes: 5 });
  /** A device that takes calls keeps answering with the token that it came with. */
  readonly lineTokens = new Tokens({ minutes: 24 * 60 });
  readonly calls: CallLog;
  /** Residents whose telephone is off: no SMS reaches them. */
  readonly switchedOff = new Set<DemoAccount>();
  readonly #world: Pick<World, 'accounts' | 'push' | 'maintenanceRequests'>;

  constructor(world: Pick<World, 'accounts' | 'push' | 'maintenanceRequests'>) {
    this.#world = world;
    this.calls = new CallLog(this, world.accounts);
    for (const [id, { smsCredits }] of Object.entries(this.inboxes)) {
      this.mirror.set(`chats/${id}`, { SMSCounter: smsCredits });
    }
    fill(this);
  }

  person(id: string | number) {
    const found = this.#world.accounts.find((one) => one.id === Number(id));
    if (!found) throw refuse(404, 'There is no such person.');
    return found;
  }

  /** Whom a call reaches: the id is that of the client record, as a text. */
  residentOf(staff: DemoAccount, clientId: unknown) {
    const found = this.#world.accounts.find(
      ({ role, record }) =>
        role === 'Client' && String(record.id) === clientId && belongsTo(staff, record.buildingId),
    );
    if (!found) throw refuse(404, 'Nobody lives here under this number.');
    return found;
  }

  pathOf(name: string) {
    const { buildingId } = this.person(name.split('_')[0]).record;
    return `chats/${buildingId}/channelsWithLastMessage/${name}`;
  }

  teamFor(name: string) {
    const { buildingId } = this.person(name.split('_')[0]).record;
    return this.#world.accounts.filter(
      (one) => TEAM_ROLES[teamOf(name)].includes(one.role) && belongsTo(one, buildingId),
    );
  }

  join(person: DemoAccount, { teamType, conversationUserId, requestId }: ConversationRequest) {
    const resident = this.person(conversationUserId);
    const isAllowed =
      person.role === 'Client'
        ? person === resident
        : belongsTo(person, resident.record.buildingId);
    if (!isAllowed || !TEAM_ROLES[teamType]) throw refuse(403, 'You may not do this.');
    const isKnown = this.#world.maintenanceRequests.some(
      (one) => one.id === requestId && one.clientId === resident.record.id,
    );
    if (requestId && !isKnown) throw refuse(404, 'This request does not exist.');

    const name = [
      resident.id,
      teamType,
      ...(teamType === 'MTRQ' ? [requestId ?? 'undefined'] : []),
    ];
    return this.open(name.join('_'), person);
  }

  /** Somebody joins the conversation; a new one has the whole team in it from the start. */
  open(name: string, person: DemoAccount) {
    const existing = this.conversations.byName(name);
    existing?.participants.add(String(person.id));
    if (existing) return existing;
    const resident = this.person(name.split('_')[0]);
    const participants = [resident, person, ...this.teamFor(name)].map(({ id }) => String(id));
    this.mirror.set(this.pathOf(name), {
      id: name,
      teamType: teamOf(name),
      clientId: String(resident.id),
      updatedAt: new Date().toISOString(),
      responder: teamOf(name),
      isRead: true,
      lastMessageSenderIDfromTeam: null,
      closedAt: null,
      lastMessage: '',
      isEmergency: false,
      assignee: '',
    });
    return this.conversations.create(name, participants);
  }

  /** The app keeps the mirror of what it sends itself. */
  enter({ name, author, text, attributes }: Entry) {
    const conversation = this.open(name, this.person(name.split('_')[0]));
    const message = this.conversations.add(conversation, { author, body: text, attributes });
    const isResidents = name.startsWith(`${author}_`);
    this.mirror.set(this.pathOf(name), {
      updatedAt: message.dateCreated,
      responder: isResidents ? teamOf(name) : Number(name.split('_')[0]),
      isRead: false,
      lastMessageSenderIDfromTeam: Number(author),
      closedAt: null,
      lastMessage: text,
      ...(attributes.emergency ? { isEmergency: true } : {}),
    });
    // Both know of a call that they have just had.
    if (!String(attributes.status).startsWith('Answered')) this.notify(name, author, text);
    return message;
  }

  /** The history of a maintenance request tells of the chat about it. */
  #remember(name: string, author: string) {
    const [, , requestId] = name.split('_');
    const request = this.#world.maintenanceRequests.find(({ id }) => String(id) === requestId);
    if (request) log(request, 'new_chat_message', { author: fullName(this.person(author)) });
  }

  /** Whoever has a chat open has no such topic at the time. */
  notify(name: string, author: string, text: string) {
    this.#remember(name, author);
    const { firstName, lastName } = this.person(author);
    const participants = this.conversations.byName(name)?.participants ?? [];
    for (const identity of participants) {
      if (identity === author) continue;
      const data = { conversationSid: name };
      this.#world.push.notify(`chat${identity}`, data, `${firstName} ${lastName}`, text);
    }
  }

  sendSms(person: DemoAccount, name: string, text: string, failedSid?: string) {
    const conversation = this.conversations.openFor(String(person.id), name);
    const building = `chats/${person.record.buildingId}`;
    const credits = Number(this.mirror.get(building)?.SMSCounter ?? 0);
    if (credits < 1) throw refuse(409, 'There are no SMS credits left.');
    this.mirror.set(building, { SMSCounter: credits - 1 });
    if (failedSid) {
      const failed = conversation.messages.findIndex(({ sid }) => sid === failedSid);
      if (failed >= 0) conversation.messages.splice(failed, 1);
    }
    const hasFailed = this.switchedOff.has(this.person(name.split('_')[0]));
    const attributes = { isSMS: true, ...(hasFailed ? { status: 'error' } : {}) };
    this.enter({ name, author: String(person.id), text, attributes });
  }

  deescalate(person: DemoAccount, messageSid: string) {
    const found = this.conversations.findMessage(messageSid);
    if (!found) throw refuse(404, 'This message does not exist.');
    const { messages, uniqueName } = this.conversations.openFor(
      String(person.id),
      found.conversation.sid,
    );
    this.conversations.update(messageSid, { emergency: false });
    const isEmergency = messages.some(({ attributes }) => attributes.emergency);
    this.mirror.set(this.pathOf(uniqueName), { isEmergency });
  }
}
