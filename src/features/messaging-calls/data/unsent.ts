import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { onSignOut } from '@/core/session/signOut';
import { watchSession } from '@/core/store';
import { createShared } from '@/core/store/createShared';
import { onStoredElsewhere, storage } from '@/platform/storage';
import type { ChatMessage } from '../records';

/**
 * What was typed and what the service hasn't taken yet, by conversation. Neither leaving a room nor
 * a new start of the app may lose it.
 */
type Unsent = { draft: string; messages: ChatMessage[] };

/** How the ids of the copies begin that show until the service has taken a message. */
export const OWN_COPY = 'own-';
export const isOwnCopy = ({ _id }: ChatMessage) => _id.startsWith(OWN_COPY);

const NOTHING: Unsent = { draft: '', messages: [] };
const KEY = DeviceStorageKeys.UNSENT_MESSAGES;

const kept = createShared<Record<string, Unsent | undefined>>({});

/** A new start knows nothing of what was on its way. A photo's file may be gone by then. */
const toStored = ({ draft, messages }: Unsent): Unsent => ({
  draft,
  messages: messages
    .filter(({ picture }) => !picture)
    .map((message) => ({ ...message, isPending: undefined, messageStatus: 'error' })),
});

const read = (text: string | null): Record<string, Unsent | undefined> => JSON.parse(text || '{}');

let stored = Promise.resolve();

function set(name: string, next: Unsent) {
  kept.set({ ...kept.get(), [name]: next });
  const isSameSession = watchSession();
  // Other tabs keep their conversations in the same place.
  stored = stored
    .then(async () => {
      const all = read(await storage.getItem(KEY));
      const { draft, messages } = toStored(next);
      all[name] = draft || messages.length > 0 ? { draft, messages } : undefined;
      if (isSameSession()) await storage.setItem(KEY, JSON.stringify(all));
    })
    .catch(() => {});
}

let recalled: Promise<void> | undefined;

/** Brings back what the last run of the app has left. */
export function recallUnsent() {
  recalled ??= storage
    .getItem(KEY)
    .then((text) => kept.set({ ...read(text), ...kept.get() }))
    .catch(() => {});
  return recalled;
}

onSignOut('unsent messages', {
  clear: () => {
    kept.set({});
    recalled = undefined;
  },
});

const unsentOf = (name: string) => kept.get()[name] ?? NOTHING;

// What another tab has sent mustn't stand here, ready to be sent again.
onStoredElsewhere(KEY, (before, after) => {
  const [former, newest] = [read(before), read(after)] as const;
  for (const name of Object.keys({ ...former, ...newest })) {
    const draft = newest[name]?.draft ?? '';
    if (draft === (former[name]?.draft ?? '')) continue;
    kept.set({ ...kept.get(), [name]: { ...unsentOf(name), draft } });
  }
});

export const getDraft = (name: string) => unsentOf(name).draft;
export const useDraft = (name: string) => kept.usePart((all) => (all[name] ?? NOTHING).draft);

export function keepDraft(name: string, draft: string) {
  if (draft !== getDraft(name)) set(name, { ...unsentOf(name), draft });
}

export const useUnsentMessages = (name: string) =>
  kept.usePart((all) => (all[name] ?? NOTHING).messages);

/** Adds the message, or tells anew how it stands. */
export function keepMessage(name: string, message: ChatMessage) {
  const { draft, messages } = unsentOf(name);
  const others = messages.filter(({ _id }) => _id !== message._id);
  set(name, { draft, messages: [...others, message] });
}

export function forgetMessage(name: string, id: string) {
  const { draft, messages } = unsentOf(name);
  if (!messages.some(({ _id }) => _id === id)) return;
  set(name, { draft, messages: messages.filter(({ _id }) => _id !== id) });
}
