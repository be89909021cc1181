import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import type { UserRole } from '@/core/session/records';
import { useAppSelector, type RootState } from '@/core/store';
import { whenIdle } from '@/platform/whenIdle';
import type { ChatChannel, TeamType } from '../records';
import {
  addAssignedConversationIds,
  addClosedConversationIds,
  clearAssignedConversationIds,
  clearCLosedConversationIds,
  clearUnreadConversations,
  removeFromUnreadConversationIds,
  selectAssignedConversationIds,
  selectClosedConversationIds,
  selectEmergencyConversationIds,
  setEmergencyConversationIds,
  setUnreadConversationIds,
} from '../state';
import { isChatSetUp, listenToChannels, type ChannelChange, type Owner } from './chatMirror';
import { isCovered } from './markAsRead';
import { ownerOf } from './ownerOf';

type Listening = {
  buildingId: number | null;
  /** Whose conversations; nobody's while it is undefined. */
  owner: Owner | undefined;
  onStart: () => void;
  onChanges: (changes: ChannelChange[]) => void;
  /** Waits until the app has nothing more urgent to do. */
  isLate?: boolean;
};

/** Follows the mirror as long as the screen is there. */
function useChannels({ buildingId, owner, onStart, onChanges, isLate = false }: Listening) {
  const question = owner && JSON.stringify(owner);
  const begin = useEffectEvent(onStart);
  const handleChanges = useEffectEvent(onChanges);

  useEffect(() => {
    if (buildingId === null || !question || !isChatSetUp()) return;
    let hasEnded = false;
    let stop = () => {};
    begin();
    const start = () => {
      if (hasEnded) return;
      stop = listenToChannels(buildingId, JSON.parse(question), (changes) => {
        if (!hasEnded) handleChanges(changes);
      });
    };
    if (isLate) whenIdle(start);
    else start();
    return () => {
      hasEnded = true;
      stop();
    };
  }, [buildingId, question, isLate]);
}

const UNREAD_TEAMS: Partial<Record<UserRole, TeamType[]>> = {
  Staff: ['MT', 'MTRQ'],
  ShiftManager: ['FDC', 'CUST'],
  PropertyManager: ['PMT', 'CUST'],
};

type Person = {
  /** Of the account. */
  userId: number | null;
  currentBuildingId: number | { id: number } | null | undefined;
  userRole: UserRole | null;
};

/** Those in which an emergency goes on, after some changes. */
function emergenciesAfter(changes: ChannelChange[], held: string[]) {
  const names = new Set(held);
  for (const { type, channel } of changes) {
    if (channel.isEmergency && type !== 'removed') names.add(channel.id);
    else names.delete(channel.id);
  }
  return [...names];
}

/**
 * Keeps the lists of unread conversations and, for the staff, of those with an emergency, for every
 * screen of the signed-in app.
 */
export function useChatListener({ userId, currentBuildingId, userRole }: Person) {
  const { dispatch, getState } = useStore<RootState>();
  const teamTypes = userRole && UNREAD_TEAMS[userRole];
  const isResident = userRole === 'Client' && userId !== null;
  const building = currentBuildingId ?? null;

  useChannels({
    buildingId: typeof building === 'object' ? (building?.id ?? null) : building,
    owner: isResident ? { clientId: userId } : teamTypes ? { teamTypes } : undefined,
    isLate: true,
    onStart() {
      dispatch(clearUnreadConversations());
      dispatch(setEmergencyConversationIds([]));
    },
    onChanges: (changes) => {
      changes.forEach(({ type, channel }) => {
        const isOwn = Number(channel.lastMessageSenderIDfromTeam) === userId;
        const isNew = type !== 'removed' && channel.isRead === false;
        const isUnread = isOwn ? isCovered(channel.id) : isNew;
        const mark = isUnread ? setUnreadConversationIds : removeFromUnreadConversationIds;
        dispatch(mark(channel.id));
      });
      if (userRole !== 'Staff') return;
      const held = selectEmergencyConversationIds(getState());
      dispatch(setEmergencyConversationIds(emergenciesAfter(changes, held)));
    },
  });
}

/** The entries after some changes: one for each conversation that has what the entry tells. */
function withChanges<Entry extends { name: string }>(
  held: Entry[],
  changes: ChannelChange[],
  toEntry: (channel: ChatChannel) => Entry | null,
) {
  const entries = new Map(held.map((entry) => [entry.name, entry]));
  for (const { type, channel } of changes) {
    if (type === 'removed') continue;
    const entry = toEntry(channel);
    if (entry) entries.set(channel.id, entry);
    else entries.delete(channel.id);
  }
  return [...entries.values()];
}

const useOwner = (isEnabled: boolean) => {
  const question = useAppSelector((state) => JSON.stringify(ownerOf(state)));
  return isEnabled && question ? (JSON.parse(question) as Owner) : undefined;
};

/** Keeps the state's closed conversations: a resident's own ones, or those of the user's teams. */
export function useChatListenerClosedConv(buildingId: number | null, enabled: boolean) {
  const { dispatch, getState } = useStore<RootState>();
  useChannels({
    buildingId,
    owner: useOwner(enabled),
    onStart: () => dispatch(clearCLosedConversationIds()),
    onChanges: (changes) => {
      const held = selectClosedConversationIds(getState());
      const toEntry = ({ id, closedAt }: ChatChannel) => (closedAt ? { name: id, closedAt } : null);
      dispatch(addClosedConversationIds(withChanges(held, changes, toEntry)));
    },
  });
}

/** The same for the assigned ones. */
export function useChatListenerAssignedConv(buildingId: number | null, enabled: boolean) {
  const { dispatch, getState } = useStore<RootState>();
  useChannels({
    buildingId,
    owner: useOwner(enabled),
    onStart: () => dispatch(clearAssignedConversationIds()),
    onChanges: (changes) => {
      const held = selectAssignedConversationIds(getState());
      const toEntry = ({ id, assignee }: ChatChannel) => (assignee ? { name: id, assignee } : null);
      dispatch(addAssignedConversationIds(withChanges(held, changes, toEntry)));
    },
  });
}
