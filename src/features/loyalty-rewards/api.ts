import { ApiService } from '@/core/api/ApiService';
import { complete, withFields, withLists } from '@/core/api/lists';
import { path, query } from '@/core/links/paths';
import { changes, outdated } from '@/core/requests/answers';
import type {
  ClaimableReward,
  ClaimedReward,
  LeaderboardEntry,
  LoyaltyActivities,
  LoyaltyActivityRecord,
  LoyaltyDetails,
  LoyaltyHistoryItem,
  LoyaltyLevel,
  LoyaltySettings,
  RewardEntry,
  RewardType,
} from './records';

export const getRewards = () => ApiService.get<RewardEntry[]>('/loyalty/client/app-activities');

/** Before what the server credits by itself: it may have been done on another phone meanwhile. */
export const lookAtRewards = () => outdated('loyalty/rewards');

/** The app reports it by itself: nobody has to look whether a lost answer was a yes. */
export const completeActivity = (body: { id: number; clientId: number | null }) =>
  ApiService.post('/loyalty/client/activity/complete', body).finally(() => outdated('loyalty'));

const completeActivities = (activities: LoyaltyActivityRecord[]) =>
  activities.map((activity) => complete(activity, { name: '', points: 0 }));

export async function getActivities() {
  const { data } = await withLists(
    ApiService.get<LoyaltyActivities>('/loyalty/client/activities'),
    'active',
    'pending',
    'completed',
  );
  return {
    data: {
      active: completeActivities(data.active),
      pending: completeActivities(data.pending),
      completed: completeActivities(data.completed),
    },
  };
}

export const submitActivityImages = (form: FormData) =>
  changes('loyalty', ApiService.post('/loyalty/client/submit-activity', form));

export const getUserActivityHistory = () =>
  withLists(ApiService.get<LoyaltyHistoryItem[]>('/loyalty/client/history'));

/** Who has earned nothing yet may have no numbers. */
const NOTHING = { loyaltyLevel: 0, loyaltyPoints: 0, loyaltyBalance: 0 };

export const getClientLoyaltyDetails = () =>
  withFields(ApiService.get<LoyaltyDetails>('/loyalty/client/info'), NOTHING);

export const getLoyaltyLevels = () =>
  withFields(withLists(ApiService.get<LoyaltyLevel[]>('/loyalty/levels')), {
    name: '',
    pointsRequired: 0,
    rank: 'bronze',
  });

export const claimNextLevel = () =>
  changes('loyalty', ApiService.post<LoyaltyDetails>('/loyalty/client/levelup'));

export const getClientLoyaltyLeaderboard = () =>
  withFields(withLists(ApiService.get<LeaderboardEntry[]>('/loyalty/client/leaderboard')), {
    levelNumber: 0,
    levelName: '',
    points: 0,
  });

/** Without a name, all rewards of the type. */
export const getAvailableRewards = (type: RewardType | 'all', name?: string) =>
  withLists(
    ApiService.get<ClaimableReward[]>(
      `/loyalty/client/rewards${query({ type, name: name || undefined })}`,
    ),
  );

/** The value is in cents. */
export const claimReward = (body: { type: RewardType; rewardId: number; value: number }) =>
  changes('loyalty', ApiService.post('/loyalty/client/reward', body));

export const getMyRewards = () =>
  withLists(ApiService.get<ClaimedReward[]>('/loyalty/client/rewards-claimed'));

export const getLoyaltySettings = (buildingId: number) =>
  ApiService.get<LoyaltySettings>(path`/loyalty/settings/building/${buildingId}`);
