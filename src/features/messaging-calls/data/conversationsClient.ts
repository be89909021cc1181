import { useEffect, useEffectEvent } from 'react';
import { askAgain } from '@/core/requests/askAgain';
import { endsWithin } from '@/core/requests/endsWithin';
import { RequestFailure } from '@/core/requests/failures';
import { onSessionEnd, watchSession } from '@/core/store';
import {
  isCutOff,
  type ConversationsClient,
  type HostedConversation,
  type HostedMessage,
} from '@/platform/conversations';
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

const statusOf = (failure: unknown) => (Object(failure) as { status?: number }).status;

/** What the service's client says is meant for its programmers. */
const inPlainWords = (failure: unknown): never => {
  if (failure instanceof RequestFailure) throw failure;
  const status = statusOf(failure);
  const text = status === undefined ? 'The connection was lost.' : 'Something went wrong.';
  throw Object.assign(new Error(text, { cause: failure }), { status });
};

/** Without a connection the service's answers may never come. */
const LONGEST_WAIT = 15_000;
export const inTime = <Answer>(answer: Promise<Answer>, limit = LONGEST_WAIT) =>
  endsWithin(limit, answer.catch(inPlainWords));

/** Whether the service has understood and said no. Without an answer nobody knows. */
export function isRefusal(failure: unknown) {
  const status = statusOf(failure);
  return status !== undefined && status >= 400 && status < 500;
}

/**
 * Rejects for whoever doesn't take part in the conversation. Nobody keeps the answer: another client may
 * take the place of the one that it belongs to.
 */
export async function findConversation(name: string, isAgain = false): Promise<HostedConversation> {
  const client = await inTime(getConversationsClient());
  client.checkConnection();
  try {
    return await inTime(client.getConversationByUniqueName(name));
  } catch (failure) {
    // The question was lost with its connection, and by now there is another one.
    const isLost = statusOf(failure) === undefined && client.connectionState !== 'connecting';
    if (isAgain || !isLost) throw failure;
    return findConversation(name, true);
  }
}

type MessageNews = {
  onMessage: (message: HostedMessage) => void;
  /** A message was changed, as when its emergency has ended. */
  onUpdate: (message: HostedMessage) => void;
  /** After a lost connection, or when another client had to take this one's place: some news may be missing. */
  onReturn: () => unknown;
};

/** So often somebody who only reads makes sure that news can come. */
const CHECKS = 30_000;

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
      else if (isCutOff(state)) void startAgain();
    };

    const listen = (client: ConversationsClient) => {
      if (!isWanted()) return;
      client.on('messageAdded', add);
      client.on('messageUpdated', update);
      client.on('connectionStateChanged', follow);
      const timer = setInterval(() => client.checkConnection(), CHECKS);
      stop = () => {
        clearInterval(timer);
        client.off('messageAdded', add);
        client.off('messageUpdated', update);
        client.off('connectionStateChanged', follow);
      };
    };
    const startAgain = async () => {
      stop();
      listen(await askAgain(getConversationsClient, isWanted));
      if (isWanted()) comeBack();
    };
    // Where it takes longer, the screen has given up by then.
    inTime(getConversationsClient()).then(listen, startAgain);

    return () => {
      hasEnded = true;
      stop();
    };
  }, []);
}
