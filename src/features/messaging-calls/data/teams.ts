import { UserRole } from '@/core/session/records';
import type { ChatInbox, TeamType } from '../records';

const { PropertyManager, ShiftManager, Staff } = UserRole;

/** The teams whose conversations a role has in its inbox. */
export function getTeamTypes(role: string | null, hasCustomInbox = false): TeamType[] {
  const custom: TeamType[] = hasCustomInbox ? ['CUST'] : [];
  if (role === PropertyManager) return ['MT', 'MTRQ', 'PMT', 'FDC', ...custom];
  if (role === ShiftManager) return ['FDC', ...custom];
  return role === Staff ? ['MT', 'MTRQ'] : [];
}

const TEAMS: Record<TeamType, { name?: string; role?: UserRole; followers: UserRole[] }> = {
  PMT: {
    name: 'Property Management Team',
    role: PropertyManager,
    followers: [PropertyManager],
  },
  FDC: { name: 'Front Desk Concierge', role: ShiftManager, followers: [ShiftManager] },
  MT: { name: 'Maintenance team', role: Staff, followers: [Staff] },
  MTRQ: { name: 'MaintenanceRequest', followers: [Staff] },
  // Each building names its own.
  CUST: { followers: [PropertyManager, ShiftManager] },
};

const teamOf = (type: string) => TEAMS[type as TeamType] as (typeof TEAMS)[TeamType] | undefined;

/** Who answers for the team. */
export const getRoleByTeamType = (type: string) => teamOf(type)?.role;

export const getProperTeamNameByType = (type: string, customInboxName?: string | null) =>
  type === 'CUST' ? (customInboxName ?? undefined) : teamOf(type)?.name;

/** Whether new messages to the team move up in the role's inbox at once. */
export const follows = (role: string | null, type: string) =>
  Boolean(teamOf(type)?.followers.some((one) => one === role));

// An inbox has a label, which people see and the server's records bear, and a value, the name of the
// team whose conversations it holds.

export const UNIFIED_INBOX = 'Unified Inbox';
const VALUES: Record<string, string> = {
  'Property Manager': 'Property Management Team',
  Maintenance: 'MaintenanceRequest',
};

export const getInboxValue = (label: string) => VALUES[label] ?? label;
export const getInboxName = (value: string) =>
  Object.keys(VALUES).find((label) => VALUES[label] === value) ?? value;

/** The maintenance inbox holds the chats with the team and those about single requests. */
export function isInInbox(value: string, teamName: string | undefined) {
  if (value === UNIFIED_INBOX) return true;
  if (getInboxName(value) !== 'Maintenance') return teamName === value;
  return teamName === TEAMS.MT.name || teamName === TEAMS.MTRQ.name;
}

export function formatPhoneNumber(text: string) {
  const parts = /^(\d{3})(\d{3})(\d{4})$/.exec(text);
  return parts ? `(${parts[1]}) ${parts[2]}-${parts[3]}` : text;
}

type InboxEntry = Pick<ChatInbox, 'name'> & { phone?: number };

export function getInboxPhoneNumber(inboxes: InboxEntry[], value: string) {
  const inbox = inboxes.find(({ name }) => name === getInboxName(value));
  if (inbox) return inbox.phone ? formatPhoneNumber(String(inbox.phone)) : 'No Number';
  return value === UNIFIED_INBOX ? 'All Numbers' : '';
}
