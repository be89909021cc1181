import { onSessionEnd } from '@/core/store';
import { changeTopics, dropTopics, takeTopic, type TopicKey } from './topics';

type Served = { accountId: number | null; key: TopicKey };

/** Who gets push messages: nobody after a sign-out, and no trainer. */
let served: Served | null = null;
/** Whose chat is on screen. Its messages need no notice. */
let readingAccount: number | null = null;

onSessionEnd(() => {
  readingAccount = null;
});

/** Said by the push set-up and its tear-down, within their turn. */
export const serveAccount = (account: Served | null) => {
  served = account;
};

/** Does nothing while the person reads a chat. */
export async function takeChatTopic() {
  if (!served || served.accountId === null || served.accountId === readingAccount) return;
  await takeTopic(served.key, `chat${served.accountId}`);
}

/** The person has left the chat, or the app. */
export function subscribeChatTopic(accountId: number | null) {
  readingAccount = null;
  return changeTopics(async () => {
    if (accountId === served?.accountId) await takeChatTopic();
  });
}

/** The person reads a chat. */
export function unsubscribeChatTopic(accountId: number | null) {
  readingAccount = accountId;
  return changeTopics(async () => {
    if (served) await dropTopics(served.key);
  });
}
