import type { UserRole } from './records';

const MANAGERS = ['PropertyManager', 'ShiftManager'];
const TEAM = ['Staff', ...MANAGERS];

type Role = UserRole | string | null | undefined;

/** Whoever manages a building. */
export const isManager = (role: Role) => MANAGERS.includes(role ?? '');

/** Whoever works in a building's office, desk or maintenance: they see its residents' affairs. */
export const isTeam = (role: Role) => TEAM.includes(role ?? '');

/** Whose session waits while another type of building is open. All others sign in anew. */
export const canWait = (role: Role) => role === 'Client' || role === 'Trainer';
