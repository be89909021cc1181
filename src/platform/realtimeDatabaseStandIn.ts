import type { DatabaseSettings, DocumentChange, RealtimeDatabase } from './realtimeDatabase';
import { ask, Refusal, subscribe } from './standIn';

const NEXT_TRY = 1000;

/** Behaves as the database's own client, and asks the sandbox. */
export function openStandIn(getSessionToken: DatabaseSettings['getSessionToken']) {
  const identify = async (body: object) => ({ ...body, token: await getSessionToken() });
  const read = async <Answer>(path: string, body: object) =>
    ask<Answer>(`database/${path}`, await identify(body));

  const database: RealtimeDatabase = {
    getDocument: async (path) =>
      (await read<{ fields?: Record<string, unknown> }>('document', { path })).fields,

    getDocuments: (query) => read('documents', query),

    async update(path, fields) {
      const body = await identify({ path, fields });
      for (;;) {
        try {
          await ask('database/update', body);
          return;
        } catch (failure) {
          if (failure instanceof Refusal) throw failure;
          await new Promise((resolve) => setTimeout(resolve, NEXT_TRY));
        }
      }
    },

    listen: (query, onChanges, onFailure) =>
      subscribe<DocumentChange[]>('database/listen', () => identify(query), onChanges, onFailure),
  };
  return database;
}
