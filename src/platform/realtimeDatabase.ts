import { hasStandIn } from './standIn';

export type Fields = Record<string, unknown>;
type StoredDocument = { id: string; fields: Fields };
/** Where a page ended. */
export type Cursor = { id: string };

export type Filter =
  { field: string; equals: string | boolean } | { field: string; isOneOf: string[] };

export type ListQuery = {
  /** The path of the collection, such as "chats/1/messages". */
  collection: string;
  filter: Filter;
  /** The field by which the newest come first. */
  newestBy?: string;
  limit?: number;
  after?: Cursor;
};

export type DocumentChange = StoredDocument & { type: 'added' | 'modified' | 'removed' };

/** Documents on a server that tells of every change. Without a connection, reading fails. */
export type RealtimeDatabase = {
  /** Undefined when there is no such document. */
  getDocument(path: string): Promise<Fields | undefined>;
  getDocuments(query: ListQuery): Promise<{ documents: StoredDocument[]; last?: Cursor }>;
  /**
   * Changes the named fields of an existing document. A change made offline goes out later, and the
   * promise stays open until then: don't wait for it, only listen for a rejection.
   */
  update(path: string, fields: Fields): Promise<void>;
  /** At first every document counts as added; later one that the query finds no longer, as removed. */
  listen(
    query: Omit<ListQuery, 'after'>,
    onChanges: (changes: DocumentChange[]) => void,
    onFailure: (failure: Error) => void,
  ): () => void;
};

export type DatabaseSettings = {
  /** The same name always gives the same connection. */
  name: string;
  /** As Firebase hands them out. */
  options: Record<string, string>;
  /** Tells the stand-in who asks. */
  getSessionToken: () => Promise<string | null>;
};

export async function openRealtimeDatabase(given: DatabaseSettings): Promise<RealtimeDatabase> {
  if (hasStandIn()) {
    return (await import('./realtimeDatabaseStandIn')).openStandIn(given.getSessionToken);
  }
  return (await import('./realtimeDatabaseSdk')).openFirestore(given.name, given.options);
}
