import { onSignOut } from '@/core/session/signOut';
import type { ChatMessage } from '../records';

/** What was typed and what could not be sent, by conversation: leaving a room must not lose it. */
type Unsent = { draft: string; messages: ChatMessage[] };

const kept = new Map<string, Unsent>();
onSignOut('unsent messages', { clear: () => kept.clear() });

export const getUnsent = (name: string): Unsent => kept.get(name) ?? { draft: '', messages: [] };

export function keepDraft(name: string, draft: string) {
  kept.set(name, { ...getUnsent(name), draft });
}

export function keepMessage(name: string, message: ChatMessage) {
  forgetMessage(name, message._id);
  const { draft, messages } = getUnsent(name);
  kept.set(name, { draft, messages: [...messages, { ...message, messageStatus: 'error' }] });
}

export function forgetMessage(name: string, id: string) {
  const { draft, messages } = getUnsent(name);
  kept.set(name, { draft, messages: messages.filter(({ _id }) => _id !== id) });
}
