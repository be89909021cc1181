import { useEffect } from 'react';
import type { NavigationService } from '@/core/navigation';

export type Navigate = typeof NavigationService.navigate;

/** Push messages for the signed-in person: topics, notices in the foreground, taps. */
export function useInitNotifications(
  navigate: Navigate,
  userId: number | null,
  accountId: number | null,
  isReady: boolean,
) {
  useEffect(() => {}, [navigate, userId, accountId, isReady]);
}
