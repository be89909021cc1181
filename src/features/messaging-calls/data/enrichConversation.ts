import { createSelector } from 'reselect';
import { getAvatarLink } from '@/core/links/fileLinks';
import { useAppSelector, type RootState } from '@/core/store';
import { nameOf, withUnit } from '@/core/utils/text';
import type { EnrichedConversation } from '../records';
import { getChatTypeFromConversation, getClientIdFromConversation } from './conversationNames';
import type { ListedConversation } from './conversations';
import { getProperTeamNameByType } from './teams';

/** What rows are made of, beside their own record. */
export type Known = Pick<RootState, 'chat' | 'session'>;

type PersonId = string | number | null | undefined;

/** Looks people up by their account ids: the user, and everybody among the chat contacts. */
export const selectPeople = createSelector(
  [({ chat }: Known) => chat.contacts, ({ session }: Known) => session.user],
  (contacts, user) => {
    const byId = new Map(contacts.map((contact) => [Number(contact.id), contact]));
    const find = (id: PersonId) =>
      Number(id) === user?.user.id ? user.user : byId.get(Number(id ?? NaN));
    return {
      isUser: (id: PersonId) => Number(id) === user?.user.id,
      /** Empty for somebody unknown. */
      getNameById: (id: PersonId) => {
        const person = find(id);
        return person ? nameOf(person) : '';
      },
      /** An address; empty when there is no picture. */
      getAvatarById: (id: PersonId) => getAvatarLink(find(id)?.avatar),
      getResidentContact: (id: PersonId) => byId.get(Number(id ?? NaN)),
    };
  },
);

export type People = ReturnType<typeof selectPeople>;
export const usePeople = () => useAppSelector(selectPeople);

/** Whoever writes a message tells the mirror a moment later. */
const lastActivity = ({ channel, lastMessage }: ListedConversation) => {
  const written = new Date(lastMessage.createdAt).toISOString();
  return !channel.updatedAt || written > channel.updatedAt ? written : channel.updatedAt;
};

/** A row of a list, as things stand now: names, read mark and emergency follow the state. */
export function enrichConversation(known: Known, listed: ListedConversation): EnrichedConversation {
  const { id, channel, lastMessage, isRough } = listed;
  const { unreadConversationIds, emergencyConversationIds } = known.chat;
  const { getNameById, getAvatarById, getResidentContact } = selectPeople(known);
  const teamType = getChatTypeFromConversation(id) as EnrichedConversation['teamType'];
  const residentId = getClientIdFromConversation(id);
  const resident = getResidentContact(residentId);
  const isWorkOrder = teamType === 'MTRQ';
  // Whoever works in the building sees whom it is with, as in the row's title.
  const showsResident = resident && known.session.user?.user.role !== 'Client';
  const pictured = showsResident ? residentId : lastMessage.user._id;
  return {
    ...channel,
    isRough,
    updatedAt: lastActivity(listed),
    conversationName: id,
    teamType,
    avatar: getAvatarById(pictured),
    picturedName: getNameById(pictured),
    name: getProperTeamNameByType(teamType, known.chat.customInboxName),
    lastMessagePersonName: getNameById(lastMessage.user._id),
    closedAt: channel.closedAt || undefined,
    isEmergency: emergencyConversationIds.includes(id),
    assignee: channel.assignee || undefined,
    maintenanceRequestResident: isWorkOrder ? resident : undefined,
    resident,
    lastMessage: { ...lastMessage, isRead: !unreadConversationIds.includes(id) },
  };
}

/** Whom the conversation is with, as the search and the rows of the staff name them. */
export function getStaffTitle(conversation: EnrichedConversation) {
  const { maintenanceRequestResident, resident } = conversation;
  if (maintenanceRequestResident) {
    return withUnit(nameOf(maintenanceRequestResident), maintenanceRequestResident.apartment);
  }
  return resident ? nameOf(resident) : '-';
}

/** The text that a search looks through. */
export function getSearchableName(known: Known, conversation: EnrichedConversation) {
  const role = known.session.user?.user.role;
  if (role === 'Staff') return getStaffTitle(conversation);
  const author = selectPeople(known).isUser(conversation.lastMessage.user._id)
    ? 'You'
    : conversation.lastMessagePersonName;
  // A team also finds the residents whom it has answered.
  const partner = role === 'Client' ? conversation.name : getStaffTitle(conversation);
  return `${partner ?? ''} ${author}`;
}
