import { onSignOut } from '@/core/session/signOut';
import type { ChatConversation, NewConversation } from '../records';

/** What the app needs of the client of the hosted conversations. */
export type ConversationsClient = { shutdown(): Promise<void> };

/** The one way to the hosted conversations. Everybody shares its client. */
export class TwilioService {
  static serviceInstance?: TwilioService;
  /** Nobody opens one before the chat screens exist. */
  static conversationsClient: ConversationsClient | null = null;

  static getInstance() {
    TwilioService.serviceInstance ??= new TwilioService();
    return TwilioService.serviceInstance;
  }

  /** The next person's client is made from that person's own token. */
  clientShutdown() {
    TwilioService.conversationsClient?.shutdown().catch(() => {});
    TwilioService.conversationsClient = null;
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
}

onSignOut('conversations', { clear: () => TwilioService.getInstance().clientShutdown() });
