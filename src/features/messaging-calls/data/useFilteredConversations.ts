import { useRef } from 'react';
import { useStore } from 'react-redux';
import { askAgain } from '@/core/requests/askAgain';
import { useLatest } from '@/core/requests/useLatest';
import { usePagedList } from '@/core/requests/usePagedList';
import { useAppDispatch, useAppSelector, type RootState } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import type { HostedMessage } from '@/platform/conversations';
import { updateConversationsByMessage } from '../state';
import {
  fetchConversations,
  getUpdatedConversation,
  type ListedConversation,
  type ReadMessages,
  type Start,
} from './conversations';
import { useMessageNews } from './conversationsClient';
import { enrichConversation, type Known } from './enrichConversation';
import { isFollowed, leavesOut, passes, type Filters } from './filters';
import { useChannelNews } from './useChannelNews';
import { useCompleteRows } from './useCompleteRows';

const PAGE_SIZE = 10;

/** A new message shows, whatever the filters, until it is read. */
type Listed = ListedConversation & { hasJustArrived?: boolean };

/** Once somebody has closed or assigned it, the filters count for it again. */
const withMark = (listed: Listed, before?: Listed): Listed => ({
  ...listed,
  hasJustArrived:
    before?.hasJustArrived &&
    !listed.channel.closedAt &&
    listed.channel.assignee === before.channel.assignee,
});

/**
 * The rows of the user's conversations that pass the filters, the newest first. A page loads at a
 * time, and as many as it takes to fill the screen. What is read, closed or assigned, here or
 * elsewhere, shows at once.
 */
export function useFilteredConversations(filters: Filters = {}) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const known: Known = {
    chat: useAppSelector((state) => state.chat),
    session: useAppSelector((state) => state.session),
  };
  /** Where each page begins. */
  const starts = useRef<Start[]>([]);
  const read = useRef<ReadMessages>(new Map());
  /** The list has all that was new then. */
  const completeAt = useRef(0);

  const isShown = (listed: Listed) =>
    listed.hasJustArrived || passes(getState(), enrichConversation(getState(), listed), filters);

  const loadPage = async (page: number) => {
    const { search, selectedFilterValue, selectedInboxValue } = filters;
    const isSearch =
      search?.trim() || selectedFilterValue || leavesOut(getState(), selectedInboxValue);
    const askedAt = serverNow();
    const answer = await dispatch(
      fetchConversations({
        limit: PAGE_SIZE,
        start: page === 0 ? undefined : starts.current[page],
        mayShow: isSearch ? isShown : undefined,
        read: read.current,
      }),
    );
    starts.current[page + 1] = answer.next;
    if (page === 0) completeAt.current = askedAt;
    return { items: answer.conversations as Listed[], isLast: answer.isLast };
  };
  const list = usePagedList(loadPage, JSON.stringify(filters), { isShown, atLeast: PAGE_SIZE });

  useCompleteRows(list, read);

  const hasMissed = ({ id, channel: { updatedAt } }: Listed) =>
    new Date(updatedAt).getTime() > completeAt.current &&
    !list.items.some((one) => one.id === id && one.channel.updatedAt === updatedAt);

  /** The newest ones anew. They may come from far below. */
  const run = useLatest();
  const loadTop = () => {
    if (list.loading === 'first' || list.hasFailedAnew) return;
    const askedAt = serverNow();
    const load = () => dispatch(fetchConversations({ limit: PAGE_SIZE, read: read.current }));
    run(
      () => load().catch(() => askAgain(load)),
      ({ conversations: top, isLast }) => {
        // After a night there are more, and they would be missing below these.
        if (!isLast && top.slice(-1).some(hasMissed)) return void list.refresh();
        completeAt.current = askedAt;
        list.change((items) => {
          const before = new Map(items.map((listed) => [listed.id, listed]));
          const moved = top.map((listed) => withMark(listed, before.get(listed.id)));
          top.forEach(({ id }) => before.delete(id));
          return [...moved, ...before.values()];
        });
      },
    );
  };

  /** What has become of a conversation in its room. */
  const update = async (name: string) => {
    read.current.delete(name);
    if (!list.items.some(({ id }) => id === name)) return;
    const conversation = await dispatch(getUpdatedConversation(name, read.current)).catch(
      () => null,
    );
    if (!conversation) return;
    list.change((items) =>
      items.map((listed) => (listed.id === name ? { ...listed, ...conversation } : listed)),
    );
  };

  const take = async (message: HostedMessage) => {
    const name = message.conversation.uniqueName ?? '';
    if (!isFollowed(getState(), name)) return;
    try {
      const conversation = await dispatch(getUpdatedConversation(name, read.current));
      if (!conversation) return;
      list.putOnTop({ ...conversation, hasJustArrived: true });
      dispatch(updateConversationsByMessage(message));
    } catch {
      // The connection was lost with the message, which nobody announces twice.
      loadTop();
    }
  };
  useMessageNews({
    onMessage: take,
    onUpdate: ({ conversation }) => update(conversation.uniqueName ?? ''),
    onReturn: () => {
      read.current.clear();
      return list.error ? list.retry() : loadTop();
    },
  });

  useChannelNews((channels) => {
    const news = new Map(channels.map((channel) => [channel.id, channel]));
    list.change((items) =>
      items.map((listed) =>
        withMark({ ...listed, channel: news.get(listed.id) ?? listed.channel }, listed),
      ),
    );
    loadTop();
  });

  const rows = list.items.flatMap((listed) => {
    const row = enrichConversation(known, listed);
    const isNew = listed.hasJustArrived && !row.lastMessage.isRead;
    return isNew || passes(known, row, filters) ? [row] : [];
  });
  const { loading, error, isAtEnd, loadMore, retry } = list;
  return {
    filteredConversations: rows,
    loading,
    error,
    isAtEnd,
    onEndReached: loadMore,
    retry,
    update,
    loadTop,
  };
}
