import { useEffect, useEffectEvent } from 'react';
import { askAgain } from '@/core/requests/askAgain';
import { endsWithin } from '@/core/requests/endsWithin';
import { onSessionEnd, watchSession } from '@/core/store';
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
onSessionEnd(() => {
  opening = null;
});

/** Without a connection the service's answers may never come. */
const LONGEST_WAIT = 15_000;
export const inTime = <Answer>(answer: Promise<Answer>) => endsWithin(LONGEST_WAIT, answer);

/**
 * Rejects for whoever doesn't take part in the conversation. Nobody keeps the answer: after a long
 * time offline another client takes the place of the one that it belongs to.
 */
export const findConversation = (name: string) =>
  inTime(getConversationsClient().then((client) => client.getConversationByUniqueName(name)));

/** Whether the service has understood and said no. Without an answer nobody knows. */
export function isRefusal(failure: unknown) {
  const { status } = Object(failure) as { status?: number };
  return status !== undefined && status >= 400 && status < 500;
}

type MessageNews = {
  onMessage: (message: HostedMessage) => void;
  /** A message was changed, as when its emergency has ended. */
  onUpdate: (message: HostedMessage) => void;
  /** After a lost connection, or when another client had to take this one's place: some news may be missing. */
  onReturn: () => unknown;
};

/** Hears of every message in the person's conversations, own ones included, as long as the screen is there. */
export function useMessageNews(handlers: MessageNews) {
  const handleMessage = useEffectEvent(handlers.onMessage);
  const handleUpdate = useEffectEvent(handlers.onUpdate);
  const comeBack = useEffectEvent(handlers.onReturn);
  useEffect(() => {
    const isSameSession = watchSession();
    let hasEnded = false;
    let stop = () => {};
    const isWanted = () => !hasEnded && isSameSession();
    const add = (message: HostedMessage) => handleMessage(message);
    const update = ({ message }: { message: HostedMessage }) => handleUpdate(message);
    const follow = (state: string) => {
      if (state === 'connected') comeBack();
    };

    const listen = (client: ConversationsClient) => {
      if (!isWanted()) return;
      client.on('messageAdded', add);
      client.on('messageUpdated', update);
      client.on('connectionStateChanged', follow);
      client.on('initFailed', startAgain);
      stop = () => {
        client.off('messageAdded', add);
        client.off('messageUpdated', update);
        client.off('connectionStateChanged', follow);
        client.off('initFailed', startAgain);
      };
    };
    const startAgain = async () => {
      stop();
      listen(await askAgain(getConversationsClient, isWanted));
      comeBack();
    };
    getConversationsClient().then(listen, startAgain);

    return () => {
      hasEnded = true;
      stop();
    };
  }, []);
}
