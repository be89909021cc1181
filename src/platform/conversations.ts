import { hasStandIn } from './standIn';

/** Pages lead from the newest messages to the first one; within a page the oldest comes first. */
export type Page<Item> = {
  items: Item[];
  hasPrevPage: boolean;
  prevPage(): Promise<Page<Item>>;
};

export type HostedMedia = {
  /** An address that works for a while. */
  getContentTemporaryUrl(): PromiseLike<string | null>;
};

export type HostedMessage = {
  sid: string;
  /** An account's id as text, or "system". */
  author: string | null;
  body: string | null;
  type: 'text' | 'media';
  dateCreated: Date | null;
  /** What the sender stored with it. */
  attributes: unknown;
  attachedMedia: HostedMedia[] | null;
  conversation: { sid: string; uniqueName: string | null; friendlyName: string | null };
};

export type MessageHandler = (message: HostedMessage) => void;

export type HostedConversation = {
  sid: string;
  uniqueName: string | null;
  friendlyName: string | null;
  dateCreated: Date | null;
  dateUpdated: Date | null;
  getMessages(pageSize?: number): Promise<Page<HostedMessage>>;
  /** A text, or a form with one file. Rejects when the service didn't take it. */
  sendMessage(content: string | FormData, attributes: Record<string, string>): Promise<unknown>;
};

type Listen = {
  /** In any of the person's conversations, own messages included. */
  (event: 'messageAdded', handler: MessageHandler): unknown;
  /** As when an emergency has ended, or an SMS could not be delivered. */
  (event: 'messageUpdated', handler: (details: { message: HostedMessage }) => void): unknown;
  (event: 'tokenAboutToExpire', handler: () => void): unknown;
  (event: 'connectionStateChanged', handler: (state: string) => void): unknown;
};

/**
 * The service has cut it off, as when its token has ended, or it was shut down. Else it connects again
 * by itself.
 */
export const isCutOff = (connectionState: string) =>
  connectionState === 'disconnected' || connectionState === 'denied';

/** The hosted conversations, as one person takes part in them. */
export type ConversationsClient = {
  on: Listen;
  off: Listen;
  readonly connectionState: string;
  /** Connects anew if the connection has died without a word. */
  checkConnection(): void;
  updateToken(token: string): Promise<unknown>;
  shutdown(): Promise<void>;
  /** Rejects for whoever doesn't take part in it. */
  getConversationByUniqueName(name: string): Promise<HostedConversation>;
  getSubscribedConversations(): Promise<Page<HostedConversation>>;
};

/** Rejects when the client can't start. */
export async function createConversationsClient(token: string): Promise<ConversationsClient> {
  if (hasStandIn()) {
    const { StandInClient } = await import('./conversationsStandIn');
    return new StandInClient(token);
  }
  return (await import('./conversationsSdk')).startClient(token);
}
