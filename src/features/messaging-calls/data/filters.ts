import type { RootState } from '@/core/store';
import { forSearch } from '@/core/utils/text';
import type { EnrichedConversation, TeamType } from '../records';
import { getChatTypeFromConversation, getClientIdFromConversation } from './conversationNames';
import { getSearchableName, type Known } from './enrichConversation';
import { ownerOf } from './ownerOf';
import { follows, getProperTeamNameByType, isInInbox } from './teams';

export type StatusFilter = 'open' | 'closed' | 'unread' | 'assigned' | 'unassigned';

export type Filters = {
  search?: string;
  /** The name of a team, or "Unified Inbox"; nothing for a resident. */
  selectedInboxValue?: string;
  selectedFilterValue?: StatusFilter;
};

const passesStatus = (row: EnrichedConversation, filter: StatusFilter, userId?: number) =>
  ({
    open: !row.closedAt,
    closed: Boolean(row.closedAt),
    unread: !row.lastMessage.isRead,
    assigned: Number(row.assignee) === userId,
    unassigned: !row.assignee,
  })[filter];

export function passes(known: Known, row: EnrichedConversation, filters: Filters) {
  const { search = '', selectedInboxValue: inbox, selectedFilterValue: status } = filters;
  if (inbox && !isInInbox(inbox, row.name)) return false;
  if (status && !passesStatus(row, status, known.session.user?.user.id)) return false;
  return forSearch(getSearchableName(known, row)).includes(forSearch(search.trim()));
}

/** Whether some of the user's conversations are in other inboxes. */
export function leavesOut(state: RootState, inbox?: string) {
  const owner = ownerOf(state);
  if (!inbox || !owner || 'clientId' in owner) return false;
  const nameOfTeam = (type: TeamType) => getProperTeamNameByType(type, state.chat.customInboxName);
  return owner.teamTypes.some((type) => !isInInbox(inbox, nameOfTeam(type)));
}

/** Residents follow their own conversations, the building's people those of their teams. */
export function isFollowed({ session }: Known, name: string) {
  const { id, role } = session.user?.user ?? {};
  return (
    getClientIdFromConversation(name) === String(id) ||
    follows(role ?? null, getChatTypeFromConversation(name))
  );
}
