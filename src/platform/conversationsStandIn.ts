import type {
  ConversationsClient,
  HostedConversation,
  HostedMessage,
  MessageHandler,
  Page,
} from './conversations';
import { Emitter } from './emitter';
import { ask, Refusal, subscribe } from './standIn';

/** Records as they travel, with their dates as texts. */
export type SentConversation = {
  sid: string;
  uniqueName: string;
  friendlyName: string;
  dateCreated: string;
  dateUpdated: string;
};
export type SentMessage = {
  sid: string;
  /** Counted from 0 in each conversation. */
  index: number;
  author: string;
  body: string | null;
  type: 'text' | 'media';
  dateCreated: string;
  attributes: Record<string, unknown>;
  mediaSid: string | null;
  conversation: SentConversation;
};
export type ConversationsNews =
  { message: SentMessage; isUpdate: boolean } | { token: 'aboutToExpire' | 'expired' };

type Events = {
  messageAdded: MessageHandler;
  messageUpdated: (details: { message: HostedMessage }) => void;
  tokenAboutToExpire: () => void;
  connectionStateChanged: (state: string) => void;
};

const PAGE_SIZE = 30;

/** Behaves as the service's own client, and asks the sandbox. */
export class StandInClient extends Emitter<Events> implements ConversationsClient {
  connectionState = 'connected';
  #token: string;
  readonly #leave: () => void;
  /** The newest message that it knows of each conversation: what it has in memory it doesn't ask for. */
  readonly newest = new Map<string, number>();

  constructor(token: string) {
    super();
    this.#token = token;
    this.#leave = subscribe<ConversationsNews>(
      'conversations/connect',
      () => ({ token: this.#token }),
      (news) => {
        if ('token' in news) {
          if (news.token === 'expired') this.#end();
          else this.emit('tokenAboutToExpire');
        } else if (news.isUpdate) {
          this.emit('messageUpdated', { message: this.toMessage(news.message) });
        } else this.#add(news.message);
      },
      () => this.#end(),
      () => void this.#comeBack().catch(() => {}),
    );
  }

  #add(message: SentMessage) {
    this.newest.set(message.conversation.sid, message.index);
    this.emit('messageAdded', this.toMessage(message));
  }

  /** What was missed comes after the news that it is connected again. */
  async #comeBack() {
    this.emit('connectionStateChanged', 'connected');
    const catchUp = async ([sid, newest]: [string, number]) => {
      const sent = await this.ask<SentMessage[]>('conversations/messages', { sid, pageSize: 100 });
      sent.filter(({ index }) => index > newest).forEach((message) => this.#add(message));
    };
    await Promise.all([...this.newest].map(catchUp));
  }

  /** Once its token has ended it is cut off for good. */
  #end() {
    if (this.connectionState === 'disconnected') return;
    this.connectionState = 'disconnected';
    this.#leave();
    this.emit('connectionStateChanged', 'disconnected');
  }

  async ask<Answer>(path: string, body: object | FormData = {}): Promise<Answer> {
    if (this.connectionState === 'disconnected') throw new Error('Unable to connect');
    if (body instanceof FormData) body.append('token', this.#token);
    try {
      return await ask<Answer>(
        path,
        body instanceof FormData ? body : { ...body, token: this.#token },
      );
    } catch (failure) {
      if (!(failure instanceof Refusal) || failure.status !== 401) throw failure;
      this.#end();
      throw new Error('disconnected', { cause: failure });
    }
  }

  /** Each request has a connection of its own. */
  checkConnection() {}

  async updateToken(token: string) {
    this.#token = token;
  }

  async shutdown() {
    this.#end();
  }

  async getConversationByUniqueName(name: string) {
    return this.#toConversation(await this.ask<SentConversation>('conversations/open', { name }));
  }

  async getSubscribedConversations() {
    const list = await this.ask<SentConversation[]>('conversations/list');
    const page: Page<HostedConversation> = {
      items: list.map((one) => this.#toConversation(one)),
      hasPrevPage: false,
      prevPage: async () => page,
    };
    return page;
  }

  toMessage({ dateCreated, mediaSid, ...message }: SentMessage): HostedMessage {
    const getContentTemporaryUrl = () =>
      this.ask<{ url: string }>('conversations/media', { mediaSid }).then(({ url }) => url);
    return {
      ...message,
      dateCreated: new Date(dateCreated),
      attachedMedia: mediaSid ? [{ getContentTemporaryUrl }] : [],
    };
  }

  #toConversation({ dateCreated, dateUpdated, ...conversation }: SentConversation) {
    return new StandInConversation(this, {
      ...conversation,
      dateCreated: new Date(dateCreated),
      dateUpdated: new Date(dateUpdated),
    });
  }
}

type Fields = Pick<
  HostedConversation,
  'sid' | 'uniqueName' | 'friendlyName' | 'dateCreated' | 'dateUpdated'
>;

class StandInConversation implements HostedConversation {
  readonly sid;
  readonly uniqueName;
  readonly friendlyName;
  readonly dateCreated;
  readonly dateUpdated;
  readonly #client: StandInClient;

  constructor(client: StandInClient, fields: Fields) {
    this.#client = client;
    this.sid = fields.sid;
    this.uniqueName = fields.uniqueName;
    this.friendlyName = fields.friendlyName;
    this.dateCreated = fields.dateCreated;
    this.dateUpdated = fields.dateUpdated;
  }

  async getMessages(pageSize = PAGE_SIZE, before?: number): Promise<Page<HostedMessage>> {
    const { sid } = this;
    const { newest } = this.#client;
    const known = newest.get(sid);
    const body = { sid, pageSize, before: before ?? (known === undefined ? undefined : known + 1) };
    const sent = await this.#client.ask<SentMessage[]>('conversations/messages', body);
    const last = sent.at(-1);
    if (last && !newest.has(sid)) newest.set(sid, last.index);
    const first = sent[0]?.index ?? 0;
    return {
      items: sent.map((message) => this.#client.toMessage(message)),
      hasPrevPage: first > 0,
      prevPage: () => this.getMessages(pageSize, first),
    };
  }

  sendMessage(content: string | FormData, attributes: Record<string, string>) {
    if (typeof content === 'string') {
      const body = { sid: this.sid, text: content, attributes };
      return this.#client.ask('conversations/send', body);
    }
    content.append('sid', this.sid);
    content.append('attributes', JSON.stringify(attributes));
    return this.#client.ask('conversations/send-media', content);
  }
}
