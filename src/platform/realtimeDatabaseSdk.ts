import { initializeApp } from 'firebase/app';
import {
  collection,
  disableNetwork,
  doc,
  enableNetwork,
  getDocFromServer,
  getDocsFromServer,
  getFirestore,
  limit,
  onSnapshot,
  orderBy,
  query,
  setLogLevel,
  startAfter,
  updateDoc,
  where,
  type Firestore,
  type FirestoreError,
  type QueryDocumentSnapshot,
} from 'firebase/firestore';
import { network } from './network';
import type { Filter, ListQuery, RealtimeDatabase } from './realtimeDatabase';

const toCondition = (filter: Filter) =>
  'equals' in filter
    ? where(filter.field, '==', filter.equals)
    : where(filter.field, 'in', filter.isOneOf);

const isCutOff = ({ code }: FirestoreError) =>
  code === 'unavailable' || code === 'deadline-exceeded';

/**
 * After some failures the database tries its connection once in a minute or two, and meanwhile calls
 * itself cut off without a look. That the network is back it learns in browsers only.
 */
function createReader(database: Firestore) {
  let reopening: Promise<void> | undefined;
  const reopen = () =>
    (reopening ??= disableNetwork(database)
      .then(() => enableNetwork(database))
      .finally(() => (reopening = undefined)));
  network.onReturn(reopen);

  return <Answer>(request: () => Promise<Answer>) =>
    request()
      .catch((failure: FirestoreError) => {
        if (!isCutOff(failure)) throw failure;
        return reopen().then(request);
      })
      .catch((failure: FirestoreError) => {
        // Its own words are meant for programmers.
        throw isCutOff(failure)
          ? new Error('The connection was lost.', { cause: failure })
          : failure;
      });
}

const toDocument = (found: QueryDocumentSnapshot) => ({ id: found.id, fields: found.data() });

function openDatabase(name: string, options: Record<string, string>): RealtimeDatabase {
  // It calls a bad connection an error of the app. Whoever asks learns of it anyway.
  setLogLevel('silent');
  const database = getFirestore(initializeApp(options, name));
  const read = createReader(database);

  const toQuery = ({ collection: path, filter, newestBy, limit: count, after }: ListQuery) =>
    query(
      collection(database, path),
      toCondition(filter),
      ...(newestBy ? [orderBy(newestBy, 'desc')] : []),
      ...(count ? [limit(count)] : []),
      ...(after ? [startAfter(after)] : []),
    );

  return {
    // The device's own copy may be old or empty, and looks like an answer.
    async getDocument(path) {
      return (await read(() => getDocFromServer(doc(database, path)))).data();
    },

    async getDocuments(asked) {
      const { docs } = await read(() => getDocsFromServer(toQuery(asked)));
      return { documents: docs.map(toDocument), last: docs.at(-1) };
    },

    update: (path, fields) => updateDoc(doc(database, path), fields),

    listen: (asked, onChanges, onFailure) =>
      onSnapshot(
        toQuery(asked),
        (snapshot) =>
          onChanges(
            snapshot
              .docChanges()
              .map((change) => ({ type: change.type, ...toDocument(change.doc) })),
          ),
        onFailure,
      ),
  };
}

const opened = new Map<string, RealtimeDatabase>();

export function openFirestore(name: string, options: Record<string, string>) {
  const database = opened.get(name) ?? openDatabase(name, options);
  opened.set(name, database);
  return database;
}
