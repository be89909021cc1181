import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { readOut } from '@/components/readOut';
import { askAgain } from '@/core/requests/askAgain';
import { useLatest } from '@/core/requests/useLatest';
import { useRequest } from '@/core/requests/useRequest';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectUniqUserId } from '@/core/session/state';
import {
  createShared,
  onSessionEnd,
  useAppDispatch,
  useAppSelector,
  type AsyncAction,
} from '@/core/store';
import type { HostedConversation, HostedMessage, Page } from '@/platform/conversations';
import { toConversationRequest } from '../data/conversationNames';
import { findConversation, inTime, isRefusal, useMessageNews } from '../data/conversationsClient';
import { joinConversation } from '../data/joinConversation';
import { TwilioService } from '../data/TwilioService';
import { forgetMessage, isOwnCopy, recallUnsent, useUnsentMessages } from '../data/unsent';
import type { ChatMessage } from '../records';

const service = TwilioService.getInstance();

/** It takes a moment until the service knows who has just joined. */
const PAUSES = [0, 1000, 3000];

/** Somebody who doesn't take part in the conversation yet joins it first. */
const openConversation =
  (name: string): AsyncAction<HostedConversation> =>
  async (dispatch) => {
    const find = () =>
      findConversation(name).catch((failure) => {
        if (isRefusal(failure)) return null;
        throw failure;
      });
    const own = await find();
    if (own) return own;
    await dispatch(joinConversation(toConversationRequest(name)));
    for (const pause of PAUSES) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      const joined = await find();
      if (joined) return joined;
    }
    return findConversation(name);
  };

/**
 * Each message once, the newest first. Own copies give way to what the service sends; what it has
 * taken twice, because somebody sent it again too early, shows once.
 */
function merge(messages: ChatMessage[]) {
  const shown = new Map<string, ChatMessage>();
  for (const message of messages) {
    // Senders choose these ids, so each counts among the messages of its author only.
    const key = [message.user._id, message.giftedId ?? message._id].join();
    const known = shown.get(key);
    if (!known || known._id === message._id || isOwnCopy(known)) shown.set(key, message);
  }
  const time = ({ createdAt }: ChatMessage) => new Date(createdAt).getTime();
  return [...shown.values()].sort((one, other) => time(other) - time(one));
}

/** What was sent again; also in a room that was left meanwhile. */
const replaced = createShared<readonly string[]>([]);
onSessionEnd(() => replaced.set([]));

/** The messages of one conversation. They load once; what is new or earlier joins them. */
export function useRoomMessages(name: string) {
  const dispatch = useAppDispatch();
  const unsent = useUnsentMessages(name);
  const [loaded, setLoaded] = useState<ChatMessage[]>([]);
  const hidden = replaced.useValue();
  const [oldest, setOldest] = useState<Page<HostedMessage>>();
  const add = (messages: ChatMessage[]) => {
    setLoaded((before) => [...before, ...messages]);
    messages.forEach(({ giftedId }) => giftedId && forgetMessage(name, giftedId));
  };

  const {
    data: newest,
    isLoading,
    error,
    reload,
  } = useRequest(async () => {
    const [conversation] = await Promise.all([
      dispatch(openConversation(name)),
      recallUnsent(name),
    ]);
    const page = await inTime(conversation.getMessages());
    add(service.parseMessages(page.items));
    return page;
  }, name);

  /** Reads the newest messages anew, back to one that is there already. */
  const readNewest = async () => {
    const known = new Set(loaded.map(({ _id }) => _id));
    const conversation = await findConversation(name);
    let page = await inTime(conversation.getMessages());
    const messages = service.parseMessages(page.items);
    while (known.size > 0 && page.hasPrevPage && !messages.some(({ _id }) => known.has(_id))) {
      page = await inTime(page.prevPage());
      messages.push(...service.parseMessages(page.items));
    }
    return messages;
  };
  const run = useLatest();
  const isOfRoom = ({ conversation }: HostedMessage) => conversation.uniqueName === name;
  const take = (message: HostedMessage) => {
    if (isOfRoom(message)) add([service.parseMessage(message)]);
  };
  const isFocused = useIsFocused();
  const accountId = useAppSelector(selectUniqUserId);
  useMessageNews({
    onMessage(message) {
      take(message);
      // Whoever can't see an answer hears it.
      const isAnswer = isOfRoom(message) && message.author !== String(accountId);
      if (isFocused && isAnswer) readOut(message.body || 'New picture');
    },
    onUpdate: take,
    onReturn: () =>
      error ? reload() : run(() => readNewest().catch(() => askAgain(readNewest)), add),
  });

  const last = oldest ?? newest;
  const earlier = useSubmit(async () => {
    if (!last) return;
    const page = await inTime(last.prevPage());
    add(service.parseMessages(page.items));
    setOldest(page);
  });

  return {
    messages: merge([...loaded, ...unsent]).filter(({ _id }) => !hidden.includes(_id)),
    isLoading,
    error,
    reload,
    hasEarlier: last?.hasPrevPage ?? false,
    loadEarlier: earlier.submit,
    isLoadingEarlier: earlier.isSubmitting,
    readNewest,
    add,
    hide: (id: string) => replaced.set([...replaced.get(), id]),
  };
}

export type Room = ReturnType<typeof useRoomMessages>;
