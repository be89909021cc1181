import { useState } from 'react';
import { useRequest } from '@/core/requests/useRequest';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch, type AsyncAction } from '@/core/store';
import type { HostedConversation, HostedMessage, Page } from '@/platform/conversations';
import { toConversationRequest } from '../data/conversationNames';
import { findConversation, inTime, useNewMessages } from '../data/conversationsClient';
import { joinConversation } from '../data/joinConversation';
import { TwilioService } from '../data/TwilioService';
import { forgetMessage, recallUnsent, useUnsentMessages } from '../data/unsent';
import type { ChatMessage } from '../records';

const service = TwilioService.getInstance();

/** It takes a moment until the service knows who has just joined. */
const PAUSES = [0, 1000, 3000];

/** Somebody who doesn't take part in the conversation yet joins it first. */
const openConversation =
  (name: string): AsyncAction<HostedConversation> =>
  async (dispatch) => {
    let failure: unknown;
    try {
      return await findConversation(name);
    } catch {
      await dispatch(joinConversation(toConversationRequest(name)));
    }
    for (const pause of PAUSES) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      try {
        return await findConversation(name);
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
export function useRoomMessages(name: string) {
  const dispatch = useAppDispatch();
  const unsent = useUnsentMessages(name);
  const [loaded, setLoaded] = useState<ChatMessage[]>([]);
  const [hidden, setHidden] = useState<string[]>([]);
  const [oldest, setOldest] = useState<Page<HostedMessage>>();
  const add = (messages: ChatMessage[]) => {
    setLoaded((before) => [...before, ...messages]);
    messages.forEach(({ giftedId }) => giftedId && forgetMessage(name, giftedId));
  };

  const { data, isLoading, error, reload } = useRequest(async () => {
    const [conversation] = await Promise.all([dispatch(openConversation(name)), recallUnsent()]);
    const newest = await inTime(conversation.getMessages());
    add(service.parseMessages(newest.items));
    return { conversation, newest };
  }, name);
  useNewMessages((message) => {
    if (message.conversation.uniqueName === name) add([service.parseMessage(message)]);
  });

  const last = oldest ?? data?.newest;
  const earlier = useSubmit(async () => {
    if (!last) return;
    const page = await inTime(last.prevPage());
    add(service.parseMessages(page.items));
    setOldest(page);
  });

  return {
    conversation: data?.conversation,
    messages: merge([...loaded, ...unsent]).filter(({ _id }) => !hidden.includes(_id)),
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
