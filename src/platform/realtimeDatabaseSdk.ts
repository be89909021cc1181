import { getApps, initializeApp } from 'firebase/app';
import {
  collection,
  doc,
  getDocFromServer,
  getDocsFromServer,
  getFirestore,
  limit,
  onSnapshot,
  orderBy,
  query,
  startAfter,
  updateDoc,
  where,
  type FirestoreError,
  type QueryDocumentSnapshot,
} from 'firebase/firestore';
import type { Filter, RealtimeDatabase } from './realtimeDatabase';

const toCondition = (filter: Filter) =>
  'equals' in filter
    ? where(filter.field, '==', filter.equals)
    : where(filter.field, 'in', filter.isOneOf);

/** What the database says without a connection is meant for its programmers. */
const inPlainWords = <Answer>(request: Promise<Answer>) =>
  request.catch((failure: FirestoreError) => {
    const isCutOff = failure.code === 'unavailable' || failure.code === 'deadline-exceeded';
    throw isCutOff ? new Error('The connection was lost.', { cause: failure }) : failure;
  });

const toDocument = (found: QueryDocumentSnapshot) => ({ id: found.id, fields: found.data() });

export function openFirestore(name: string, options: Record<string, string>): RealtimeDatabase {
  const app = getApps().find((one) => one.name === name) ?? initializeApp(options, name);
  const database = getFirestore(app);

  return {
    // The device's own copy may be old or empty, and looks like an answer.
    async getDocument(path) {
      return (await inPlainWords(getDocFromServer(doc(database, path)))).data();
    },

    async getDocuments({ collection: path, filter, newestBy, limit: count, after }) {
      const search = query(
        collection(database, path),
        toCondition(filter),
        ...(newestBy ? [orderBy(newestBy, 'desc')] : []),
        ...(count ? [limit(count)] : []),
        ...(after ? [startAfter(after)] : []),
      );
      const { docs } = await inPlainWords(getDocsFromServer(search));
      return { documents: docs.map(toDocument), last: docs.at(-1) };
    },

    update: (path, fields) => updateDoc(doc(database, path), fields),

    listen: ({ collection: path, filter }, onChanges, onFailure) =>
      onSnapshot(
        query(collection(database, path), toCondition(filter)),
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
