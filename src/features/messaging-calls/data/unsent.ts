import { draftsAreThere, getDraft, keepDraft, useDrafts } from '@/core/forms/drafts';
import { onSessionEnd } from '@/core/store';
import type { ChatMessage } from '../records';

/** How the ids of the copies begin that show until the service has taken a message. */
export const OWN_COPY = 'own-';
export const isOwnCopy = ({ _id }: ChatMessage) => _id.startsWith(OWN_COPY);

/** The draft of what somebody types in a conversation. */
export const textOf = (name: string) => `chat ${name}: text`;

/** The draft of what was sent there and the service hasn't taken yet. */
const messagesOf = (name: string) => `chat ${name}: messages`;
const NONE: ChatMessage[] = [];
const unsentOf = (name: string) => getDraft<ChatMessage[]>(messagesOf(name)) ?? NONE;

export const useUnsentMessages = (name: string) =>
  useDrafts((all) => (all[messagesOf(name)]?.value ?? NONE) as ChatMessage[]);

/** By their ids: what this run of the app sends. */
const own = new Set<string>();
onSessionEnd(() => own.clear());

/** Adds the message, or tells anew how it stands. */
export function keepMessage(name: string, message: ChatMessage) {
  own.add(message._id);
  const others = unsentOf(name).filter(({ _id }) => _id !== message._id);
  keepDraft(messagesOf(name), [...others, message]);
}

export function forgetMessage(name: string, id: string) {
  const others = unsentOf(name).filter(({ _id }) => _id !== id);
  keepDraft(messagesOf(name), others.length > 0 ? others : undefined);
}

/** What the last run had on its way goes out only when somebody sends it again. */
export async function recallUnsent(name: string) {
  await draftsAreThere;
  unsentOf(name)
    .filter(({ _id, isPending }) => isPending && !own.has(_id))
    .forEach((one) => keepMessage(name, { ...one, isPending: false, messageStatus: 'error' }));
}
