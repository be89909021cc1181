import { randomBytes } from 'node:crypto';
import type { SentConversation, SentMessage } from '../../src/platform/conversationsStandIn.ts';
import { refuse } from '../server.ts';

type Conversation = SentConversation & { participants: Set<string>; messages: SentMessage[] };
type NewMessage = Pick<SentMessage, 'author'> &
  Partial<Pick<SentMessage, 'body' | 'attributes' | 'mediaSid' | 'dateCreated'>>;
type Listener = {
  identity: string;
  onMessage: (message: SentMessage, isUpdate: boolean) => void;
};

const newSid = (kind: string) => kind + randomBytes(16).toString('hex');

export const withoutMessages = (conversation: Conversation): SentConversation => {
  const { sid, uniqueName, friendlyName, dateCreated, dateUpdated } = conversation;
  return { sid, uniqueName, friendlyName, dateCreated, dateUpdated };
};

/** The hosted conversations. Only who takes part in one reads and writes in it. */
export class Conversations {
  readonly #all = new Map<string, Conversation>();
  readonly #listeners = new Set<Listener>();

  create(name: string, participants: string[], dateCreated = new Date().toISOString()) {
    const conversation: Conversation = {
      sid: newSid('CH'),
      uniqueName: name,
      friendlyName: name,
      dateCreated,
      dateUpdated: dateCreated,
      participants: new Set(participants),
      messages: [],
    };
    this.#all.set(name, conversation);
    return conversation;
  }

  byName = (name: string) => this.#all.get(name);

  listOf = (identity: string) =>
    [...this.#all.values()].filter(({ participants }) => participants.has(identity));

  /** By name or sid. Others learn no more than that it isn't theirs. */
  openFor(identity: string, key: unknown) {
    const found = this.listOf(identity).find(
      ({ sid, uniqueName }) => sid === key || uniqueName === key,
    );
    if (!found) throw refuse(403, 'You do not take part in this conversation.');
    return found;
  }

  findMessage(sid: string) {
    for (const conversation of this.#all.values()) {
      const message = conversation.messages.find((one) => one.sid === sid);
      if (message) return { conversation, message };
    }
    return undefined;
  }

  add(
    conversation: Conversation,
    {
      author,
      body = null,
      attributes = {},
      mediaSid = null,
      dateCreated = new Date().toISOString(),
    }: NewMessage,
  ): SentMessage {
    const added: SentMessage = {
      sid: newSid('IM'),
      index: (conversation.messages.at(-1)?.index ?? -1) + 1,
      author,
      body,
      attributes,
      mediaSid,
      type: mediaSid ? 'media' : 'text',
      dateCreated,
      conversation: withoutMessages(conversation),
    };
    conversation.dateUpdated = dateCreated;
    conversation.messages.push(added);
    this.#tell(conversation, added, false);
    return added;
  }

  update(sid: string, attributes: Record<string, unknown>) {
    const found = this.findMessage(sid);
    if (!found) return;
    Object.assign(found.message.attributes, attributes);
    this.#tell(found.conversation, found.message, true);
  }

  /** Whoever wrote it hears of it too, as on their other devices. */
  #tell({ participants }: Conversation, message: SentMessage, isUpdate: boolean) {
    for (const { identity, onMessage } of this.#listeners) {
      if (participants.has(identity)) onMessage(message, isUpdate);
    }
  }

  listen(listener: Listener) {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  }
}
