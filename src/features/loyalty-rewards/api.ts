import { ApiService } from '@/core/api/ApiService';
import { path, query } from '@/core/links/paths';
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
  ApiService.post('/loyalty/client/activity/complete', body);

export const getActivities = () => ApiService.get<LoyaltyActivities>('/loyalty/client/activities');

export const submitActivityImages = (form: FormData) =>
  ApiService.post('/loyalty/client/submit-activity', form);

export const getUserActivityHistory = () =>
  ApiService.get<LoyaltyHistoryItem[]>('/loyalty/client/history');

export const getClientLoyaltyDetails = () => ApiService.get<LoyaltyDetails>('/loyalty/client/info');

export const getLoyaltyLevels = () => ApiService.get<LoyaltyLevel[]>('/loyalty/levels');

export const claimNextLevel = () => ApiService.post<LoyaltyDetails>('/loyalty/client/levelup');

export const getClientLoyaltyLeaderboard = () =>
  ApiService.get<LeaderboardEntry[]>('/loyalty/client/leaderboard');

/** Without a name, all rewards of the type. */
export const getAvailableRewards = (type: RewardType | 'all', name?: string) =>
  ApiService.get<ClaimableReward[]>(
    `/loyalty/client/rewards${query({ type, name: name || undefined })}`,
  );

/** The value is in cents. */
export const claimReward = (body: { type: RewardType; rewardId: number; value: number }) =>
  ApiService.post('/loyalty/client/reward', body, { onlyOnline: true });

export const getMyRewards = () =>
  ApiService.get<ClaimedReward[]>('/loyalty/client/rewards-claimed');

export const getLoyaltySettings = (buildingId: number) =>
  ApiService.get<LoyaltySettings>(path`/loyalty/settings/building/${buildingId}`);
