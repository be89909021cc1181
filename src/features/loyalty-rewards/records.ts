/** The actions of the app for which a resident can earn points, under the server's own names. */
export type ActivityAlias =
  | 'maintenance:request'
  | 'amenity:free:first'
  | 'amenity:paid:first'
  | 'community-essentials:open'
  | 'amenity:free'
  | 'amenity:paid'
  | 'perks:open'
  | 'keyless:add-guest'
  | 'groups:join:first'
  | 'groups:create-post:first'
  | 'groups:leave-comment:first'
  | 'groups:like-post'
  | 'service:sign-up:first'
  | 'service:sign-up'
  | 'checklists:complete'
  | 'packages:open-details'
  | 'pay-rent:fulfill'
  | 'keyless:init'
  | 'keyless:init-all'
  | 'guest-management:add-guest'
  | 'event:sign-up'
  | 'survey:complete';

export type RewardActivity = {
  id: number;
  alias: ActivityAlias | '';
  name: string;
  points: number;
  /** May hold the marker "${points}". */
  actionDescription: string;
  usageLimitTimes: number;
};

/** An activity that the app can reward; it earns points while its status is "active". */
export type RewardEntry = { activity: RewardActivity; status: string };

export type LoyaltySettings = {
  isLoyaltySystemEnabled?: boolean;
  isPointsAccumulationEnabled?: boolean;
};

/** A resident's account. */
export type LoyaltyDetails = {
  id: number;
  client: number;
  loyaltyLevel: number;
  loyaltyPoints: number;
  /** In cents. */
  loyaltyBalance: number;
  rewardsRedeemedCount: number;
  valueRedeemed: number;
  createdAt: number;
  updatedAt: number;
  /** The property manager looks at what this resident claims. */
  requiresApproval: boolean;
};

export type LoyaltyRank = 'bronze' | 'silver' | 'gold' | 'platinum' | 'diamond';

/** The list of levels begins with level 0. */
export type LoyaltyLevel = {
  id: number;
  name: string;
  level: number;
  pointsRequired: number;
  rank: LoyaltyRank;
};

export type LoyaltyActivityRecord = {
  id: number;
  name: string;
  points: number;
  isActive: boolean;
  isFeatured: boolean;
  updatedAt: number;
  alias?: ActivityAlias;
  /** Done in a feature of the app, or proven by what the resident sends. */
  type: 'app' | 'custom';
  /** In HTML. */
  description?: string | null;
  /** Without one, no proof is asked for. */
  verificationMethod?: 'image' | 'text' | 'link';
  requiresApproval: boolean;
};

export type LoyaltyActivities = Record<'active' | 'pending' | 'completed', LoyaltyActivityRecord[]>;

export type LeaderboardEntry = {
  /** Of the resident's role record. */
  id: number;
  position: number;
  avatar: string | null;
  name: string;
  levelNumber: number;
  levelName: string;
  points: number;
};

export type LoyaltyHistoryType =
  'level-reached' | 'points-cancelled' | 'points-earned' | 'reward-claimed' | 'reward-redeemed';

export type LoyaltyHistoryItem = { createdAt: number; text: string; type: LoyaltyHistoryType };

export type RewardType = 'external' | 'service' | 'amenity';

/** All its amounts are in dollars. */
export type ClaimableReward = {
  id: number;
  name: string;
  type: RewardType;
  /** A full address for an external reward, a stored file's name for the others. */
  logo?: string | null;
  minimumValue?: number | string | null;
  maximumValue?: number | string | null;
  /** The values to choose from. Without them the resident types one. */
  availableDenominations?: number[] | null;
  /** What the claimed value grows by. */
  extraPercentage?: number | null;
  expiryInMonths?: number | null;
};

export type ClaimedRewardStatus =
  'not-redeemed' | 'pending-approval' | 'declined' | 'redeemed' | 'expired';

export type ClaimedReward = {
  id: number;
  name: string;
  type: RewardType;
  /** In dollars. */
  value?: number | null;
  status: ClaimedRewardStatus;
  serviceImage?: string | null;
  amenityImage?: string | null;
  giftCardImage?: string | null;
  expirationDate?: string | number | null;
};

declare module '@/core/requests/records' {
  interface Records {
    loyalty: true;
    'loyalty-settings': true;
    'loyalty/rewards': true;
    'loyalty/claims': true;
    'loyalty/history': true;
    'loyalty/leaderboard': true;
    'loyalty/activities': true;
  }
}
