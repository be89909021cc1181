import { onSignOut } from '@/core/session/signOut';
import { dropTopics, inTurn, takeTopic, TOPIC_KEYS } from './topics';

/** Who gets push messages: nobody after a sign-out, and no trainer. */
let servedAccount: number | null = null;
/** Whose chat is on screen. Its messages need no notice. */
let readingAccount: number | null = null;

onSignOut('push: open chat', {
  clear: () => {
    readingAccount = null;
  },
});

/** Said by the push set-up and its tear-down, within their turn. */
export const serveAccount = (accountId: number | null) => {
  servedAccount = accountId;
};

/** Does nothing while the person reads a chat. */
export async function takeChatTopic() {
  if (servedAccount === null || servedAccount === readingAccount) return;
  await takeTopic(TOPIC_KEYS.chat, `chat${servedAccount}`);
}

/** The person has left the chat, or the app. */
export function subscribeChatTopic(accountId: number | null) {
  readingAccount = null;
  return inTurn(async () => {
    if (accountId === servedAccount) await takeChatTopic();
  });
}

/** The person reads a chat. */
export function unsubscribeChatTopic(accountId: number | null) {
  readingAccount = accountId;
  return inTurn(() => dropTopics(TOPIC_KEYS.chat));
}
