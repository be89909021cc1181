import { selectBuildingFeedFlags } from '@/core/building/state';
import { selectUniqUserId, selectUserRole } from '@/core/session/state';
import type { RootState } from '@/core/store';
import type { Owner } from './chatMirror';
import { getTeamTypes } from './teams';

/** Whose conversations the user sees; undefined for the roles that see none. */
export function ownerOf(state: RootState): Owner | undefined {
  const role = selectUserRole(state);
  const accountId = selectUniqUserId(state);
  if (role === 'Client') return accountId === null ? undefined : { clientId: accountId };
  const { customInboxAvailable } = selectBuildingFeedFlags(state);
  const teamTypes = getTeamTypes(role, Boolean(customInboxAvailable));
  return teamTypes.length > 0 ? { teamTypes } : undefined;
}
