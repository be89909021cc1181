import { ApiService } from '@/core/api/ApiService';
import { query } from '@/core/utils/paths';
import type { ChatInbox } from './records';

export const getChatInbox = (buildingId: number) =>
  ApiService.get<{ inboxes: ChatInbox[] }>(`/chat-inbox${query({ buildingId })}`);

/**
 * The access token of the building's maintenance line: with the platform for a device that takes
 * calls, without it for placing one. After a sign-out the request needs the token of that session.
 */
export async function getMaintenanceToken(
  platform?: 'Android' | 'iOS',
  sessionToken?: string | null,
) {
  const { data } = await ApiService.get<{ token: string }>(
    `twilio-voice/maintenance-token${query({ platform })}`,
    sessionToken ? { headers: { token: sessionToken } } : undefined,
  );
  return data.token;
}
