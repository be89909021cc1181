import { useEffect, useEffectEvent } from 'react';
import { onSignOut } from '@/core/session/signOut';
import { askAgain } from '@/core/requests/askAgain';
import { endsWithin } from '@/core/requests/endsWithin';
import { watchSession } from '@/core/store';
import type { ConversationsClient, HostedMessage } from '@/platform/conversations';
import { getToken } from '../api';
import { TwilioService } from './TwilioService';

let opening: Promise<ConversationsClient> | null = null;

async function open() {
  const isSameSession = watchSession();
  const token = await getToken();
  // The next person must not read on in this one's name.
  if (!isSameSession()) throw new Error('The session has ended.');
  const service = TwilioService.getInstance();
  await service.getConversationsClient(token);
  return service.addTokenListener(getToken);
}

/** The shared client of whoever is signed in. The first chat opens it. */
export async function getConversationsClient(): Promise<ConversationsClient> {
  if (opening) return opening;
  if (TwilioService.conversationsClient) return TwilioService.conversationsClient;
  const current = open().finally(() => {
    if (opening === current) opening = null;
  });
  opening = current;
  return current;
}
onSignOut('opening conversations', {
  clear: () => {
    opening = null;
  },
});

/** Without a connection the service's answers may never come. */
const LONGEST_WAIT = 15_000;
export const inTime = <Answer>(answer: Promise<Answer>) => endsWithin(LONGEST_WAIT, answer);

/** Rejects for whoever doesn't take part in the conversation. */
export const findConversation = (name: string) =>
  inTime(getConversationsClient().then((client) => client.getConversationByUniqueName(name)));

/**
 * Hears of every message in the person's conversations, own ones included, as long as the screen is
 * there: also when the client could not start and another one has taken its place.
 */
export function useNewMessages(onMessage: (message: HostedMessage) => void) {
  const handleMessage = useEffectEvent(onMessage);
  useEffect(() => {
    const isSameSession = watchSession();
    let hasEnded = false;
    let stop = () => {};
    const isWanted = () => !hasEnded && isSameSession();
    const handle = (message: HostedMessage) => handleMessage(message);

    const listen = (client: ConversationsClient) => {
      if (!isWanted()) return;
      const startAgain = () => {
        stop();
        askAgain(getConversationsClient, isWanted).then(listen);
      };
      client.on('messageAdded', handle);
      client.on('initFailed', startAgain);
      stop = () => {
        client.off('messageAdded', handle);
        client.off('initFailed', startAgain);
      };
    };
    getConversationsClient()
      .catch(() => askAgain(getConversationsClient, isWanted))
      .then(listen);

    return () => {
      hasEnded = true;
      stop();
    };
  }, []);
}
