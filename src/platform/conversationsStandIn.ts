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
  initFailed: (details: { error: Error }) => void;
  tokenAboutToExpire: () => void;
  tokenExpired: () => void;
  connectionStateChanged: (state: string) => void;
};

const PAGE_SIZE = 30;

/** Behaves as the service's own client, and asks the sandbox. */
export class StandInClient extends Emitter<Events> implements ConversationsClient {
  #token: string;
  #renewed = () => {};
  readonly #leave: () => void;

  constructor(token: string) {
    super();
    this.#token = token;
    this.#leave = subscribe<ConversationsNews>(
      'conversations/connect',
      () => ({ token: this.#token }),
      (news) => {
        if ('message' in news) {
          const message = this.toMessage(news.message);
          if (news.isUpdate) this.emit('messageUpdated', { message });
          else this.emit('messageAdded', message);
        } else if (news.token === 'expired') this.emit('tokenExpired');
        else this.emit('tokenAboutToExpire');
      },
      (error) => this.emit('initFailed', { error }),
      () => this.emit('connectionStateChanged', 'connected'),
    );
  }

  /** A request that comes with a spent token waits for the next one. */
  async ask<Answer>(path: string, body: object | FormData = {}): Promise<Answer> {
    const send = () => {
      if (!(body instanceof FormData)) return ask<Answer>(path, { ...body, token: this.#token });
      body.delete?.('token');
      body.append('token', this.#token);
      return ask<Answer>(path, body);
    };
    try {
      return await send();
    } catch (failure) {
      if (!(failure instanceof Refusal) || failure.status !== 401) throw failure;
      const renewal = new Promise<void>((resolve) => (this.#renewed = resolve));
      this.emit('tokenExpired');
      await renewal;
      return send();
    }
  }

  async updateToken(token: string) {
    this.#token = token;
    this.#renewed();
  }

  async shutdown() {
    this.#leave();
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
      media: mediaSid ? { getContentTemporaryUrl } : null,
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
    const body = { sid, pageSize, before };
    const sent = await this.#client.ask<SentMessage[]>('conversations/messages', body);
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
