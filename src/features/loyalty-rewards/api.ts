import { ApiService } from '@/core/api/ApiService';
import { withLists } from '@/core/api/lists';
import { path, query } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import type {
  ClaimableReward,
  ClaimedReward,
  LeaderboardEntry,
  LoyaltyActivities,
  LoyaltyDetails,
  LoyaltyHistoryItem,
  LoyaltyLevel,
  LoyaltySettings,
  RewardEntry,
  RewardType,
} from './records';

export const getRewards = () => ApiService.get<RewardEntry[]>('/loyalty/client/app-activities');

export const completeActivity = (body: { id: number; clientId: number | null }) =>
  changes('loyalty', ApiService.post('/loyalty/client/activity/complete', body));

export const getActivities = () =>
  withLists(
    ApiService.get<LoyaltyActivities>('/loyalty/client/activities'),
    'active',
    'pending',
    'completed',
  );

export const submitActivityImages = (form: FormData) =>
  changes('loyalty', ApiService.post('/loyalty/client/submit-activity', form));

export const getUserActivityHistory = () =>
  withLists(ApiService.get<LoyaltyHistoryItem[]>('/loyalty/client/history'));

export const getClientLoyaltyDetails = () => ApiService.get<LoyaltyDetails>('/loyalty/client/info');

export const getLoyaltyLevels = () => withLists(ApiService.get<LoyaltyLevel[]>('/loyalty/levels'));

export const claimNextLevel = () =>
  changes('loyalty', ApiService.post<LoyaltyDetails>('/loyalty/client/levelup'));

export const getClientLoyaltyLeaderboard = () =>
  withLists(ApiService.get<LeaderboardEntry[]>('/loyalty/client/leaderboard'));

/** Without a name, all rewards of the type. */
export const getAvailableRewards = (type: RewardType | 'all', name?: string) =>
  withLists(
    ApiService.get<ClaimableReward[]>(
      `/loyalty/client/rewards${query({ type, name: name || undefined })}`,
    ),
  );

/** The value is in cents. */
export const claimReward = (body: { type: RewardType; rewardId: number; value: number }) =>
  changes('loyalty', ApiService.post('/loyalty/client/reward', body, { onlyOnline: true }));

export const getMyRewards = () =>
  withLists(ApiService.get<ClaimedReward[]>('/loyalty/client/rewards-claimed'));

export const getLoyaltySettings = (buildingId: number) =>
  ApiService.get<LoyaltySettings>(path`/loyalty/settings/building/${buildingId}`);
