/*
 * Serves a client of the realtime database over HTTP from the mirror in the sandbox's world.
 * DatabaseService keeps a Channel for each session id and gives them all the same `asked` list. A
 * POST brings targets or writes to Channel.take, whose answers are queued by `tell`; a GET waits
 * in Channel.listen until the queue has something the client hasn't seen. A client opens a session
 * by a POST without SID and then uses the SID from the answer. Names, values and filters are
 * translated on the way in, documents on the way out.
 */
import type { World } from '../../../sandbox/world.ts';
import type {
  DocumentChange,
  Fields,
  Filter,
  ListQuery,
} from '../../../src/platform/realtimeDatabase.ts';

/*
 * The vendor's realtime database, as far as its own SDK asks for the chats, with the documents of the
 * demo community. The SDK talks over pairs of requests: one brings its messages, the other stays open
 * until there is an answer (closure's WebChannel).
 */
const HOST = 'https://firestore.googleapis.com/';
const DOCUMENTS = 'projects/demo/databases/(default)/documents';

type Value = Record<string, unknown>;
type Query = {
  parent: string;
  structuredQuery: {
    from: { collectionId: string }[];
    where: { fieldFilter: { field: { fieldPath: string }; op: string; value: Value } };
    orderBy: { field: { fieldPath: string } }[];
    limit?: number;
    startAt?: { values: Value[] };
  };
};
type Target = {
  targetId: number;
  documents?: { documents: string[] };
  query?: Query;
  resumeToken?: string;
};
type Asked = {
  addTarget?: Target;
  removeTarget?: number;
  writes?: { update: { name: string; fields: Record<string, Value> } }[];
};

const now = () => new Date().toISOString();
const pathOf = (name: string) => name.slice(DOCUMENTS.length + 1);
/**
 * A null may come as { nullValue: 'NULL_VALUE' }, so the key decides and not what it holds.
 */
const fromValue = (value: Value) => ('nullValue' in value ? null : Object.values(value)[0]);
function toValue(value: unknown): Value {
  if (typeof value === 'boolean') return { booleanValue: value };
  if (typeof value === 'number') return { integerValue: String(value) };
  return value === null || value === undefined
    ? { nullValue: null }
    : { stringValue: String(value) };
}

/** Each change of a document makes a new record of it, and so a new version. */
const versions = new WeakMap<Fields, string>();
/**
 * The record itself is the key: sent again unchanged, it keeps its updateTime and isn't taken for
 * a newer version. The weak map lets go of records that nothing else holds.
 */
function toDocument(path: string, fields: Fields) {
  const updateTime = versions.get(fields) ?? now();
  versions.set(fields, updateTime);
  const values = Object.entries(fields).map(([name, value]) => [name, toValue(value)]);
  const createTime = '2027-01-01T00:00:00.000000Z';
  return {
    name: `${DOCUMENTS}/${path}`,
    fields: Object.fromEntries(values),
    createTime,
    updateTime,
  };
}

function toFilter({ fieldFilter: { field, op, value } }: Query['structuredQuery']['where']) {
  // For IN, fromValue unwraps { arrayValue: { values } } to the object with the list; for other
  // operators it is already the plain value, in spite of the cast.
  const given = fromValue(value) as { values: Value[] };
  const isOneOf = op === 'IN' && given.values.map(fromValue);
  return { field: field.fieldPath, ...(isOneOf ? { isOneOf } : { equals: given }) } as Filter;
}

function toListQuery({ parent, structuredQuery }: Query): ListQuery {
  const { from, where, orderBy, limit, startAt } = structuredQuery;
  const newestBy = orderBy[0].field.fieldPath;
  // The last value of startAt is the full name of the document where the previous page ended, and
  // its id alone is handed on: a name that ends in /messages/m3 gives m3.
  const last = startAt && String(fromValue(startAt.values[startAt.values.length - 1]));
  return {
    collection: `${pathOf(parent)}/${from[0].collectionId}`,
    filter: toFilter(where),
    newestBy: newestBy === '__name__' ? undefined : newestBy,
    limit,
    after: last ? { id: last.slice(last.lastIndexOf('/') + 1) } : undefined,
  };
}

export class DatabaseService {
  /** The queries, as the app's own `ListQuery` in JSON. */
  readonly asked: string[] = [];
  readonly #world: World;
  readonly #channels = new Map<string, Channel>();

  constructor(world: World) {
    this.#world = world;
  }

  /** As when too many ask: all connections end, and the SDK keeps away for up to 90 seconds. */
  turnAway() {
    // `tell` is an arrow field, so it still knows its channel when taken out like this.
    this.#channels.forEach(({ tell }) => tell({ error: { status: 'RESOURCE_EXHAUSTED' } }));
  }

  /** Undefined for other addresses. */
  async answer(request: Request) {
    if (!request.url.startsWith(HOST)) return undefined;
    const { searchParams } = new URL(request.url);
    const known = searchParams.get('SID');
    const id = known ?? `SID${this.#channels.size + 1}`;
    const channel = this.#channels.get(id) ?? new Channel(this.#world, this.asked);
    this.#channels.set(id, channel);
    const reply = (data: unknown) => {
      const text = JSON.stringify(data);
      const headers = { 'X-HTTP-Session-Id': 'session' };
      return new Response(`${text.length}\n${text}`, { headers });
    };
    if (request.method === 'POST') {
      for (const [name, value] of new URLSearchParams(await request.text())) {
        if (name.endsWith('__data__')) channel.take(JSON.parse(value));
      }
      // The messages were taken above, so `told` already counts what they set off. A new session
      // gets its id as message 0 instead; `tell` numbers from 1.
      return reply(known ? [1, channel.told, 0] : [[0, ['c', id, '', 8, 12, 30_000]]]);
    }
    if (searchParams.get('TYPE') !== 'terminate') {
      // AID is the number of the last message the client has got. If it is missing, Number(null)
      // is 0 and the whole queue is sent.
      return reply(await channel.listen(Number(searchParams.get('AID'))));
    }
    channel.close();
    return new Response();
  }
}

/** One stream of the SDK: what it follows, or what it writes. */
class Channel {
  told = 0;
  readonly #world: World;
  readonly #asked: string[];
  readonly #targets = new Map<number, () => void>();
  #waiting: [number, object[]][] = [];
  #wake = () => {};

  constructor(world: World, asked: string[]) {
    this.#world = world;
    this.#asked = asked;
  }

  tell = (message: object) => {
    this.#waiting.push([++this.told, [message]]);
    this.#wake();
  };

  /** What an answer has told that got lost is told again. */
  async listen(seen: number) {
    // What the client has confirmed is dropped, and the rest stays queued even after it was sent.
    // With 3, 4 and 5 waiting and 3 seen, 4 and 5 go out, and go out again if the next request
    // still says 3.
    this.#waiting = this.#waiting.filter(([number]) => number > seen);
    if (this.#waiting.length === 0) await new Promise<void>((resolve) => (this.#wake = resolve));
    return this.#waiting;
  }

  close = () => this.#targets.forEach((stop) => stop());

  /**
   * A message with neither kind of target belongs to a write stream, even if it has no writes yet.
   */
  take({ addTarget, removeTarget, writes }: Asked) {
    if (addTarget) this.#follow(addTarget);
    else if (removeTarget) {
      this.#targets.get(removeTarget)?.();
      this.#change('REMOVE', [removeTarget]);
    } else this.#write(writes);
  }

  #change = (targetChangeType: string, targetIds: number[], more: object = {}) =>
    this.tell({ targetChange: { targetChangeType, targetIds, ...more } });
  /** From here on the SDK shows what it was told. */
  #settle = () => {
    const resumeToken = Buffer.from(now()).toString('base64');
    this.#change('NO_CHANGE', [], { readTime: now(), resumeToken });
  };

  #follow({ targetId, documents, query, resumeToken }: Target) {
    const targetIds = [targetId];
    this.#change('ADD', targetIds);
    // Whoever comes back gets everything anew.
    if (resumeToken) this.#change('RESET', targetIds);
    try {
      if (documents) this.#read(documents.documents[0], targetIds);
      if (query) this.#targets.set(targetId, this.#search(toListQuery(query), targetIds));
    } catch (refusal) {
      const { message } = refusal as Error;
      // A refusal ends this target alone and the channel goes on. Without the return, CURRENT
      // would be told for a target just removed.
      return this.#change('REMOVE', targetIds, { cause: { code: 9, message } });
    }
    this.#change('CURRENT', targetIds);
    this.#settle();
  }

  #read(name: string, targetIds: number[]) {
    const fields = this.#world.messaging.mirror.get(pathOf(name));
    if (fields) {
      this.tell({ documentChange: { document: toDocument(pathOf(name), fields), targetIds } });
    } else {
      const gone = { document: name, readTime: now(), removedTargetIds: targetIds };
      this.tell({ documentDelete: gone });
    }
  }

  #search(query: ListQuery, targetIds: number[]) {
    this.#asked.push(JSON.stringify(query));
    // The first documents are expected during #listen, and #follow settles them after CURRENT.
    // Later changes have nobody to do that, so they are settled here.
    let isThere = false;
    const stop = this.#listen(query, (changes) => {
      for (const { type, id, fields } of changes) {
        const document = toDocument(`${query.collection}/${id}`, fields);
        const ids = type === 'removed' ? { removedTargetIds: targetIds } : { targetIds };
        this.tell({ documentChange: { document, ...ids } });
      }
      if (isThere) this.#settle();
    });
    isThere = true;
    return stop;
  }

  /** The demo community's database asks who searches; the real one doesn't. */
  #listen(query: ListQuery, onChanges: (changes: DocumentChange[]) => void) {
    let refusal: unknown;
    for (const person of this.#world.accounts) {
      try {
        return this.#world.messaging.mirror.listen(person, query, onChanges);
      } catch (error) {
        // Kept so that the last refusal can reach #follow, which tells it to the SDK, if no
        // account may search.
        refusal = error;
      }
    }
    throw refusal;
  }

  #write(writes: Asked['writes']) {
    const streamToken = 'dG9rZW4=';
    if (!writes) return this.tell({ streamId: '1', streamToken });
    for (const { name, fields } of writes.map(({ update }) => update)) {
      const changed = Object.entries(fields).map(([field, value]) => [field, fromValue(value)]);
      this.#world.messaging.mirror.set(pathOf(name), Object.fromEntries(changed));
    }
    // One result for each write, in the same order, as the SDK pairs them by place.
    const writeResults = writes.map(() => ({ updateTime: now() }));
    this.tell({ streamToken, writeResults, commitTime: now() });
  }
}
