import { askAgain } from '@/core/requests/askAgain';
import { onSignOut } from '@/core/session/signOut';
import { serverNow } from '@/core/time/clock';
import {
  createConversationsClient,
  isCutOff,
  type ConversationsClient,
  type HostedConversation,
  type HostedMessage,
} from '@/platform/conversations';
import type {
  ChatConversation,
  ChatMessage,
  ChatMessageAttributes,
  NewConversation,
} from '../records';
import { OWN_COPY } from './unsent';

/** Attributes are written by the sender of a message, who may store anything there. */
const asText = (attribute: unknown) => (typeof attribute === 'string' ? attribute : undefined);

/** Keeps the client that everybody shares, and reads its answers. `getConversationsClient` hands it out. */
export class TwilioService {
  static serviceInstance?: TwilioService;
  static conversationsClient: Promise<ConversationsClient> | null = null;

  static getInstance() {
    TwilioService.serviceInstance ??= new TwilioService();
    return TwilioService.serviceInstance;
  }

  /** Only the first call needs a token. A client that can't start, or is cut off, gives way to the next. */
  async getConversationsClient(token?: string | null): Promise<ConversationsClient> {
    if (TwilioService.conversationsClient) return TwilioService.conversationsClient;
    if (!token) throw new Error('Twilio token is null or undefined');
    const created = createConversationsClient(token);
    const giveUp = () => {
      if (TwilioService.conversationsClient === created) this.clientShutdown();
    };
    TwilioService.conversationsClient = created;
    created.then(
      (client) => client.on('connectionStateChanged', (state) => isCutOff(state) && giveUp()),
      (error) => {
        console.error('Error initializing Twilio client:, ', error);
        giveUp();
      },
    );
    return created;
  }

  /** Keeps the client's token fresh. */
  async addTokenListener(fetchToken: () => Promise<string>): Promise<ConversationsClient> {
    const shared = TwilioService.conversationsClient;
    if (!shared) throw new Error('Twilio client is null or undefined');
    const client = await shared;
    const isShared = () => TwilioService.conversationsClient === shared;
    // Nobody else asks again, and without a fresh token the client will be cut off.
    const renew = async () => {
      const token = await fetchToken().catch(() => askAgain(fetchToken, isShared));
      // One that was shut down meanwhile would connect anew.
      if (isShared()) await client.updateToken(token);
    };
    client.on('tokenAboutToExpire', () => void renew().catch(() => {}));
    return client;
  }

  /** The next person's client is made from that person's own token. */
  clientShutdown() {
    TwilioService.conversationsClient?.then((client) => client.shutdown()).catch(() => {});
    TwilioService.conversationsClient = null;
  }

  parseConversations(conversations: HostedConversation[]): ChatConversation[] {
    return conversations.map(({ sid, friendlyName, dateCreated, dateUpdated }) => ({
      id: sid,
      name: friendlyName ?? undefined,
      createdAt: dateCreated,
      updatedAt: dateUpdated,
      lastMessageTime: dateUpdated ?? dateCreated,
    }));
  }

  /** The server's answer when a conversation was created or joined. */
  parseConversation({ data }: { data: NewConversation }): ChatConversation {
    const { sid, friendlyName, dateCreated, dateUpdated, lastMessage } = data;
    return {
      id: sid,
      name: friendlyName,
      createdAt: dateCreated,
      updatedAt: dateUpdated,
      lastMessageTime: lastMessage?.dateCreated ?? dateUpdated ?? dateCreated,
    };
  }

  parseMessage(hosted: HostedMessage) {
    const { sid, body, author, dateCreated, type, attachedMedia, attributes } = hosted;
    const stored = (attributes ?? {}) as ChatMessageAttributes;
    const giftedId = asText(stored.giftedId);
    const message: ChatMessage = {
      _id: sid,
      text: body ?? '',
      createdAt: dateCreated ?? new Date(serverNow()),
      user: { _id: author ?? '' },
      received: true,
      type,
      media: attachedMedia?.[0],
      isSMS: stored.isSMS,
      messageStatus: asText(stored.status),
      transcriptionUrl: asText(stored.transcriptionUrl),
      transcriptionBegin: asText(stored.transcriptionBegin),
      audioDuration: Number(stored.duration) || undefined,
      audio: asText(stored.recordingUrl),
      emergency: stored.emergency,
      // It may take the place of a copy that this phone has made, never of somebody's message.
      giftedId: giftedId?.startsWith(OWN_COPY) ? giftedId : undefined,
    };
    return message;
  }

  /** The newest first; the service lists the oldest first. */
  parseMessages(messages: HostedMessage[]): ChatMessage[] {
    return messages.map((message) => this.parseMessage(message)).reverse();
  }
}

onSignOut('conversations', { clear: () => TwilioService.getInstance().clientShutdown() });
