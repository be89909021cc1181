/*
 * The vendor's realtime database, as far as its own SDK asks for the chats, with the documents of the
 * demo community. The SDK talks over pairs of requests: one brings its messages, the other stays open
 * until there is an answer (closure's WebChannel).
 */
import { Buffer } from 'node:buffer';

const DOCUMENTS = 'projects/demo/databases/(default)/documents';
const NOW = () => new Date().toISOString();

/**
 * A value travels as an object whose one key names its type, and a number as text: 5 becomes {
 * integerValue: '5' }. Undefined goes out as null.
 */
const toValue = (value) =>
  typeof value === 'boolean'
    ? { booleanValue: value }
    : typeof value === 'number'
      ? { integerValue: String(value) }
      : value === null || value === undefined
        ? { nullValue: null }
        : { stringValue: String(value) };
const fromValue = (value) => Object.values(value)[0];
const toDocument = (path, fields) => ({
  name: `${DOCUMENTS}/${path}`,
  fields: Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, toValue(value)])),
  createTime: '2027-01-01T00:00:00.000000Z',
  updateTime: NOW(),
});
/**
 * The length in front tells the client where a piece ends; it counts the string's characters, not
 * its bytes.
 */
const chunk = (data) => {
  const text = JSON.stringify(data);
  return `${text.length}\n${text}`;
};

/** Newest first, and from where the last page ended, as the staff's inbox asks. */
function sorter(orderBy, startAt) {
  const key = orderBy?.[0].field.fieldPath;
  if (!key || key === '__name__') return (found) => found;
  // Value and id make one text, so equal values still have a fixed order. If the last page ended
  // at value 5 with id b, end is "5 b": "5 a" and "4 z" belong to the next page, "5 b" and "5 c"
  // don't. This needs values whose text sorts as they do, such as ISO times.
  const rank = (id, at) => `${at} ${id}`;
  const [at, name] = startAt?.values ?? [];
  const end = startAt && rank(name.referenceValue.split('/').at(-1), fromValue(at));
  return (found) =>
    found
      .filter(
        ({ id, fields }) => fields[key] !== undefined && (!end || rank(id, fields[key]) < end),
      )
      .sort((one, other) =>
        rank(one.id, one.fields[key]) < rank(other.id, other.fields[key]) ? 1 : -1,
      );
}

/**
 * Channels are found by session id, so the POST that asks and the GET that waits meet on the same
 * one. `asked` keeps the paths, searches and updates in the order they came.
 */
export function databaseService({ messaging: { mirror }, accounts }) {
  const asked = [];
  const channels = new Map();

  const toFilter = ({ fieldFilter: { field, op, value } }) =>
    op === 'IN'
      ? { field: field.fieldPath, isOneOf: value.arrayValue.values.map(fromValue) }
      : { field: field.fieldPath, equals: fromValue(value) };

  /** The demo community's database asks who searches; the real one doesn't. */
  function follow(search, onChanges) {
    for (const person of accounts) {
      try {
        return mirror.listen(person, search, onChanges);
      } catch {
        // Somebody else may.
      }
    }
    throw new Error(`Nobody may ask for ${JSON.stringify(search)}`);
  }

  function open() {
    // `waiting` holds numbered messages until a GET takes them, and `wake` does nothing until a
    // GET is waiting.
    const channel = { sent: 0, waiting: [], wake: () => {}, targets: new Map() };
    channel.tell = (message) => {
      channel.waiting.push([++channel.sent, [message]]);
      channel.wake();
    };
    return channel;
  }

  // The order of the messages matters to the SDK: ADD, the documents, CURRENT, and last a
  // NO_CHANGE with no targets but a read time, on which it shows the result.
  function listen({ tell, targets }, { addTarget, removeTarget }) {
    if (removeTarget) {
      targets.get(removeTarget)?.();
      tell({ targetChange: { targetChangeType: 'REMOVE', targetIds: [removeTarget] } });
    }
    if (!addTarget) return;
    const { targetId, documents, query } = addTarget;
    const targetIds = [targetId];
    const time = () => ({ readTime: NOW(), resumeToken: Buffer.from(NOW()).toString('base64') });
    const settle = () =>
      tell({ targetChange: { targetChangeType: 'NO_CHANGE', targetIds: [], ...time() } });
    tell({ targetChange: { targetChangeType: 'ADD', targetIds } });
    if (documents) {
      const [name] = documents.documents;
      const path = name.slice(DOCUMENTS.length + 1);
      asked.push(path);
      const fields = mirror.get(path);
      if (fields) tell({ documentChange: { document: toDocument(path, fields), targetIds } });
      else
        tell({ documentDelete: { document: name, readTime: NOW(), removedTargetIds: targetIds } });
    } else {
      const { from, where, limit, orderBy, startAt } = query.structuredQuery;
      const collection = `${query.parent.slice(DOCUMENTS.length + 1)}/${from[0].collectionId}`;
      asked.push(`${collection} ${JSON.stringify(toFilter(where))}`);
      // The first changes are expected while `follow` is still running; they are sorted and cut to
      // the limit. They aren't settled here, because CURRENT has to go first. Later changes have
      // no such end after them and settle themselves.
      let isFirst = true;
      const inOrder = sorter(orderBy, startAt);
      const stop = follow({ collection, filter: toFilter(where) }, (changes) => {
        for (const { id, fields } of (isFirst ? inOrder(changes) : changes).slice(
          0,
          limit ?? Infinity,
        )) {
          tell({
            documentChange: { document: toDocument(`${collection}/${id}`, fields), targetIds },
          });
        }
        if (!isFirst) settle();
        isFirst = false;
      });
      targets.set(targetId, stop);
    }
    tell({ targetChange: { targetChangeType: 'CURRENT', targetIds, ...time() } });
    settle();
  }

  function write({ tell }, { writes }) {
    // The first message of a write stream has no writes and only opens it, so it is answered with
    // a token and no results.
    if (!writes) return tell({ streamId: '1', streamToken: 'dG9rZW4=' });
    for (const { update } of writes) {
      asked.push(`update ${update.name.slice(DOCUMENTS.length)}`);
      const fields = Object.entries(update.fields).map(([name, value]) => [name, fromValue(value)]);
      // One more character is cut than for `asked`, since the mirror's paths begin without a
      // slash.
      mirror.set(update.name.slice(DOCUMENTS.length + 1), Object.fromEntries(fields));
    }
    tell({
      streamToken: 'dG9rZW4=',
      writeResults: writes.map(() => ({ updateTime: NOW() })),
      commitTime: NOW(),
    });
  }

  return {
    asked,
    async http({ url, method, body }) {
      if (!url.startsWith('https://firestore.googleapis.com/')) return undefined;
      const { pathname, searchParams } = new URL(url);
      const take = pathname.includes('/Write/') ? write : listen;
      // The first POST has no SID yet and gets one by count: SID1, then SID2. Channels stay in the
      // map, so the count keeps rising.
      const sid = searchParams.get('SID') ?? `SID${channels.size + 1}`;
      if (!channels.has(sid)) channels.set(sid, open());
      const channel = channels.get(sid);
      if (method === 'POST') {
        const form = new URLSearchParams(Buffer.from(body ?? '', 'base64').toString());
        for (const [name, value] of form)
          if (name.endsWith('__data__')) take(channel, JSON.parse(value));
        // A new client learns its SID from message 0, while `tell` numbers from 1. Later answers
        // give the number of the last message told so far.
        const answer = searchParams.has('SID')
          ? [1, channel.sent, 0]
          : [[0, ['c', sid, '', 8, 12, 30000]]];
        return { status: 200, text: chunk(answer), headers: { 'X-HTTP-Session-Id': 'session' } };
      }
      if (searchParams.get('TYPE') === 'terminate') return { status: 200, text: '' };
      // `tell` queues its message before it wakes this, and the wait goes on only when the running
      // code is done, so messages told together leave in one piece.
      if (channel.waiting.length === 0) await new Promise((resolve) => (channel.wake = resolve));
      return { status: 200, text: chunk(channel.waiting.splice(0)) };
    },
  };
}
