import type { DocumentChange, Fields, Filter } from '../../src/platform/realtimeDatabase.ts';
import type { DemoAccount } from '../data/accounts.ts';
import { belongsTo, refuse } from '../server.ts';

type Listener = {
  collection: string;
  filter: Filter;
  onChanges: (changes: DocumentChange[]) => void;
};
export type Search = { collection: string; filter?: Filter };

const TEAM = ['Staff', 'PropertyManager', 'ShiftManager'];
/** The server alone writes the rest. */
const WRITABLE = new Set([
  'updatedAt',
  'responder',
  'isRead',
  'lastMessageSenderIDfromTeam',
  'closedAt',
  'lastMessage',
  'assignee',
]);

const passes = (fields: Fields, filter: Filter) =>
  'equals' in filter
    ? fields[filter.field] === filter.equals
    : filter.isOneOf.includes(String(fields[filter.field]));

const buildingOf = (path: string) => Number(/^chats\/(\d+)/.exec(path)?.[1]);
const DENIED = 'Missing or insufficient permissions.';

/**
 * The realtime database. What it knows of a conversation is open to the conversation's resident and
 * to the building's team; a search has to say by itself that it asks for nothing else.
 */
export class Mirror {
  readonly #documents = new Map<string, Fields>();
  readonly #listeners = new Set<Listener>();

  /** The server's own way in. */
  get = (path: string) => this.#documents.get(path);

  set(path: string, fields: Fields) {
    const type = this.#documents.has(path) ? 'modified' : 'added';
    const next = { ...this.#documents.get(path), ...fields };
    this.#documents.set(path, next);
    const [id, ...folders] = path.split('/').reverse();
    const collection = folders.reverse().join('/');
    for (const listener of this.#listeners) {
      if (listener.collection === collection && passes(next, listener.filter)) {
        listener.onChanges([{ type, id, fields: next }]);
      }
    }
  }

  read(person: DemoAccount, path: string) {
    const fields = this.#documents.get(path);
    if (!belongsTo(person, buildingOf(path))) throw refuse(403, DENIED);
    const isOwn = !fields?.clientId || fields.clientId === String(person.id);
    if (!isOwn && !TEAM.includes(person.role)) throw refuse(403, DENIED);
    return fields;
  }

  update(person: DemoAccount, path: string, fields: Fields) {
    if (!this.read(person, path)) throw refuse(404, `No document to update: ${path}`);
    if (!Object.keys(fields).every((name) => WRITABLE.has(name))) throw refuse(403, DENIED);
    this.set(path, fields);
  }

  #check(person: DemoAccount, { collection, filter }: Search): Filter {
    const isTeam = TEAM.includes(person.role) && Boolean(filter);
    const asksForOwn =
      filter?.field === 'clientId' && 'equals' in filter && filter.equals === String(person.id);
    if (!filter || !belongsTo(person, buildingOf(collection)) || (!isTeam && !asksForOwn)) {
      throw refuse(403, DENIED);
    }
    return filter;
  }

  search(person: DemoAccount, search: Search) {
    const filter = this.#check(person, search);
    const start = `${search.collection}/`;
    return [...this.#documents]
      .filter(([path, fields]) => path.startsWith(start) && passes(fields, filter))
      .map(([path, fields]) => ({ id: path.slice(start.length), fields }));
  }

  /** Returns how to stop. The first changes are all documents that are there. */
  listen(person: DemoAccount, search: Search, onChanges: Listener['onChanges']) {
    const { collection } = search;
    const listener = { collection, filter: this.#check(person, search), onChanges };
    onChanges(this.search(person, search).map((found) => ({ type: 'added', ...found })));
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  }
}
