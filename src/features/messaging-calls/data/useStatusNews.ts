import { useEffect, useEffectEvent } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import type { ChatChannel } from '../records';
import { isChatSetUp, listenToChannels } from './chatMirror';
import { ownerOf } from './ownerOf';

/** Tells which conversations somebody has closed, reopened or assigned, here or elsewhere. */
export function useStatusNews(onNews: (channels: ChatChannel[]) => void) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const owner = useAppSelector((state) => JSON.stringify(ownerOf(state)));
  const tell = useEffectEvent(onNews);
  useEffect(() => {
    if (buildingId === null || !owner || !isChatSetUp()) return;
    const known = new Map<string, string>();
    return listenToChannels(buildingId, JSON.parse(owner), (changes) => {
      const news = changes.flatMap(({ type, channel }) => {
        const status = JSON.stringify([channel.closedAt, channel.assignee]);
        if (type === 'removed' || known.get(channel.id) === status) return [];
        known.set(channel.id, status);
        return channel;
      });
      if (news.length > 0) tell(news);
    });
  }, [buildingId, owner]);
}
