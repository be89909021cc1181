import type {
  DocumentChange,
  Fields,
  Filter,
  ListQuery,
} from '../../src/platform/realtimeDatabase.ts';
import type { DemoAccount } from '../data/accounts.ts';
import { belongsTo, refuse } from '../server.ts';

type Found = { id: string; fields: Fields };
type Listener = { collection: string; look: () => void };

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
/** Other orders would need an index that nobody has made. */
const ORDERED = ['teamType', 'clientId'];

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
    this.#documents.set(path, { ...this.#documents.get(path), ...fields });
    const collection = path.slice(0, path.lastIndexOf('/'));
    for (const listener of this.#listeners) if (listener.collection === collection) listener.look();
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

  #check(person: DemoAccount, { collection, filter, newestBy }: ListQuery) {
    const asksForOwn =
      filter?.field === 'clientId' && 'equals' in filter && filter.equals === String(person.id);
    const isTeam = TEAM.includes(person.role) && Boolean(filter);
    if (!belongsTo(person, buildingOf(collection)) || (!isTeam && !asksForOwn)) {
      throw refuse(403, DENIED);
    }
    if (newestBy && !ORDERED.includes(filter.field)) {
      throw refuse(400, 'The query requires an index.');
    }
  }

  #find({ collection, filter, newestBy, limit, after }: ListQuery): Found[] {
    const start = `${collection}/`;
    const found = [...this.#documents]
      .filter(([path, fields]) => path.startsWith(start) && passes(fields, filter))
      .map(([path, fields]) => ({ id: path.slice(start.length), fields }));
    if (newestBy) {
      const rank = ({ fields }: Found) => String(fields[newestBy]);
      found.sort((one, other) => (rank(one) < rank(other) ? 1 : -1));
    }
    const first = after ? found.findIndex(({ id }) => id === after.id) + 1 : 0;
    return found.slice(first, limit && first + limit);
  }

  search(person: DemoAccount, query: ListQuery) {
    this.#check(person, query);
    return this.#find(query);
  }

  /** Returns how to stop. The first changes are all documents that are there. */
  listen(person: DemoAccount, query: ListQuery, onChanges: (changes: DocumentChange[]) => void) {
    this.#check(person, query);
    const { collection } = query;
    let known: Map<string, Fields> | undefined;
    const look = () => {
      const found = new Map(this.#find(query).map(({ id, fields }) => [id, fields]));
      const changes: DocumentChange[] = [];
      known?.forEach((_, id) => {
        const fields = this.get(`${collection}/${id}`) ?? {};
        if (!found.has(id)) changes.push({ type: 'removed', id, fields });
      });
      found.forEach((fields, id) => {
        if (known?.get(id) === fields) return;
        changes.push({ type: known?.has(id) ? 'modified' : 'added', id, fields });
      });
      if (!known || changes.length > 0) onChanges(changes);
      known = found;
    };
    look();
    const listener = { collection, look };
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  }
}
