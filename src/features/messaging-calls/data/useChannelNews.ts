import { useEffect, useEffectEvent } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import type { ChatChannel } from '../records';
import { isChatSetUp, listenToChannels } from './chatMirror';
import { ownerOf } from './ownerOf';

/**
 * Tells in which conversations somebody has written, here or elsewhere, and which were closed, reopened
 * or assigned. The conversations service tells of those only that the user has joined.
 */
export function useChannelNews(onNews: (channels: ChatChannel[]) => void) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const owner = useAppSelector((state) => JSON.stringify(ownerOf(state)));
  const tell = useEffectEvent(onNews);
  useEffect(() => {
    if (buildingId === null || !owner || !isChatSetUp()) return;
    const known = new Map<string, string>();
    return listenToChannels(buildingId, JSON.parse(owner), (changes) => {
      const news = changes.flatMap(({ type, channel }) => {
        const { updatedAt, closedAt, assignee } = channel;
        const state = JSON.stringify([updatedAt, closedAt, assignee]);
        if (type === 'removed' || known.get(channel.id) === state) return [];
        known.set(channel.id, state);
        return channel;
      });
      if (news.length > 0) tell(news);
    });
  }, [buildingId, owner]);
}
