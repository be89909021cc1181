import { useState } from 'react';
import { useRequest } from '@/core/requests/useRequest';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch, type AsyncAction } from '@/core/store';
import type { HostedConversation, HostedMessage, Page } from '@/platform/conversations';
import { toConversationRequest } from '../data/conversationNames';
import { getConversationsClient, useNewMessages } from '../data/conversationsClient';
import { joinConversation } from '../data/joinConversation';
import { TwilioService } from '../data/TwilioService';
import type { ChatMessage } from '../records';

const service = TwilioService.getInstance();

/** It takes a moment until the service knows who has just joined. */
const PAUSES = [0, 1000, 3000];

/** Somebody who doesn't take part in the conversation yet joins it first. */
const openConversation =
  (name: string): AsyncAction<HostedConversation> =>
  async (dispatch) => {
    const client = await getConversationsClient();
    let failure: unknown;
    try {
      return await client.getConversationByUniqueName(name);
    } catch {
      await dispatch(joinConversation(toConversationRequest(name)));
    }
    for (const pause of PAUSES) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      try {
        return await client.getConversationByUniqueName(name);
      } catch (reason) {
        failure = reason;
      }
    }
    throw failure;
  };

/** Each message once, the newest first. Own ones give way to the copies that the service sends. */
function merge(messages: ChatMessage[]) {
  const byId = new Map(messages.map((message) => [message._id, message]));
  messages.forEach(({ giftedId }) => giftedId && byId.delete(giftedId));
  const time = ({ createdAt }: ChatMessage) => new Date(createdAt).getTime();
  return [...byId.values()].sort((one, other) => time(other) - time(one));
}

/** The messages of one conversation. They load once; what is new or earlier joins them. */
export function useRoomMessages(name: string, unsent: ChatMessage[]) {
  const dispatch = useAppDispatch();
  const [added, setAdded] = useState(unsent);
  const [hidden, setHidden] = useState<string[]>([]);
  const [oldest, setOldest] = useState<Page<HostedMessage>>();
  const add = (messages: ChatMessage[]) => setAdded((before) => [...before, ...messages]);

  const { data, isLoading, error, reload } = useRequest(async () => {
    const conversation = await dispatch(openConversation(name));
    return { conversation, newest: await conversation.getMessages() };
  }, name);
  useNewMessages((message) => {
    if (message.conversation.uniqueName === name) add([service.parseMessage(message)]);
  });

  const last = oldest ?? data?.newest;
  const earlier = useSubmit(async () => {
    const page = await last?.prevPage();
    if (!page) return;
    add(service.parseMessages(page.items));
    setOldest(page);
  });

  return {
    conversation: data?.conversation,
    messages: merge([...service.parseMessages(data?.newest.items ?? []), ...added]).filter(
      ({ _id }) => !hidden.includes(_id),
    ),
    isLoading,
    error,
    reload,
    hasEarlier: last?.hasPrevPage ?? false,
    loadEarlier: earlier.submit,
    isLoadingEarlier: earlier.isSubmitting,
    add,
    hide: (id: string) => setHidden((before) => [...before, id]),
  };
}

export type Room = ReturnType<typeof useRoomMessages>;
